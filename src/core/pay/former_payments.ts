import { makeObservable, observable, runInAction } from "mobx";
import { wordsOfRefusal } from "#core/channels/tell_refusal.ts";
import { HttpError } from "#core/http/client.ts";
import { OfflineError, UnexpectCodeError, UnknownReaderError } from "#core/http/error.ts";
import { NO_NETWORK } from "#core/http/on_error.ts";
import { isMap } from "#core/model/field.ts";
import { forgetWithReader } from "#core/user/reader.ts";
import type { Actor } from "#core/user/user.ts";
import { HiBridgeResult } from "#packages/hibridge/hibridge_result.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { until } from "#platform/until.ts";
import { CallError, NoHandlerError, PATIENTLY } from "#wire/port_link.ts";

/**
 * What became of a payment. Whoever refuses one may say why. "unknown": nobody has said anything yet. `isThere`: the reader
 * was seen to have what it was for.
 */
type Payment = { outcome: "paid"; isThere?: true } | { outcome: "refused"; reason?: string } | { outcome: "unknown" };

interface PaymentOptions {
  /** What it is for: while its outcome is unknown, other things can be paid for. */
  what: string | object;
  /** Reads anew what the reader has. Gives whether the payment has brought it. */
  look: () => Promise<boolean>;
  /** Asked before anything is sent: whether nothing from before stands in the way. */
  mayPay?: () => Promise<boolean>;
  /** The app says "paid" after all. */
  onLate?: () => void;
}

/** So long the app's answer is waited for, in milliseconds. */
const PATIENCE = 60_000;

/** Only an answer of the service's own is a refusal, or what has never left the phone. */
function readRefusal(cause: unknown): Payment | undefined {
  if (cause instanceof OfflineError) return { outcome: "refused", reason: NO_NETWORK };
  if (cause instanceof UnknownReaderError) return { outcome: "refused" };
  if (cause instanceof UnexpectCodeError && isMap(cause.response.data))
    return { outcome: "refused", reason: cause.msg };
}

/** Whether a request has failed in a way that leaves no doubt: nothing was paid. */
export const isRefused = (error: unknown) => error instanceof HttpError && !!readRefusal(error.cause);

/** What a failure says of the payment. Only the word of the app or the service is a refusal. */
function readFailure(error: unknown): Payment {
  const refusal = error instanceof HttpError && readRefusal(error.cause);
  if (refusal) return refusal;
  const cause = error instanceof HiBridgeResult && error.data instanceof Error ? error.data : error;
  if (cause instanceof HiBridgeResult || cause instanceof CallError || cause instanceof NoHandlerError)
    return { outcome: "refused", reason: wordsOfRefusal(cause) };
  ZqLogger.error(`a payment's outcome is unknown: ${error}`);
  return { outcome: "unknown" };
}

/** Has the app or the service take payments, one at a time in the whole module. What the app sells goes through a `Purchase`. */
class Payments {
  /** One is under way: buttons that pay are off. */
  isRunning = false;
  /**
   * What has been paid for with an unknown outcome, of which nobody has seen yet what came of it, and how to see that. Each
   * `look` knows what the reader had before they paid: a later tap's would take what has come since for nothing new.
   */
  readonly #open = new Map<PaymentOptions["what"], PaymentOptions["look"]>();

  constructor() {
    makeObservable(this, { isRunning: observable });
    forgetWithReader(() => this.#open.clear());
  }

  /**
   * Takes a payment of the one who tapped. `send` has the app do it, with the signal that it is given, or the service. Gives
   * nothing when there is nothing to do: another payment is under way, or the payer has left. After "unknown" the next call
   * for the same pays nothing, but only looks; it fails when `look` does.
   */
  async pay(payer: Actor, send: (signal: AbortSignal) => Promise<unknown>, options: PaymentOptions) {
    if (this.isRunning || !payer.isPresent) return;
    this.#setRunning(true);
    try {
      const { what, mayPay = async () => true } = options;
      const isOpen = this.#open.has(what);
      if (!isOpen && !((await until(AbortSignal.timeout(PATIENCE), mayPay())) && payer.isPresent)) return;
      const payment = isOpen ? await this.#look(what) : await this.#pay(payer, send, options);
      return payer.isPresent ? payment : undefined;
    } finally {
      this.#setRunning(false);
    }
  }

  async #look(what: PaymentOptions["what"]): Promise<Payment> {
    const isThere = await this.#open.get(what)!();
    this.#open.delete(what);
    return isThere ? { outcome: "paid", isThere } : { outcome: "unknown" };
  }

  async #pay(payer: Actor, send: (signal: AbortSignal) => Promise<unknown>, { what, look, onLate }: PaymentOptions) {
    const answer = send(PATIENTLY).then((): Payment => ({ outcome: "paid" }), readFailure);
    let timer: ReturnType<typeof setTimeout> | undefined;
    const silence = new Promise<Payment>((giveUp) => {
      timer = setTimeout(() => giveUp({ outcome: "unknown" }), PATIENCE);
    });
    const payment = await Promise.race([answer, silence]);
    clearTimeout(timer);
    if (payment.outcome !== "unknown" || !payer.isPresent) return payment;
    this.#open.set(what, look);
    void answer.then(({ outcome }) => {
      if (!payer.isPresent || outcome === "unknown") return;
      this.#open.delete(what);
      if (outcome === "paid") onLate?.();
    });
    return payment;
  }

  #setRunning(isRunning: boolean) {
    runInAction(() => {
      this.isRunning = isRunning;
    });
  }
}

export const payments = new Payments();
