import { ensure, get } from "#core/http/http.ts";
import { answer, extras, int, list, model, one, text } from "#core/model/decode.ts";

const coins = int.or(0);

export class CreditInfo extends model({
  /** 0: none, 1: open. Where that is not known, nobody is offered another. */
  contractStatus: int.required,
  /** 1: the reader owes money. */
  debtStatus: int,
  contractCode: text,
  totalAmount: coins,
  balanceAmount: coins,
  usedAmount: coins,
  expiredTime: text.or(""),
  /** What is due, in yuan. */
  deductMoney: text,
  deductMsg: text,
  orderId: text.or(""),
}) {}

/** What the reader gets coins for. `status` 0: not done yet, 2: collected, else: to be collected. */
export class Mission extends model({ id: text, type: int, status: int, name: text, desc: text, count: text }) {}

class Product extends model({ amount: text, productId: text, productType: int, ktAmount: int }) {}
class Channel extends model({ channelId: int, channelType: int, items: list(Product).required }) {}

export class CreditRead extends model({
  creditInfo: one(CreditInfo).required,
  missionInfo: one(model({ items: extras(Mission).required })).required,
  productInfo: one(model({ channelList: extras(Channel).required })).required,
}) {}
class CreditReadInfoModel extends answer(one(CreditRead).required) {}

class RewardModel extends answer(one(model({ rewards: list(model({ number: int })).required })).required) {}
class OrderDetailModel extends answer(
  one(
    model({
      isLast: int,
      totalAmount: coins,
      items: list(model({ amount: int, memo: text, time: text })).required,
    }),
  ).required,
) {}
class CashRecordModel extends answer(
  one(
    model({
      isLast: int,
      items: list(model({ orderId: text, time: text, channelId: int, money: text, desc: text })).required,
    }),
  ).required,
) {}

const CREDIT = "/api/v1/creditRead";
export const api = {
  /** `backStatus` 1: the reader comes back from where contracts are made. */
  getCreditReadInfo: (backStatus: 0 | 1 = 0) => get(`${CREDIT}/index`, CreditReadInfoModel, { backStatus }),
  goRevicesReward: (id: string) => ensure(`${CREDIT}/receive`, RewardModel, {}, { query: { id } }),
  getOrderDetailList: (orderId: string, channelId: string, pageIndex: number) =>
    get(`${CREDIT}/orderDetail`, OrderDetailModel, { orderId, channelId, pageIndex, pageSize: 20 }),
  getRecordList: (pageIndex: number) => get(`${CREDIT}/cashRecord`, CashRecordModel, { pageIndex, pageSize: 20 }),
};

/** What a contract gives: the first of its kind. */
export function offerOf({ productInfo }: CreditRead) {
  const [channel] = productInfo.channelList;
  const product = channel?.items[0];
  return channel && product && { channel, product };
}
export type Offer = NonNullable<ReturnType<typeof offerOf>>;

/** The reward of each of the two kinds that there are: the service's last word on it. */
export const missionsOf = ({ missionInfo }: CreditRead) =>
  [1, 2].flatMap((kind) => missionInfo.items.findLast(({ type }) => type === kind) ?? []);

export const owes = ({ deductMoney }: CreditInfo) => Number(deductMoney) > 0;
