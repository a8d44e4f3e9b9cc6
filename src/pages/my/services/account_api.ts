import { get } from "#core/http/http.ts";
import { answer, flag, int, list, looseText, model, one, text } from "#core/model/decode.ts";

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

const page = { balance: one(Balance).required, now: coins, isLast: int };

class RechargeItem extends model({ orderId: text, amount: text, memo: text, time: text, timeMonthStr: text }) {}
class RechargeModel extends answer(one(model({ ...page, items: list(RechargeItem).required })).required) {}

class ConsumeItem extends model({ orderId: text, itemId: looseText, amount: int, memo: text, time: text }) {}
class ConsumeModel extends answer(one(model({ ...page, items: list(ConsumeItem).required })).required) {}

/**
 * One order may stand for several records, such as of coins that were bought and others that came with them, or of
 * chapters bought together: only all that they say tells them apart.
 */
export const idOfRecord = (record: RechargeItem | ConsumeItem) => record.orderId && Object.values(record).join(" ");

const ACCOUNT = "/api/v1/user/account";
export const api = {
  getRecharges: (pageIndex: number) =>
    get(ACCOUNT, RechargeModel, { type: "1", pageIndex, pageSize: 20, consumeLogMonth: null }),
  /** `month`: "2026-01". */
  getConsumptions: (pageIndex: number, month: string) =>
    get(ACCOUNT, ConsumeModel, { type: "2", pageIndex, pageSize: 20, consumeLogMonth: month }),
};
