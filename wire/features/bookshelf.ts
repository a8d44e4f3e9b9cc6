/** What stands for one book in the shelf's calls; the module reads the keys it knows. */
type ShelfBook = Record<string, unknown>;

declare module "../contract.ts" {
  interface AppPaths {
    /** Puts books on the app's own list of what is on the shelf: their ids, joined by commas. */
    "/bookshelf/addBatch"(query: { bookIds: string }): void;
    "/bookshelf/removeBatch"(query: { bookIds: string }): void;
    "/bookshelf/clear"(): void;
    /** Asked once for each installation: what the app's shelf had settled before the module had one. "1" is yes. */
    "/sync/setting"(): { hasPreLoad: string; hasMerger: string } | null;
    /** Asked once for each installation, page by page: the books that the app's own shelf held. */
    "/bookshelf/sync"(query: { pageSize: string; pageIndex: string }): {
      showType?: string;
      sortType?: string;
      lastSyncTime?: string;
      bookList: ShelfBook[];
      isLast: boolean;
    } | null;
    /** Opens the app's card of a book. */
    "/bookshelf/minicard"(query: Texts): void;
    "/bookshelf/records"(query?: Texts): void;
    "/bookshelf/shortage"(query?: Texts): void;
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
    "/bookshelf/add"(query: { bookId: string; intelliRecomInfoStr?: string }): void;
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
