import { makeObservable, observable, runInAction } from "mobx";
import type { Sale } from "#core/pay/sale.ts";
import { Latest } from "#core/store/latest.ts";
import { forgetWithReader } from "#core/user/reader.ts";
import { api as account } from "#pages/my/services/account_api.ts";

/** What the reader has in coins: it shows whether a gift is paid for. */
class CoinStore {
  balance?: number;
  readonly #latest = new Latest();

  constructor() {
    makeObservable(this, { balance: observable });
    forgetWithReader(() => this.set(undefined));
  }

  set(balance: number | undefined) {
    runInAction(() => {
      this.balance = balance;
    });
  }

  load() {
    return this.#latest.load(
      () => account.getRecharges(1),
      ({ data }) => this.set(data.balance.balance),
    );
  }
}

export const coinStore = new CoinStore();

/** What a code brings only for coins. */
export const giftForCoins: Sale = {
  what: "gift",
  showsInBalance: true,
  has: () => (coinStore.balance === undefined ? undefined : [-coinStore.balance]),
  load: () => coinStore.load(),
  words: {
    there: "兑换成功，可在兑换记录中查看",
    paid: "兑换成功，可在兑换记录中查看",
    unknown: "还没有收到兑换结果，请先查看兑换记录",
    none: "没有查到兑换，请重试",
  },
};
