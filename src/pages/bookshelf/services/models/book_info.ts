import { answer, extras, int, model, one, text } from "#core/model/decode.ts";

class BookDetailInfoModelDataBookInfoTag extends model({ tagId: int, tagName: text }) {}

/** A number as readers see it: "12.3" and "万字". */
class Amount extends model({ unit: text, count: text }) {}

export class BookDetailInfoModelDataBookInfo extends model({
  bookId: text,
  bookName: text,
  authorId: text,
  authorName: text,
  categoryId: int,
  categoryName: text,
  subCategoryId: int,
  subCategoryName: text,
  description: text,
  lastVipChapterId: text,
  lastVipChapterName: text,
  lastVipChapterTime: int,
  lastChapterId: text,
  lastChapterName: text,
  lastChapterTime: int,
  isVip: int,
  isOffline: int,
  bookStatus: text,
  wordsCount: int,
  totalChapterCount: int,
  collectCount: int,
  tag: extras(BookDetailInfoModelDataBookInfoTag).required,
  isYphw: int,
  isLimitBook: int,
  limitExpiredTime: int,
  enableBookList: int,
  enableMonthTicket: int,
  enableGift: int,
  copyright: text,
  bookType: int,
  form: int,
  wholeSale: int,
  freeType: int,
  disableReadForBookDetail: int,
  enableMembershipFreeRead: int,
  intelliRecomInfoStr: text,
  wordsCountStr: one(Amount).required,
  collectCountStr: one(Amount).required,
  limitExpiredCountdown: int,
  coverUpdateTime: int,
  isFineLayout: int,
  isPubFineLayout: int,
  enableRedBean: int,
  channelType: int,
  disableReadForYouth: int,
  isMemberSerialBook: int,
  memberSerialExpiredTime: int,
  memberSerialExpiredTimeStr: text,
}) {}

class BookDetailInfoModelDataAuthorInfo extends model({ authorId: text, authorName: text, authorGuid: text }) {}

class BookDetailInfoModelDataSimilarRecommendInfo extends model({
  bookId: text,
  bookName: text,
  authorId: text,
  authorName: text,
  intelligent: int,
  intelliRecomInfoStr: text,
  type: text,
}) {}

export class BookDetailInfoModelData extends model({
  bookInfo: one(BookDetailInfoModelDataBookInfo).required,
  authorInfo: one(BookDetailInfoModelDataAuthorInfo),
  similarRecommendInfo: extras(BookDetailInfoModelDataSimilarRecommendInfo).required,
}) {}

export class BookDetailInfoModel extends answer(one(BookDetailInfoModelData).required) {}
