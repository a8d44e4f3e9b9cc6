declare module "../contract.ts" {
  interface AppPaths {
    /** Opens the choice of gifts for a book. */
    "/book/gift/:bookId"(): void;
    /** The same for a character of the book. */
    "/role/gift/:bookId/:roleId"(): void;
  }
}
