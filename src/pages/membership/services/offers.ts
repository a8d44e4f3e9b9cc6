import { makeAutoObservable } from "mobx";
import { payments } from "#core/pay/payments.ts";
import { hasCoupon, membershipStore } from "./membership_store.ts";
import { firstChoice, type Tier, tiersOf } from "./tiers.ts";

/** What the reader is offered, and what they choose of it. Until they do, the choice follows what they are. */
export class Offers {
  private key?: string;
  private isTicked?: boolean;
  /** The gift of an offer shows once the reader takes an interest. */
  showsGift = false;
  /** Without the terms nothing is sold. */
  isAgreed = true;

  constructor(private readonly buyYear: boolean) {
    makeAutoObservable(this);
  }

  get hasContract() {
    return !!membershipStore.member?.contractStatus;
  }

  /** A purchase signs a contract that renews it. */
  get autoRenew() {
    const { isShy, coupons } = membershipStore;
    return !this.hasContract && (this.isTicked ?? !(isShy || hasCoupon(coupons)));
  }

  /** Whether anything is said of renewals: an activity may have nothing to say. */
  get showsRenewal() {
    const activity = this.chosen?.activity;
    return !activity || !!activity.tip || this.hasContract;
  }

  /**
   * Whether buying what is chosen signs a contract: only one that the reader is shown, or that the product itself is,
   * and never a second one.
   */
  get signsContract() {
    return !this.hasContract && (!!this.chosen?.activity?.isAuto || (this.autoRenew && this.showsRenewal));
  }

  get tiers() {
    const { info, products, coupons, couponRemainTime } = membershipStore;
    const choice = { autoRenew: this.autoRenew, coupons, isCouponRunning: couponRemainTime !== "" };
    return info && products?.length ? tiersOf(info, products, choice) : [];
  }

  get chosen() {
    const { info } = membershipStore;
    const wanted = this.key ?? (info && firstChoice(info, this.buyYear));
    return this.tiers.find(({ key }) => key === wanted) ?? this.tiers.at(-3);
  }

  act() {
    this.showsGift = true;
  }

  closeGift() {
    this.showsGift = false;
  }

  choose(tier: Tier) {
    if (payments.isChosen) return;
    this.act();
    this.keep(tier);
  }

  agree(isAgreed: boolean) {
    this.isAgreed = isAgreed;
  }

  /** It stays chosen, whatever the reader is by then. */
  keep({ key }: Tier) {
    this.key = key;
  }

  tick() {
    if (payments.isChosen) return;
    this.act();
    this.isTicked = !this.autoRenew;
  }
}
