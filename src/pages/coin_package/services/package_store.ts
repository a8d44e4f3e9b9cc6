import { action, computed, makeObservable, observable, observableRef } from "mobx";
import { nativeBridge } from "#core/channels/channels.ts";
import { flag } from "#core/model/decode.ts";
import { appStore } from "#core/pay/app_store.ts";
import type { Sale } from "#core/pay/sale.ts";
import { Latest } from "#core/store/latest.ts";
import { forgetWithReader } from "#core/user/reader.ts";
import { Actor } from "#core/user/user.ts";
import { api, type PackageInfo } from "./api.ts";
import { offerOf } from "./offer.ts";

const RUNNING = 1;
/** What the reader has of the coin package, and what they choose when they buy it. */
class PackageStore {
  info?: PackageInfo;
  /** A purchase signs a contract that renews it. What the reader has chosen stays while their page is open. */
  autoRenew = true;
  readonly #latest = new Latest(true);

  constructor() {
    makeObservable(this, { info: observableRef, autoRenew: observable, offer: computed, set: action });
    forgetWithReader(() => this.set({ info: undefined }));
  }

  get offer() {
    return this.info && offerOf(this.info, this.autoRenew);
  }

  set(known: Partial<Pick<this, "info" | "autoRenew">>) {
    Object.assign(this, known);
  }

  load() {
    return this.#latest.load(api.getMemberShipInfo, ({ data: info }) => this.set({ info }));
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

/** A month of the package. */
export const coinPackage: Sale = {
  ...appStore,
  what: "coins",
  has() {
    const { info } = packageStore;
    return info && [info.memberInfo.status === RUNNING ? 1 : 0, Number(info.statusInfo.memberEndTime ?? 0)];
  },
  load: () => packageStore.load(),
  words: { paid: "充值成功，但因网络异常币未到账，请手动刷新", there: "30天福利期开启成功" },
};
