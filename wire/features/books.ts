declare module "../contract.ts" {
  interface AppPaths {
    /** The book that was read last; nothing in it when there is none. */
    "/book/lastTimeRead"(): { bookId?: string; bookName?: string; isEpubBook?: "0" | "1" };
  }
  interface AppEvents {
    /** Covers have changed: the JSON of a map from book ids to when they did, as texts. */
    updateCover(data: { updateMap: string }): void;
  }
}
