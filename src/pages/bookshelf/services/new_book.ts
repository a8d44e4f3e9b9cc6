import type { BookDetailInfoModelDataBookInfo } from "./models/book_info.ts";
import { type BookItemFields, Recommendation, Status } from "./models/book_item.ts";
import type { PreloadBookInfoModelData } from "./models/synchronisation.ts";

interface Chapters {
  lastVipChapterId?: string;
  lastVipChapterName?: string;
  lastVipChapterTime?: number;
  lastChapterId?: string;
  lastChapterName?: string;
  lastChapterTime?: number;
}

/** The newest of a book's chapters, be it free or not. */
export function latestChapter(book: Chapters): BookItemFields {
  const { lastVipChapterTime = 0, lastChapterTime = 0 } = book;
  return lastVipChapterTime > lastChapterTime
    ? {
        latestChapterId: book.lastVipChapterId,
        latestChapterName: book.lastVipChapterName,
        latestChapterTime: book.lastVipChapterTime,
      }
    : {
        latestChapterId: book.lastChapterId,
        latestChapterName: book.lastChapterName,
        latestChapterTime: book.lastChapterTime,
      };
}

/** What a book begins with when it comes to the shelf. */
const unread: BookItemFields = {
  type: "",
  status: Status.added,
  currentChapterId: "0",
  currentChapterPageOrder: 0,
  currentChapterPageTotal: 0,
  currentChapterOrder: 0,
  chapterTotal: 0,
  lastReadTime: 0,
  readPercent: 0,
  isTop: 0,
  hasNew: 0,
  sourceType: "0",
  sourceBookId: "0",
};

const described = (book: BookDetailInfoModelDataBookInfo | PreloadBookInfoModelData): BookItemFields => ({
  bookName: book.bookName,
  categoryId: book.categoryId,
  author: book.authorName,
  authorId: book.authorId,
  bookStatus: book.bookStatus,
  bookDescription: book.description,
  isOffline: book.isOffline,
  isVip: book.isVip,
  wholeSale: book.wholeSale,
  channelType: book.channelType,
  ...latestChapter(book),
});

interface Origin {
  bookId: string;
  userId: string;
  intelliRecomInfoStr: string;
  /** It was advertised in the quick-read channel. */
  isFromAd: boolean;
}

/** The record of a book that the reader adds. */
export function addedBook(book: BookDetailInfoModelDataBookInfo, { isFromAd, ...origin }: Origin): BookItemFields {
  const now = Date.now();
  return {
    ...unread,
    ...described(book),
    ...origin,
    unReadChapter: 0,
    opTime: now,
    createTime: now,
    isPublication: book.isFineLayout,
    isJingPai: book.isPubFineLayout,
    isRec: isFromAd ? Recommendation.quickRead : Recommendation.none,
    recReason: isFromAd ? "广告中看的书" : "",
    memberSerialExpiredTime: book.memberSerialExpiredTime,
    memberSerialExpiredTimeStr: book.memberSerialExpiredTimeStr,
  };
}

/** The record of a book that stands on a new shelf from the start. */
export function preloadedBook(book: PreloadBookInfoModelData, userId: string): BookItemFields {
  const now = Date.now();
  return {
    ...unread,
    ...described(book),
    bookId: book.bookId,
    userId,
    sortTime: now,
    createTime: now,
    isPublication: book.isPubFineLayout, // here the service means the two the other way round
    isJingPai: book.isFineLayout,
    isRec: Recommendation.preloaded,
    recReason: book.reason,
    intelliRecomInfoStr: book.intelliRecomInfoStr,
    memberSerialExpiredTime: 0,
    memberSerialExpiredTimeStr: "",
  };
}
