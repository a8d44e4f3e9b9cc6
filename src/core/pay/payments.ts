import { makeObservable, observable, runInAction } from "mobx";
import { HttpError } from "#core/http/client.ts";
import { OfflineError, UnexpectCodeError } from "#core/http/error.ts";
import { NO_NETWORK } from "#core/http/on_error.ts";
import { isMap } from "#core/model/field.ts";
import { forgetWithReader } from "#core/user/reader.ts";
import type { Actor } from "#core/user/user.ts";
import { HiBridgeResult } from "#packages/hibridge/hibridge_result.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { CallError, NoHandlerError, PATIENTLY } from "#wire/port_link.ts";

/** What became of a payment. Whoever refuses one may say why. "unknown": nobody has said anything yet. */
export type Payment = { outcome: "paid" } | { outcome: "refused"; reason?: string } | { outcome: "unknown" };

/** So long the app's answer is waited for, in milliseconds. */
const PATIENCE = 60_000;

/** Only an answer of the service's own is a refusal, or what has never left the phone. */
function readRefusal(cause: unknown): Payment | undefined {
  if (cause instanceof OfflineError) return { outcome: "refused", reason: NO_NETWORK };
  if (cause instanceof UnexpectCodeError && isMap(cause.response.data))
    return { outcome: "refused", reason: cause.msg };
}

/** What a failure says of the payment. Only the word of the app or the service is a refusal. */
function readFailure(error: unknown): Payment {
  const refusal = error instanceof HttpError && readRefusal(error.cause);
  if (refusal) return refusal;
  const cause = error instanceof HiBridgeResult && error.data instanceof Error ? error.data : error;
  if (cause instanceof HiBridgeResult) return { outcome: "refused", reason: cause.msg };
  if (cause instanceof CallError) return { outcome: "refused", reason: cause.message };
  if (cause instanceof NoHandlerError) return { outcome: "refused" };
  ZqLogger.error(`a payment's outcome is unknown: ${error}`);
  return { outcome: "unknown" };
}

/** Has the app or the service take payments, one at a time in the whole module. */
class Payments {
  /** One is under way: buttons that pay are off. */
  isRunning = false;
  /** The last one's outcome is unknown, and nobody has looked yet what came of it. */
  #isOpen = false;

  constructor() {
    makeObservable(this, { isRunning: observable });
    forgetWithReader(() => {
      this.#isOpen = false;
    });
  }

  /**
   * Takes a payment of the one who tapped. `send` has the app do it, with the signal that it is given, or the service:
   *
   *     const payer = await whoPays();
   *     if (!payer) return;
   *     const payment = await payments.pay(payer, (signal) => hibridge.invoke("/member/month/recharge", product, signal));
   *
   * Gives nothing when there is nothing to do: another payment is under way, or the payer has left. After "unknown" read
   * anew what the reader has, and sell again only what they lack: the next call answers "unknown" at once, and pays
   * nothing. When the app says "paid" after all, `onLate` is told.
   */
  async pay(payer: Actor, send: (signal: AbortSignal) => Promise<unknown>, { onLate }: { onLate?: () => void } = {}) {
    if (this.isRunning || !payer.isPresent) return;
    if (this.#isOpen) {
      this.#isOpen = false;
      return { outcome: "unknown" } as Payment;
    }
    this.#setRunning(true);
    const answer = send(PATIENTLY).then((): Payment => ({ outcome: "paid" }), readFailure);
    let timer: ReturnType<typeof setTimeout> | undefined;
    const silence = new Promise<Payment>((giveUp) => {
      timer = setTimeout(() => giveUp({ outcome: "unknown" }), PATIENCE);
    });
    const payment = await Promise.race([answer, silence]);
    clearTimeout(timer);
    this.#setRunning(false);
    if (!payer.isPresent) return;
    if (payment.outcome === "unknown") {
      this.#isOpen = true;
      void answer.then(({ outcome }) => {
        if (!payer.isPresent || outcome === "unknown") return;
        this.#isOpen = false;
        if (outcome === "paid") onLate?.();
      });
    }
    return payment;
  }

  #setRunning(isRunning: boolean) {
    runInAction(() => {
      this.isRunning = isRunning;
    });
  }
}

export const payments = new Payments();
