import { action, computed, makeObservable, observable, observableRef, reaction, runInAction } from "mobx";
import { defaultOnError } from "#core/http/on_error.ts";
import { forgetWithReader, useOfReader } from "#core/user/reader.ts";
import { isLogin } from "#core/user/user.ts";
import { within } from "#packages/kt_foundation/within.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { until } from "#platform/until.ts";
import { lifecycle } from "#toolkit/lifecycle.ts";
import { api } from "./api.ts";
import type { Receiver } from "./receiver.ts";

/** Beans that are tapped for somebody, one after the other. */
export class Gift {
  count = 0;

  constructor(public receiver: Receiver) {
    makeObservable(this, { count: observable });
  }
}

type Balance = Partial<Awaited<ReturnType<typeof api.getUserRedBeanCount>>["data"]>;

/** As long as the last bean is on the screen, in milliseconds: what comes by then belongs to the same gift. */
const COMBO = 1750;
/** So long a sheet waits at most for what the last one has given, in milliseconds. */
const PATIENCE = 2000;

/**
 * The reader's red beans. They are worth money: `count` is what the service has said last, less what has been tapped for
 * somebody since. A gift that fails may have arrived all the same, so its beans are back when the service says so.
 */
class Purse {
  /** What a number of beans is worth to a character. */
  convert = { count: 0, popularity: 0 };
  /** Still being tapped. */
  gift?: Gift;
  account = 0;
  /** Until the service has said so, nobody knows how many there are. */
  isKnown = false;
  /** Sent since. */
  sent = 0;
  /** Why the last question has failed. */
  failure?: unknown;
  /** Counts what makes an answer that is on its way worthless: nobody can tell whether it knows of that. */
  #changes = 0;
  #deliveries = new Set<Promise<unknown>>();
  #loading?: Promise<void>;
  #reading = new AbortController();
  #timer?: ReturnType<typeof setTimeout>;

  constructor() {
    makeObservable(this, {
      convert: observableRef,
      gift: observableRef,
      account: observable,
      isKnown: observable,
      failure: observableRef,
      sent: observable,
      count: computed,
      take: action,
      send: action,
      forget: action,
    });
    forgetWithReader(() => this.forget());
    reaction(
      () => lifecycle.get() === "resumed",
      (isThere) => isThere || this.send(), // phones let no timer run in the back
    );
  }

  get count() {
    return Math.max(0, this.account - this.sent - (this.gift?.count ?? 0));
  }

  /** What has not been sent was never taken from the reader. */
  forget() {
    clearTimeout(this.#timer);
    this.gift = undefined;
    this.account = 0;
    this.isKnown = false;
    this.sent = 0;
    this.convert = { count: 0, popularity: 0 };
    this.#deliveries = new Set();
    this.#changes++;
    this.#reading.abort();
    this.#reading = new AbortController();
  }

  /** Asks the service how many there are. Whoever asks meanwhile waits for the same answer. */
  load() {
    this.#loading ??= this.#load().finally(() => {
      this.#loading = undefined;
    });
    return this.#loading;
  }

  async #load() {
    for (let changes = -1; changes !== this.#changes; ) {
      changes = this.#changes;
      const { signal } = this.#reading;
      try {
        const answer = await until(signal, this.#ask(signal));
        if (changes === this.#changes) this.#learn(answer);
      } catch (error) {
        runInAction(() => {
          this.failure = error;
        });
        ZqLogger.debug(`the red beans stay as they were: ${error}`);
      }
    }
  }

  async #ask(signal: AbortSignal): Promise<Balance> {
    await Promise.all(this.#deliveries);
    return (await isLogin({ needLogin: false })) ? (await api.getUserRedBeanCount(signal)).data : { account: 0 };
  }

  #learn({ account = this.account, convert }: Balance) {
    runInAction(() => {
      this.failure = undefined;
      this.account = account;
      this.isKnown = true;
      this.sent = 0;
      this.convert = { ...this.convert, ...convert };
    });
  }

  /** Takes out one for somebody. Gives all that they get in a row; nothing when there is none left. */
  take(receiver: Receiver) {
    if (!this.count) return;
    if (this.gift?.receiver.key !== receiver.key) {
      this.send();
      this.gift = new Gift(receiver);
      void this.load(); // beans may have come or gone elsewhere
    }
    const gift = this.gift!;
    gift.receiver = receiver;
    gift.count++;
    clearTimeout(this.#timer);
    this.#timer = setTimeout(() => this.send(), receiver.patience ?? COMBO);
    return gift;
  }

  /** Sends what has been tapped so far. */
  send() {
    const { gift } = this;
    if (!gift) return;
    clearTimeout(this.#timer);
    this.gift = undefined;
    this.sent += gift.count;
    this.#changes++;
    const deliveries = this.#deliveries;
    const delivery = this.#deliver(gift).finally(() => deliveries.delete(delivery));
    deliveries.add(delivery);
  }

  /** Sends it, and waits a while until all has arrived: before questions whose answers count it. */
  async settle() {
    this.send();
    await within(PATIENCE, Promise.all(this.#deliveries));
  }

  async #deliver({ receiver, count }: Gift) {
    try {
      await receiver.send(count);
    } catch (error) {
      defaultOnError(error);
      this.#changes++; // a giver who has left and come back may have been told too much
      return void this.load();
    }
    runInAction(() => {
      this.account -= count;
      this.sent -= count;
    });
  }
}

export const purse = new Purse();

/**
 * For a page that shows what is in the purse: asked when it opens, for each reader, and when they come back, maybe with more.
 * `isPatient`: only if it is empty.
 */
export function usePurse({ isPatient = false } = {}) {
  const ask = async () => {
    if (isPatient && purse.count) return;
    await purse.load();
    if (purse.failure) throw purse.failure;
  };
  useOfReader(ask, { isFresh: true, onFailure: () => {} }); // who gives beans hears why they can't
}
