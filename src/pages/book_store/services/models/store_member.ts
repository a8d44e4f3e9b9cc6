import { paged, Section } from "#components/store_modules/models/section.ts";
import { answer, int, list, model, one, rawList, text } from "#core/model/decode.ts";

export class MemberUserInfo extends model({
  userId: text,
  userName: text,
  avatar: text,
  pendantUrl: text,
  isMembership: int,
}) {}

export class StoreMemberModelData extends model({
  /** 1: the store offers this reader the membership tab. */
  isShow: int,
  userInfo: one(MemberUserInfo),
  rankInfo: one(Section),
  ads: rawList,
  dailyNewest: one(model({ title: text, dateStr: text, jumpTitle: text, items: rawList })),
  recommends: one(Section),
}) {}

export class StoreMemberModel extends answer(one(StoreMemberModelData).required) {}

export class StoreMemberMoreModelData extends model({ ...paged, title: text, jumpTitle: text }) {}

export class StoreMemberMoreModel extends answer(one(StoreMemberMoreModelData).required) {}

/** The books that came in on one day. */
class DailyBooks extends model({ date: text, bookList: rawList }) {}

class StoreMemberDailyNewestModelData extends model({
  page: int,
  pageSize: int,
  isLast: int,
  items: list(DailyBooks).required,
}) {}

export class StoreMemberDailyNewestModel extends answer(one(StoreMemberDailyNewestModelData).required) {}

/** What the store says to this reader about the membership. */
export class MembershipInfoModelDataInfo extends model({
  isShow: int.or(0),
  desc: text,
  jumpText: text,
  memberStatus: int,
  yearMemberStatus: int,
  memberBubble: text,
}) {}

class MembershipInfoModelData extends model({ superMemberInfo: one(MembershipInfoModelDataInfo).required }) {}

export class MembershipInfoModel extends answer(one(MembershipInfoModelData).required) {}

/** Whether this reader is to be led to the membership; 0: no. */
export class MemberInfoModel extends answer(one(model({ isSuperMemberShowInLandPage: int }))) {}
