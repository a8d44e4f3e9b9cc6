import { makeObservable, observable, runInAction } from "mobx";
import { nativeBridge } from "#core/channels/channels.ts";
import { Toast } from "#core/modal/toast.tsx";
import { flag } from "#core/model/decode.ts";
import { forgetWithReader } from "#core/user/reader.ts";
import { Actor, getCurrentUserId } from "#core/user/user.ts";
import { wait } from "#packages/kt_foundation/wait.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { device } from "#platform/device.ts";
import { payments } from "./former_payments.ts";

/** Reads anew what the reader has, and shows it. Gives whether they have what they have paid for. */
type Look = () => Promise<boolean>;

/** What came of it. "awaited": the reader has paid, and does not have it yet. */
export type PurchaseEnd = "bought" | "awaited" | "refused" | "unknown" | undefined;

/** So long the service needs to hear of a payment from an iPhone's store, in milliseconds. */
const GRANTING = 3000;
const sayPending = () => Toast.show("正在处理中，请稍后再试");
const retryLostOrders = () => nativeBridge.appChannel.ask("member.benefit.retryLostOrders", flag.required, {});
/** Whether the app of an iPhone holds an order that is paid, and of which the service knows nothing. */
const hasLostOrders = async () =>
  !device.isAndroid && nativeBridge.appChannel.ask("member.benefit.hasLostOrders", flag.required, {});

/**
 * Something that readers buy through the app, such as the membership. What has been paid for is not offered again: until the
 * reader has it, a tap looks after it.
 *
 *     const payer = await whoPays();
 *     const end = payer && (await purchase.buy(payer, (signal) => hibridge.invoke(path, product, signal), look));
 */
export class Purchase {
  /** The reader has paid, and the service has not given it to them yet. */
  isAwaited = false;
  #look: Look = async () => true;
  /** The same by the reader's id: whoever has paid may log out and come back. */
  readonly #awaited = new Map<string, Look>();
  /** Counts what has become known: an id that comes late changes nothing of that. */
  #turns = 0;

  /** `onPaid` is told of every payment that has gone through, also when its page has gone. */
  constructor(readonly onPaid: () => void = () => {}) {
    makeObservable(this, { isAwaited: observable });
    forgetWithReader(() => {
      this.#setAwaited(false);
      const turns = this.#turns;
      void this.#withId((id) => {
        const look = this.#awaited.get(id);
        if (look && turns === this.#turns) this.#await(look);
      });
    });
  }

  /**
   * Tells the reader why nothing was bought; `refuse` says it in another way. Nothing comes back when there was nothing to do.
   * Fails when `look` does.
   */
  async buy(
    payer: Actor,
    send: (signal: AbortSignal) => Promise<unknown>,
    look: Look,
    refuse = (reason?: string) => Toast.show(reason || "网络异常"),
  ): Promise<PurchaseEnd> {
    if (this.isAwaited) return this.check();
    let found: PurchaseEnd;
    const payment = await payments.pay(payer, send, {
      what: this,
      look,
      mayPay: async () => {
        if (!(await hasLostOrders())) return true;
        found = await this.#handOver(payer, look);
        return false;
      },
      onLate: () => void this.#take(payer, look).catch(reportError),
    });
    if (!payment) return found;
    if (payment.outcome === "paid" && payment.isThere) {
      this.onPaid();
      return "bought";
    }
    if (payment.outcome === "paid") return this.#take(payer, look);
    if (payment.outcome === "unknown") {
      Toast.show("还没有收到支付结果，请稍后再试");
      return "unknown";
    }
    if ((await hasLostOrders()) && payer.isPresent) {
      this.#await(look);
      return "awaited";
    }
    refuse(payment.reason);
    return "refused";
  }

  /** What a tap does while something is awaited: it never pays. */
  async check(): Promise<PurchaseEnd> {
    const reader = new Actor();
    if (await hasLostOrders()) {
      sayPending();
      if (!(await retryLostOrders())) return "awaited";
    }
    const end = await this.#confirm(reader);
    if (end === "awaited") sayPending(); // else the tap would seem to have done nothing
    return end;
  }

  /** An order from before, such as before the app has started anew, comes first: it may be for the same thing, or another. */
  async #handOver(payer: Actor, look: Look): Promise<PurchaseEnd> {
    sayPending();
    if (!(await retryLostOrders())) return;
    await wait(GRANTING);
    if (!payer.isPresent || !(await look()) || !payer.isPresent) return;
    this.onPaid();
    return "bought";
  }

  async #take(payer: Actor, look: Look): Promise<PurchaseEnd> {
    this.#await(look);
    this.onPaid();
    if (await hasLostOrders()) return "awaited";
    return this.#confirm(payer);
  }

  async #confirm(reader: Actor): Promise<PurchaseEnd> {
    if (!device.isAndroid) await wait(GRANTING);
    if (!reader.isPresent) return;
    const isThere = await this.#look();
    if (!reader.isPresent) return;
    this.#setAwaited(!isThere);
    if (isThere) void this.#withId((id) => this.#awaited.delete(id));
    return isThere ? "bought" : "awaited";
  }

  #await(look: Look) {
    this.#look = look;
    this.#setAwaited(true);
    void this.#withId((id) => this.#awaited.set(id, look));
  }

  /** Does something with the reader's id, once the app has given it, if they are still there. */
  async #withId(act: (id: string) => unknown) {
    const reader = new Actor();
    try {
      const id = await getCurrentUserId();
      if (id && reader.isPresent) act(id);
    } catch (error) {
      ZqLogger.error(`nobody knows whose purchase it is: ${error}`);
    }
  }

  #setAwaited(isAwaited: boolean) {
    this.#turns++;
    runInAction(() => {
      this.isAwaited = isAwaited;
    });
  }
}
