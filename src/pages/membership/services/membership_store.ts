import { action, computed, makeObservable, observable, observableRef } from "mobx";
import { PurcasedEvent } from "#components/events/purcased_event.ts";
import { Application } from "#core/application.ts";
import { hibridge } from "#core/channels/channels.ts";
import { model, text } from "#core/model/decode.ts";
import { logPurchase } from "#core/pay/log_purchase.ts";
import { Purchase } from "#core/pay/purchase.ts";
import { Latest } from "#core/store/latest.ts";
import { forgetWithReader } from "#core/user/reader.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { device } from "#platform/device.ts";
import { memberApi } from "./api.ts";
import { remainCouponCardPoppedUp } from "./coupon.ts";
import { couponPosition, keepCoupons } from "./coupon_position.ts";
import type { MembershipInfo, SuperMemberInfo } from "./models/membership_info.ts";
import { getStoreProducts, type StoreProduct } from "./store_products.ts";
import { type Coupons, NO_COUPONS, SPANS, type Span } from "./tiers.ts";

/** Apps that come from here sign no contract unless the reader asks for it. */
const SHY_CHANNEL = "1000005";
const MEMBER = 1;

/** For whoever has paid, and does not have it yet. */
export const AWAITED = "付费成功，但因网络异常会员未生效，请手动刷新";

class ChannelModel extends model({ channel: text }) {}

/** Apps on iPhones come from one place. A failure counts as any other place. */
async function isFromShyChannel() {
  if (!device.isAndroid) return false;
  const { channel } = await hibridge.ask("/app/channel", ChannelModel).catch((error): { channel?: string } => {
    ZqLogger.error(`the app's channel is unknown: ${error}`);
    return {};
  });
  return channel === SHY_CHANNEL;
}

/** Whether a payment made since then has reached the service. */
function hasMore(before: Partial<SuperMemberInfo>, now: SuperMemberInfo) {
  if (now.isMembership !== MEMBER) return false;
  const isLonger = (now.expiredTime ?? 0) > (before.expiredTime ?? 0);
  return before.isMembership !== MEMBER || isLonger || (now.contractStatus && !before.contractStatus);
}

/** What the reader is to the membership, and what it costs them. Every page that sells it shows this. */
class MembershipStore {
  info?: MembershipInfo;
  /** What the app's store sells. Absent while nobody knows. */
  products?: readonly StoreProduct[];
  coupons: Coupons = NO_COUPONS;
  /** How long the coupon still holds; empty once it no longer does. */
  couponRemainTime = "";
  isShy = false;
  /** The last load has failed: what shows may be out of date. */
  hasFailed = false;
  readonly purchase = new Purchase(() => Application.eventBus.fire(new PurcasedEvent("Member", true)));
  readonly #latest = new Latest();

  constructor() {
    makeObservable(this, {
      info: observableRef,
      products: observableRef,
      coupons: observableRef,
      couponRemainTime: observable,
      isShy: observable,
      hasFailed: observable,
      member: computed,
      isMember: computed,
      set: action,
    });
    forgetWithReader(() => this.set({ info: undefined, couponRemainTime: "", coupons: NO_COUPONS }));
  }

  get member() {
    return this.info?.superMemberInfo;
  }

  get isMember() {
    return this.member?.isMembership === MEMBER;
  }

  set(known: Partial<Pick<this, "info" | "products" | "coupons" | "couponRemainTime" | "isShy" | "hasFailed">>) {
    Object.assign(this, known);
  }

  /** Asks the service what the reader is. Fails when it does not answer. */
  async load() {
    try {
      await this.#latest.load(memberApi.getUpgrageMemberInfo, async ({ data }) => {
        this.#logNewMember(data.superMemberInfo);
        this.set({ info: data, hasFailed: false });
        await this.readCoupons();
      });
    } catch (error) {
      this.set({ hasFailed: true });
      throw error;
    }
  }

  /** Which coupons the phone knows of for the reader, and how long they hold. */
  async readCoupons() {
    const { info } = this;
    const userId = info?.superMemberInfo.userId;
    const { countDownText } = await remainCouponCardPoppedUp(userId); // takes away those that have run out
    const coupons = await couponPosition(userId);
    if (this.info === info) this.set({ coupons, couponRemainTime: countDownText });
  }

  /** Asks the app's store what it sells. */
  async loadProducts() {
    const [isShy, products] = await Promise.all([isFromShyChannel(), getStoreProducts()]);
    this.set({ isShy, products });
  }

  /** What the store knows of a product, asked again where its list has not come. */
  async findProduct(id: string) {
    if (!this.products?.length) await this.loadProducts();
    return this.products?.find(({ productId }) => productId === id);
  }

  /** For a `Purchase`: reads anew what the reader is, and tells whether it is more than now. A coupon that was used is gone. */
  lookForMore(used?: Span) {
    const { member } = this;
    return async () => {
      await this.load();
      const isMore = !!this.member && hasMore(member ?? {}, this.member);
      if (used && isMore) {
        this.set({ coupons: { ...this.coupons, [used]: false } });
        await keepCoupons(member?.userId, this.coupons);
      }
      return isMore;
    };
  }

  /** Once for each reader who becomes a member, wherever they have paid. */
  #logNewMember({ isMembership }: SuperMemberInfo) {
    if (this.member && !this.isMember && isMembership === MEMBER) logPurchase("membership");
  }
}

export const membershipStore = new MembershipStore();

/** Whether any length can be had with a coupon. */
export const hasCoupon = (coupons: Coupons) => SPANS.some((span) => coupons[span]);
