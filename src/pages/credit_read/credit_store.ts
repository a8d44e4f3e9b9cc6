import { makeObservable, observable, observableRef, runInAction } from "mobx";
import { nativeBridge } from "#core/channels/channels.ts";
import { Latest } from "#core/store/latest.ts";
import { wait } from "#packages/kt_foundation/wait.ts";
import { CallError, PATIENTLY } from "#wire/port_link.ts";
import { api, type CreditRead, type Offer, offerOf } from "./services/api.ts";

/** So many seconds the service has to hear of a new contract; */
export const CHECKING = 5;
/** so often, and so long apart in milliseconds, the end of one is looked for. */
const [LOOKS, APART] = [3, 3000];
/** The app does not know yet whether a contract was made. */
const PENDING = "-2";

/** The reader's credit: read first, pay later. Each opened page has its own. */
export class CreditStore {
  credit?: CreditRead;
  /** The service is given time to hear of a contract. */
  isChecking = false;
  /** The app was asked for a contract, and nobody knows yet whether there is one. */
  isUnsettled = false;
  /** The missions whose coins have been paid out since the last load. */
  readonly collected = observable.set<string>();
  readonly #latest = new Latest();

  constructor() {
    makeObservable(this, { credit: observableRef, isChecking: observable, isUnsettled: observable });
  }

  async load(backStatus: 0 | 1 = 0) {
    await this.#latest.load(
      () => api.getCreditReadInfo(backStatus),
      ({ data }) => {
        this.credit = data;
        this.collected.clear();
      },
    );
  }

  get hasContract() {
    return !!this.credit?.creditInfo.contractStatus;
  }

  /** Has the app open the contract. Gives the code of a failure, when it is known that there is none. */
  async open({ channel, product }: Offer) {
    const { channelId, channelType } = channel;
    const { productId, productType, ktAmount, amount } = product;
    this.#set({ isUnsettled: true });
    try {
      const data = { channelId, channelType, productId, productType, ktAmount, amount };
      await nativeBridge.appChannel.invoke("credit.read.contract", data, PATIENTLY);
    } catch (error) {
      const code = error instanceof CallError ? String(error.code) : "";
      if (code !== PENDING) {
        this.#set({ isUnsettled: false });
        return code;
      }
    }
  }

  /** Gives the service its time, and asks it. Whether there is a contract; nothing while that is being found out already. */
  async settle() {
    if (this.isChecking) return;
    this.#set({ isChecking: true });
    try {
      await wait(CHECKING * 1000);
      await this.load(1);
    } finally {
      this.#set({ isChecking: false, isUnsettled: false });
    }
    return this.credit?.creditInfo.contractStatus === 1;
  }

  /** Has the app end the contract, and looks until the service knows. */
  async close() {
    const { credit } = this;
    await nativeBridge.appChannel.invoke(
      "credit.read.contract.delete",
      {
        contractCode: credit?.creditInfo.contractCode ?? "",
        remark: "用户自主关闭服务",
        channelType: credit && offerOf(credit)?.channel.channelType,
      },
      PATIENTLY,
    );
  }

  async awaitEnd() {
    for (let looks = 0; looks < LOOKS; looks++) {
      await wait(APART);
      await this.load();
      // A debt is paid as the contract ends.
      if (!this.hasContract && this.credit?.creditInfo.debtStatus !== 1) return;
    }
  }

  #set(known: Partial<Pick<this, "isChecking" | "isUnsettled">>) {
    runInAction(() => Object.assign(this, known));
  }
}
