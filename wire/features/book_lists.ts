declare module "../contract.ts" {
  interface AppPaths {
    /** Where the covers of books lie. */
    "/app/baseUrl/cover"(): string;
    /** The app's version, such as "7.9.12". */
    "/app/version"(): string;
    /** Offers to share a book list. `coverBookIdList`: the addresses of its covers, joined by commas. Status 1: done. */
    "/share/booklist"(query: {
      url: string;
      id: string;
      title: string;
      desc: string;
      coverBookIdList: string;
      imageUrl: string;
      redirect: string;
    }): { status: number };
  }
}
