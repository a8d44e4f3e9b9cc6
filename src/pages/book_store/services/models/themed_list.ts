/*
 * Describes the answers of the store's themed pages: finished, free, new, published and members'
 * serial books, past activities and past recommendation lists. Most pages have a first answer made
 * of named sections, and some have a second one that brings further books page by page. Whether a
 * part is marked required differs from page to page, so check the field before relying on it.
 */
import { LimitFreeBooks, paged, Section } from "#components/store_modules/models/section.ts";
import { answer, id, int, list, model, one, rawList, text } from "#core/model/decode.ts";

/**
 * None of these sections is marked required, so the page can come with any subset of them.
 */
export class FinishedModelData extends model({
  /** The page's name in the routes that its sections lead to. */
  pageName: text,
  hotTagList: rawList,
  selectBooksInfo: one(Section),
  goodBooksInfo: one(Section),
  hotFinishBooksInfo: one(Section),
  halfPriceBooksInfo: one(Section),
  ranksInfo: one(Section),
  themeBooks1Info: one(Section),
  themeBooks2Info: one(Section),
  themeBooks3Info: one(Section),
  themeBooks4Info: one(Section),
  themeBooks5Info: one(Section),
}) {}

export class FinishedModel extends answer(one(FinishedModelData).required) {}

/** One page of a rank of finished books, with what leads to that rank. */
class FinishedMoreModelData extends model({
  ...paged,
  title: text,
  jumpTitle: text,
  linkUrl: text,
  rankId: text,
  rankName: text,
  rankPeriod: int,
  tagId: id,
  subTagId: id,
}) {}

export class FinishedMoreModel extends answer(one(FinishedMoreModelData).required) {}

/**
 * The limited, new and finished free books and the first three themes are required here; only
 * themes 4 and 5 may be left out.
 */
export class FreeModelData extends model({
  pageName: text,
  actList: rawList,
  limitFreeBooksInfo: one(LimitFreeBooks).required,
  newFreeBooksInfo: one(Section).required,
  themeBooks1Info: one(Section).required,
  themeBooks2Info: one(Section).required,
  themeBooks3Info: one(Section).required,
  themeBooks4Info: one(Section),
  themeBooks5Info: one(Section),
  finishFreeBooksInfo: one(Section).required,
}) {}

export class FreeModel extends answer(one(FreeModelData).required) {}

/**
 * Requires the hot and the new books, but none of the five themes.
 */
export class NewBookModelData extends model({
  pageName: text,
  hotBooksInfo: one(Section).required,
  newBooksInfo: one(Section).required,
  themeBooks1Info: one(Section),
  themeBooks2Info: one(Section),
  themeBooks3Info: one(Section),
  themeBooks4Info: one(Section),
  themeBooks5Info: one(Section),
}) {}

export class NewBookModel extends answer(one(NewBookModelData).required) {}

/**
 * `paged` is spread last, so a field of the same name in it would replace `rankType`.
 */
class NewBookMoreModelData extends model({ rankType: int, ...paged }) {}

export class NewBookMoreModel extends answer(one(NewBookMoreModelData).required) {}

/**
 * Both blocks of books are required, while the hot tags are not.
 */
export class PublicationModelData extends model({
  /** The page shows the first `displayNum` books and keeps the rest to swap in. */
  todayRecommend: one(model({ title: text, displayNum: int, items: rawList })).required,
  moreRecommendBook: one(model({ title: text, items: rawList })).required,
  hotTagList: rawList,
}) {}

export class PublicationModel extends answer(one(PublicationModelData).required) {}

class MemberSerialModelData extends model({
  memberGoldRankBooks: one(Section),
  recentUpdateBooks: one(Section),
}) {}

export class MemberSerialModel extends answer(one(MemberSerialModelData).required) {}

/**
 * Needs nothing beyond the shared paging fields, so the model is made in place without a data
 * class of its own.
 */
export class MemberSerialMoreModel extends answer(one(model(paged)).required) {}

/** An activity of the past. */
export class ActRecommendModelDataItem extends model({ typeName: text, title: text, imgUrl: text, url: text }) {}

/**
 * Declares its own paging fields rather than spreading `paged`, and its items are typed as
 * activities instead of a raw list.
 */
class ActRecommendModelData extends model({
  pageIndex: int,
  pageSize: int,
  isLast: int,
  items: list(ActRecommendModelDataItem).required,
}) {}

export class ActRecommendModel extends answer(one(ActRecommendModelData).required) {}

/** One past issue of a recommendation list. */
class RecHistoryModelData extends model({
  themeName: text,
  /** The number. */
  qihao: text,
  startTime: text,
  endTime: text,
  isLast: int,
  items: rawList,
  pageIndex: int,
  pageSize: int,
}) {}

export class RecHistoryModel extends answer(one(RecHistoryModelData).required) {}
