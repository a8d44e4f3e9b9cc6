declare module "../contract.ts" {
  interface AppPaths {
    /** Opens the choice of gifts for a book. */
    "/book/gift/:bookId"(): void;
  }
}
