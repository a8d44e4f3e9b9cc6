import { answer, extras, int, list, model, one, raw, text, yes } from "#core/model/decode.ts";

/** What the reader is to the membership. */
export class SuperMemberInfo extends model({
  userId: text,
  expiredTime: int,
  /** They hold the card that is no longer sold. */
  isOldMember: yes,
  /** 0: never a member, 1: a member, 2: no longer one. */
  isMembership: int,
  isYearMembership: yes,
  amount: text,
  /** The service knows what they have saved. */
  showAmount: yes,
  /** A contract renews it. */
  contractStatus: yes,
  contractCode: text,
  /** Where the contract was made. 7: in the store of iPhones. */
  channelId: int,
  nextDeductTime: text,
  deductAmount: text,
  /** 1: the first days are free. 2: a first month costs as much as any other. */
  experienceStatus: int,
  isQualifyFallMemberCoupon: yes,
}) {}

/** A product of the app's store. Its price is the store's. */
export class Product extends model({ id: text, discount: int.or(0), tip: text }) {}

/** One length of membership: bought once or with a contract, for the first time or again, or with a coupon. */
const period = {
  isFirst: yes,
  first: one(Product).required,
  firstAuto: one(Product).required,
  card: one(Product).required,
  coupon: one(Product).required,
};
export class Period extends model({ ...period, auto: one(Product) }) {}
class LongPeriod extends model({ ...period, auto: one(Product).required }) {}

class ProductInfo extends model({
  experience: one(Product),
  month: one(Period).required,
  quarter: one(LongPeriod).required,
  year: one(LongPeriod).required,
}) {}

export class ActivityProduct extends model({
  id: text,
  desc: text,
  discount: int.or(0),
  tip: text.or(""),
  /** It always renews itself. */
  isAuto: yes,
  /** It is sold on a page of its own. */
  jumpUrl: text,
}) {}

export class Gift extends model({
  productId: text,
  giftDesc: text.or(""),
  rewardList: list(model({ prizeType: int, name: text.or("") })).required,
}) {}

export class MembershipInfo extends model({
  superMemberInfo: one(SuperMemberInfo).required,
  productInfo: one(ProductInfo).required,
  adList: raw,
  activityProductInfoList: extras(ActivityProduct).required,
  superMemberGiftList: extras(Gift).required,
}) {}

export class MembershipInfoModel extends answer(one(MembershipInfo).required) {}
