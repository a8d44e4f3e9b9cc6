import { makeObservable, observable, runInAction } from "mobx";
import { get } from "#core/http/http.ts";
import { answer, int, model, one } from "#core/model/decode.ts";
import { forgetWithReader } from "#core/user/reader.ts";

class Balance extends model({ balance: int.required }) {}
class Account extends answer(one(model({ balance: one(Balance).required })).required) {}

/**
 * All that the reader has in the app's own coins, of both balances. Where the service's answer was lost only this tells that
 * something is paid for.
 */
class Coins {
  count?: number;
  #questions = 0;
  /** The newest question that was answered. */
  #newest = 0;

  constructor() {
    makeObservable(this, { count: observable });
    forgetWithReader(() => this.set(undefined));
  }

  /** Gives false when a newer question has overtaken this one. */
  async load() {
    const question = ++this.#questions;
    const { data } = await get("/api/v1/user/account", Account, { type: "1", pageIndex: 1, pageSize: 20 });
    return this.#learn(data.balance.balance, question);
  }

  /** What is known without a question: nothing after a payment, until the service is asked anew. */
  set(count: number | undefined) {
    this.#learn(count, ++this.#questions);
  }

  #learn(count: number | undefined, question: number) {
    if (question < this.#newest) return false;
    this.#newest = question;
    runInAction(() => {
      this.count = count;
    });
    return true;
  }
}

export const coins = new Coins();
