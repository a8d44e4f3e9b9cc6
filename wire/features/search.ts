declare module "../contract.ts" {
  interface AppMethods {
    /** What the reader looked for before the module kept it, the newest first, with commas between. */
    "sql.selectSearchHistory"(): string;
  }
}
