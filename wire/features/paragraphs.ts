interface Chapter {
  bookId: string;
  chapterId: string;
}

declare module "../contract.ts" {
  interface AppPaths {
    /** The comments of a paragraph have come into sight over the app's reader. */
    "/reader/startReadParagraph"(query: Chapter & { isVipChapter: string }): void;
    /** They have gone. */
    "/reader/pauseReadParagraph"(): void;
  }
  interface ModuleEvents {
    /** What the app's reader shows beside the paragraphs of a chapter is no longer right. */
    reloadSummaries(data: Chapter): void;
  }
}
