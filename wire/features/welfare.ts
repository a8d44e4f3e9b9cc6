declare module "../contract.ts" {
  interface AppPaths {
    /** Has the app remind the reader of the daily check-in. */
    "/check/remind/open"(): void;
    /** The reader's identity at WeChat. */
    "/wechat/unionId"(): { unionId: string };
    "/wechat/open"(): void;
    /** Whether readers can log in by WeChat, or by their iPhone's account. */
    "/wechat/own"(): { hasWechat: boolean };
    "/ios/own"(): { hasIos: boolean };
    /** A log-in, by one way or by one of many. Answers once the reader is logged in, and fails when they are not. */
    "/QQ/login"(): void;
    "/weixin/login"(): void;
    "/ios/login"(): void;
    "/multiple/login"(): void;
  }
  interface AppEvents {
    /** A welfare task has come further. */
    WelfareTaskUpdate(): void;
  }
}

export {};
