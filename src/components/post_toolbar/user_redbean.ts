import { action, computed, makeObservable, observable, observableRef, runInAction } from "mobx";
import { defaultOnError } from "#core/http/on_error.ts";
import { forgetWithReader, presentReader } from "#core/user/reader.ts";
import { isLogin } from "#core/user/user.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { api } from "./api.ts";

/** Whom readers give beans: a book, a character, a book list. */
export interface Receiver {
  /** Tells it from all others. */
  key: string;
  /** What is said of so many beans. */
  message: (count: number) => string;
  send: (count: number) => Promise<unknown>;
}

/** Beans that have been tapped for somebody. */
interface Gift {
  receiver: Receiver;
  count: number;
}

/** A book or, with a `roleId`, one of its characters. */
export const bookReceiver = (bookId: string, roleId?: string): Receiver => ({
  key: `${bookId}/${roleId ?? "0"}`,
  message: (count) => (roleId === undefined ? "赠送红豆" : `贡献${count}人气值`),
  send: (count) => api.useRedBean({ bookId, roleId: roleId ?? "0", type: roleId === undefined ? 1 : 2, count }),
});

/** Taps in less than this of each other go out as one gift, in milliseconds: as long as the last one is on the screen. */
export const COMBO = 1750;

/**
 * The reader's red beans. They are worth money: what is shown is what the service has, less what has been tapped for
 * somebody and what is on its way there. So whatever never arrives is there again by itself.
 */
class UserRedbean {
  /** What a number of beans is worth to a character. */
  convert = { count: 0, popularity: 0 };
  /** Tapped and not yet sent. */
  combo?: Gift;
  account = 0;
  /** Sent and not yet answered. */
  onTheWay = 0;
  readonly #requests = new Set<Promise<unknown>>();
  /** How many gifts have gone out. */
  #gifts = 0;
  #loading?: Promise<void>;
  #timer?: ReturnType<typeof setTimeout>;

  constructor() {
    makeObservable(this, {
      convert: observableRef,
      combo: observableRef,
      account: observable,
      onTheWay: observable,
      count: computed,
      give: action,
      forget: action,
    });
    forgetWithReader(() => this.forget());
  }

  get count() {
    return Math.max(0, this.account - this.onTheWay - (this.combo?.count ?? 0));
  }

  /** What has not been sent was never taken from the reader. */
  forget() {
    clearTimeout(this.#timer);
    this.combo = undefined;
    this.account = 0;
    this.onTheWay = 0;
    this.convert = { count: 0, popularity: 0 };
    this.#requests.clear();
    this.#loading = undefined;
  }

  /** Asks the service how many there are. Whoever asks meanwhile waits for the same answer. */
  load(): Promise<void> {
    this.#loading ??= this.#load().catch((error) => ZqLogger.debug(`the red beans stay as they were: ${error}`));
    const loading = this.#loading;
    void loading.then(() => {
      if (this.#loading === loading) this.#loading = undefined;
    });
    return loading;
  }

  async #load() {
    const reader = presentReader();
    if (!(await isLogin({ needLogin: false }))) return;
    for (;;) {
      while (this.#requests.size) await Promise.allSettled(this.#requests);
      const gifts = this.#gifts;
      const { data } = await api.getUserRedBeanCount();
      if (reader !== presentReader()) return this.load();
      if (gifts !== this.#gifts) continue; // nobody can tell whether the answer counts what was sent meanwhile
      return runInAction(() => {
        this.account = data.account ?? this.account;
        this.convert = { ...this.convert, ...data.convert };
      });
    }
  }

  /**
   * Brings the count up to date before a first tap. While beans are tapped or on their way it is. Gives whether the one
   * who tapped still reads.
   */
  async prepare() {
    const reader = presentReader();
    if (!this.combo && !this.#requests.size) await this.load();
    return reader === presentReader();
  }

  /** Takes one bean for somebody. Gives how many it makes in a row; 0 when there are none. */
  give(receiver: Receiver) {
    if (!this.count) return 0;
    const isSame = this.combo?.receiver.key === receiver.key;
    if (this.combo && !isSame) void this.#send({ isQuiet: true });
    const count = (this.combo?.count ?? 0) + 1;
    this.combo = { receiver, count };
    clearTimeout(this.#timer);
    this.#timer = setTimeout(() => void this.#send(), COMBO);
    return count;
  }

  async #send({ isQuiet = false } = {}) {
    const { receiver, count } = this.combo!;
    const reader = presentReader();
    const request = receiver.send(count);
    this.#requests.add(request);
    this.#gifts++;
    runInAction(() => {
      this.combo = undefined;
      this.onTheWay += count;
    });
    const settle = (taken: number) => {
      if (reader !== presentReader()) return false; // it was the one before who gave them
      this.#requests.delete(request);
      runInAction(() => {
        this.onTheWay -= count;
        this.account -= taken;
      });
      return true;
    };
    try {
      await request;
    } catch (error) {
      if (!settle(0)) return;
      void this.load(); // they may have arrived all the same
      if (!isQuiet) defaultOnError(error);
      return;
    }
    settle(count);
  }
}

export const userRedbean = new UserRedbean();
