import { answer, flag, int, model, one, text } from "#core/model/decode.ts";

class FriendInviteInfo extends model({ btnStr: text, btnDesc: text, isRed: flag, activityUrl: text }) {}
/** An entry that the service words. */
class Offer extends model({ title: text, description: text, tag: text }) {}

/** What the service tells of the membership on the reader's own page. */
export class SuperMemberInfo extends model({
  /** 1: they hold the card that is no longer sold. */
  isOldMember: int,
  /** 1: the card shows. */
  isShow: int,
  desc: text,
  jumpText: text,
  isYearMember: int,
  memberBubble: text,
  memberButton: text,
}) {}

/** The reader on their own page. Kept on the phone, too: the page shows them before the service has answered. */
export class UserInfo extends model({
  /** False: the record that the service keeps for a guest. */
  isLogin: flag,
  userId: text,
  nickName: text,
  headImage: text,
  pendantUrl: text,
  balance: int,
  /** 1: the balance includes given coins. */
  isShowGivenCoin: int,
  monthTicketNum: int,
  discountCouponNum: int,
  redBean: int,
  userLevel: int,
  vipLevel: int,
  checkInIsRed: flag,
  readingTimeIsRed: flag,
  collectionAuthorIsRed: flag,
  collectionAuthorInfo: text,
  messageIsRed: flag,
  myIsRed: flag,
  boyFriendIsOpen: int,
  boyFriendUrl: text,
  showCommunity: int,
  friendInviteInfo: one(FriendInviteInfo).required,
  welfareMemberInfo: one(Offer).required,
  creditReadInfo: one(Offer),
  superMemberInfo: one(SuperMemberInfo).required,
}) {}
export class UserModel extends answer(one(UserInfo).required) {}

/** How much the reader has of what the page leads to, in words. */
export class AmountInfo extends model({ bookListCntStr: text, collectionAuthorCntStr: text, decorationCnt: int }) {}
export class AmountInfoModel extends answer(one(AmountInfo).required) {}
