declare module "../contract.ts" {
  interface AppPaths {
    /** The daily check-in. Answers once the reader has done it. */
    "/check/checkIn"(): void;
    /** iPhones: logs a guest in with an account of their phone's alone. */
    "/user/touristLogin"(): { guid: string };
    /** 1: whoever buys coins now gets a present. */
    "/recharge/welfareStatus"(): { status: number };
    /** Lets the reader choose a picture of their album and cut it. `path`: an address that the module can fetch. */
    "/pick/image/crop"(query: { maxCount: "1"; needClip: "true" }): { path?: string };
    /** The coupon that the reader uses for a book of the app's reader. */
    "/coupon/select"(query: { couponId: string; detailId: string; bookId: string }): void;
  }
}

export {};
