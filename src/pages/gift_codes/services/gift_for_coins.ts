import { coins } from "#components/balances/coins.ts";
import type { Sale } from "#core/pay/sale.ts";

/** What a code brings only for coins. */
export const giftForCoins: Sale = {
  what: "gift",
  showsInBalance: true,
  has: () => (coins.count === undefined ? undefined : [-coins.count]),
  load: () => coins.load(),
  words: {
    there: "兑换成功，可在兑换记录中查看",
    paid: "兑换成功，可在兑换记录中查看",
    unknown: "还没有收到兑换结果，请先查看兑换记录",
    none: "没有查到兑换，请重试",
  },
};
