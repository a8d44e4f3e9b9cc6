import { action, computed, makeObservable, observable, observableRef } from "mobx";
import { nativeBridge } from "#core/channels/channels.ts";
import { flag } from "#core/model/decode.ts";
import { Purchase } from "#core/pay/purchase.ts";
import { Latest } from "#core/store/latest.ts";
import { forgetWithReader } from "#core/user/reader.ts";
import { Actor } from "#core/user/user.ts";
import { api, type PackageInfo } from "./api.ts";
import { offerOf } from "./offer.ts";

const RUNNING = 1;
const endOf = (info?: PackageInfo) => Number(info?.statusInfo.memberEndTime ?? 0);

/** What the reader has of the coin package, and what they choose when they buy it. */
class PackageStore {
  info?: PackageInfo;
  /** A purchase signs a contract that renews it. */
  autoRenew = true;
  readonly purchase = new Purchase();
  readonly #latest = new Latest();

  constructor() {
    makeObservable(this, { info: observableRef, autoRenew: observable, offer: computed, set: action });
    forgetWithReader(() => this.set({ info: undefined, autoRenew: true }));
  }

  get offer() {
    return this.info && offerOf(this.info, this.autoRenew);
  }

  set(known: Partial<Pick<this, "info" | "autoRenew">>) {
    Object.assign(this, known);
  }

  /** For a page that opens: the choice begins anew. */
  load() {
    return this.#latest.load(api.getMemberShipInfo, ({ data: info }) => this.set({ info, autoRenew: true }));
  }

  /** For a `Purchase`: reads anew what the reader has, and tells whether the month that they pay for now has come. */
  lookForMonth() {
    const before = endOf(this.info);
    return async () => {
      await this.#latest.load(api.getMemberShipInfo, ({ data: info }) => this.set({ info }));
      // Nobody may have looked until that month was over.
      return this.info?.memberInfo.status === RUNNING || endOf(this.info) > before;
    };
  }

  /** Has the app fetch the day's coins. When there were any, the figures have changed. */
  async receive() {
    const reader = new Actor();
    if (!(await nativeBridge.appChannel.ask("member.benefit.receive", flag.required, {}))) return;
    const { statusInfo } = (await api.getMemberShipInfo()).data;
    if (reader.isPresent && this.info) this.set({ info: { ...this.info, statusInfo } });
  }

  /** The contract has ended. */
  forgetContract() {
    const { info } = this;
    if (!info) return;
    this.set({ info: { ...info, memberInfo: { ...info.memberInfo, contractStatus: 0 } }, autoRenew: false });
  }
}

export const packageStore = new PackageStore();
