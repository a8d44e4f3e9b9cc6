import { get } from "#core/http/http.ts";
import { answer, flag, int, looseText, model, one, rawList, text } from "#core/model/decode.ts";

const coins = int.or(0);

/** What the reader has: bought and given, on iPhones and elsewhere, and what of it expires. */
export class Balance extends model({
  balance: coins,
  worthBalance: int,
  freeBalance: int,
  worthBalanceIAP: int,
  freeBalanceIAP: int,
  expiredDate: coins,
  expiredAmount: coins,
  expiredIsIOS: flag,
  expiredDateAndroid: coins,
  expiredAmountAndroid: coins,
  /** The two balances are shown apart. */
  iOS: flag,
}) {}

/** The lists read the records themselves: the balance counts also when none of them can be read. */
const account = model({ balance: one(Balance).required, now: coins, isLast: int, items: rawList });
class AccountModel extends answer(one(account).required) {}

export class RechargeItem extends model({ orderId: text, amount: text, memo: text, time: text, timeMonthStr: text }) {}
export class ConsumeItem extends model({ orderId: text, itemId: looseText, amount: int, memo: text, time: text }) {}

/**
 * One order may stand for several records, such as of coins that were bought and others that came with them, or of
 * chapters bought together: only all that they say tells them apart.
 */
export const idOfRecord = (record: RechargeItem | ConsumeItem) => record.orderId && Object.values(record).join(" ");

const ACCOUNT = "/api/v1/user/account";
export const api = {
  getRecharges: (pageIndex: number) =>
    get(ACCOUNT, AccountModel, { type: "1", pageIndex, pageSize: 20, consumeLogMonth: null }),
  /** `month`: "2026-01". */
  getConsumptions: (pageIndex: number, month: string) =>
    get(ACCOUNT, AccountModel, { type: "2", pageIndex, pageSize: 20, consumeLogMonth: month }),
};
