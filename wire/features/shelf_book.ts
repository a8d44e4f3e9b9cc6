/**
 * A book of the shelf. The module sends every field; of what the app sends it takes those that it finds. Times are in
 * milliseconds since 1970, and yes and no are 1 and 0.
 */
export interface ShelfBook {
  bookId?: string;
  /** Whose shelf it stands on; "0" is the guest's. */
  userId?: string;
  bookName?: string;
  author?: string;
  authorId?: string;
  bookDescription?: string;
  /** "完结" marks a finished book; any other text stands for one that goes on. */
  bookStatus?: string;

  /** Where the reader is. Chapters and their pages count from 0. */
  currentChapterId?: string;
  currentChapterOrder?: number;
  currentChapterPageOrder?: number;
  currentChapterPageTotal?: number;
  chapterTotal?: number;
  /** 0: they have never opened it. */
  lastReadTime?: number;
  unReadChapter?: number;

  latestChapterId?: string;
  latestChapterName?: string;
  latestChapterTime?: number;

  /** When it came to the shelf, and when the reader last added, pinned or unpinned it. */
  createTime?: number;
  opTime?: number;
  /** 1: pinned. 2: pinned no more. 0: never pinned. */
  isTop?: number;
  /** What the service knows: 0 all of it, -1 not that the book was added, -2 not a change, -3 not that it was deleted. */
  status?: number;
  /** Taken off sale. */
  isOffline?: number;
  /** There are chapters that have come since the reader last opened it. */
  hasNew?: number;
  /** How it came here: 1 with the first books that the service chose, 2 from an advertisement. -1: opened since. */
  isRec?: number;
  /** Why it was recommended, and the trace of that for analytics. */
  recReason?: string;
  intelliRecomInfoStr?: string;
  /** Until when members read it for free, and the same in words. */
  memberSerialExpiredTime?: number;
  memberSerialExpiredTimeStr?: string;
  /** Progress shows as a percentage, not as a number of chapters. */
  isJingPai?: number;

  /** The service's own marks of a book, which the module only hands on. */
  type?: string;
  categoryId?: number;
  channelType?: number;
  isPublication?: number;
  isVip?: number;
  sourceBookId?: string;
  sourceType?: string;
  wholeSale?: number;
  readPercent?: number;

  /** What the module has worked out of the above. It reads none of these from the app but `sortTime`, as an older `opTime`. */
  lastReadTimeString?: string;
  latestChapterTimeStr?: string;
  percentString?: string;
  sortTime?: number;
  sortIsTop?: number;
}
