import { get } from "#core/http/http.ts";
import { answer, int, list, model, one, text } from "#core/model/decode.ts";

class MemberInfo extends model({
  /** 0: never bought, 2: run out; while it is 1 coins come every day. */
  status: int,
  /** 1: the first month has a price of its own. */
  isFirst: int,
  /** 1: a contract renews it. */
  contractStatus: int,
  contractCode: text.or(""),
  nextDeductTime: text,
  deductAmount: text.or(""),
}) {}

export class StatusInfo extends model({
  remainDay: int,
  /** Days without a break. */
  duration: int.or(0),
  totalAmount: text.or("0"),
  todayAmount: int.or(0),
  /** In milliseconds, as a text. */
  memberEndTime: text,
  calendarTitle: text.or(""),
  calendarMessage: text.or(""),
}) {}

class Level extends model({ dayRange: text, returnAmount: text }) {}

class LevelInfo extends model({
  currentLevelIndex: int,
  /** Explains the level, in lines. */
  toastMsg: text.or(""),
  /** What each level pays a day with a contract, and without one. */
  signedItems: list(Level).required,
  unsignedItems: list(Level).required,
}) {}

export class Product extends model({
  id: text.or(""),
  /** In yuan. */
  price: text.or(""),
  /** Coins that come at once. */
  returnAmount: int.or(0),
  /** Coins that come day by day. */
  extraAmount: int.or(0),
}) {}

const Month = model({
  card: one(Product).required,
  auto: one(Product).required,
  firstAuto: one(Product).required,
});

export class PackageInfo extends model({
  memberInfo: one(MemberInfo).required,
  /** Coins of a day beside those of the purchase, without a contract and with one. */
  todayExtraAmount: int.or(0),
  todayExtraAmountForAuto: int.or(0),
  productInfo: one(model({ month: one(Month).required })).required,
  statusInfo: one(StatusInfo).required,
  levelInfo: one(LevelInfo).required,
}) {}

class MembershipModel extends answer(one(PackageInfo).required) {}
class RecordModel extends answer(
  one(
    model({
      isLast: int,
      items: list(model({ time: text, money: text.or(""), desc: text })).required,
    }),
  ).required,
) {}

/** The coin package: a month of coins, some at once and some every day. */
export const api = {
  getMemberShipInfo: () => get("/api/v1/welfareMemberShip/index", MembershipModel),
  getMemberShipRecordInfo: (pageIndex: number) =>
    get("/api/v1/welfareMemberShip/record", RecordModel, { pageIndex, pageSize: 20 }),
};
