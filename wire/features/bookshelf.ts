import type { ShelfBook } from "./shelf_book.ts";

/** A book that the reader may like. */
export interface ShortageBook {
  bookId?: string;
  bookName: string;
  authorName: string;
  /** Whether it is finished, in words. */
  statusDesc: string;
  desc: string;
  tags: string[];
  /** The trace of the recommendation, for analytics. */
  recommandStr?: string;
}

declare module "../contract.ts" {
  interface AppPaths {
    /** Puts books on the app's own list of what is on the shelf: their ids, joined by commas. */
    "/bookshelf/addBatch"(query: { bookIds: string }): void;
    "/bookshelf/removeBatch"(query: { bookIds: string }): void;
    "/bookshelf/clear"(): void;
    /** Asked once for each installation: what the app's shelf had settled before the module had one. "1" is yes. */
    "/sync/setting"(): {
      /** The first books that the service chooses have come. */
      hasPreLoad?: string;
      /** A guest's books have gone to the first reader who logged in. */
      hasMerger?: string;
    } | null;
    /** Asked once for each installation, page by page: the books that the app's own shelf held. */
    "/bookshelf/sync"(query: { pageSize: string; pageIndex: string }): {
      /** The shelf is a list ("1") or covers side by side ("0"). */
      showType?: string;
      /** Ordered by the books' updates ("0") or by reading ("1"). */
      sortType?: string;
      bookList?: ShelfBook[];
      /** There is no further page. */
      isLast: boolean;
    } | null;
    /** Opens the app's card of a book, where readers pin it or take it off the shelf. Marks are "1" and "0". */
    "/bookshelf/minicard"(query: {
      bookId: string;
      bookName: string;
      author: string;
      authorId: string;
      isTop: string;
      isOffline: string;
      isVip: string;
      wholeSale: string;
    }): void;
    /** Opens what the reader has read of late. */
    "/bookshelf/records"(): void;
    /** Opens books that the reader may like: `bookItems` is a list of `ShortageBook` as JSON, `position` the first to show. */
    "/bookshelf/shortage"(query: { position: string; bookItems: string }): void;
  }
  interface AppMethods {
    /** What the app itself knows of the shelf. */
    "bookshelf.books"(): { books: ShelfBook[] };
  }
  interface AppEvents {
    /** The shelf may ask whether to become a member. */
    bookshelfVeltPopup(): void;
  }
  interface ModulePaths {
    /** `isTop` 1 pins the book. */
    "/bookshelf/setTop"(query: { bookId: string; isTop: string }): void;
    "/bookshelf/delete"(query: { bookId: string }): void;
    /** Code 0, or 10001: the shelf was full, and has taken the book all the same. One that was there already has no name here. */
    "/bookshelf/add"(query: { bookId: string; intelliRecomInfoStr?: string }): { bookName: string } | null;
    /** Code 0 when it is. */
    "/bookshelf/isInShelf"(query: { bookId: string }): void;
    /** Where the reader is in a book; numbers as texts. */
    "/bookshelf/updateReadProgress"(query: {
      bookId: string;
      currentChapterId?: string;
      currentChapterOrder?: string;
      currentChapterPageOrder?: string;
      currentChapterPageTotal?: string;
      chapterTotal?: string;
    }): void;
    /** Those of the named books that are on the shelf. */
    "/bookshelf/select"(query: { bookIds: string }): ShelfBook[];
    /** Reads the shelf again. */
    "/bookshelf/refresh"(): void;
  }
}
