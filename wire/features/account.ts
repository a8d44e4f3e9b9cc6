declare module "../contract.ts" {
  interface AppMethods {
    /** Whether somebody is logged in, after a guest has had the chance to log in. */
    "login.check"(data: { fromPurchase: "0" | "1" }): boolean;
    /** Whether the reader is logged in and has a phone number, after the chance to do both. */
    "login.checkAndBindPhone"(): boolean;
  }
  interface AppPaths {
    /** What the service is to know of the phone's browser. */
    "/user/useragent"(): string;
    /** The event "logout" follows. */
    "/user/logout"(): void;
    /** 1 is on. */
    "/teenmode/status"(): { status: number };
    /** The day's first opening is done: the app may show its check-in. */
    "/everyday/checkin"(): void;
  }
  interface AppEvents {
    /** Ask for "/teenmode/status" again. */
    TeenModeUpdate(): void;
  }
}
