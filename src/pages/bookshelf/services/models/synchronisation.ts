import { answer, by, extras, id, int, list, model, one, rawList, readEach, text } from "#core/model/decode.ts";

/** A book as a synchronisation tells the service of it. */
export interface SynchronizeBodyBookItemModel {
  /** The shelf has no groups: all books are in this one. */
  groupId: -100;
  bookId: string;
  opTime: number | null;
  /** 100: pinned, 0: pinned no more, 200: never pinned. */
  isTop: number;
}

/** What the reader has changed since the service last heard of it. */
export interface SynchronizeInfoModel {
  addBooks: SynchronizeBodyBookItemModel[];
  updateBooks: SynchronizeBodyBookItemModel[];
  delBooks: SynchronizeBodyBookItemModel[];
}

const book = {
  bookId: text,
  bookName: text,
  authorId: text,
  authorName: text,
  isVip: int,
  bookStatus: text,
  lastVipChapterId: id,
  lastVipChapterName: text,
  lastVipChapterTime: int,
  lastChapterId: id,
  lastChapterName: text,
  lastChapterTime: int,
  categoryId: int,
  categoryName: text,
  wordsCnt: int,
  description: text,
  isTop: int,
  bookType: int,
  wholeSale: int,
  coverUpdateTime: int,
  isFineLayout: int,
  isPubFineLayout: int,
  isOffline: int,
  channelType: int,
};

/** A book that was added or changed elsewhere. */
export class SynchronizeResultBookInfoModel extends model(book) {}

/** A book of the shelf with its newest chapter. */
export class SynchronizeResultNewBookModel extends model({
  bookId: id,
  chapterId: id,
  chapterName: text,
  chapterTime: int,
  isFineLayout: int,
  isPubFineLayout: int,
  isOffline: int,
  channelType: int,
}) {}

class SynchronizeResultModelDataShelfInfo extends model({
  bookInfo: extras(SynchronizeResultBookInfoModel).required,
  /** With those that can't be read. */
  bookCount: by((_, { bookInfo }): number => bookInfo.length),
  delBookId: by((found) => readEach(rawList.required.read(found, {}), (bookId) => id.read(bookId, {}))),
}) {}

class SynchronizeResultModelData extends model({
  serverTime: int,
  newBookList: extras(SynchronizeResultNewBookModel).required,
  shelfInfo: one(SynchronizeResultModelDataShelfInfo).required,
}) {}

export class SynchronizeResultModel extends answer(one(SynchronizeResultModelData).required) {}

/** A book that the service proposes for a new shelf. */
export class PreloadBookInfoModelData extends model({ ...book, intelliRecomInfoStr: text, reason: text }) {}

export class PreloadBookInfoModel extends answer(list(PreloadBookInfoModelData).required) {}
