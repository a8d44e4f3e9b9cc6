/** What the module names, as Android knows it: `write_external` is the phone's storage, `audio` its microphone. */
export type PhonePermission = "phone" | "write_external" | "camera" | "audio" | "write_calendar";

export interface SubscribedBook {
  bookId: string;
  bookName: string;
  authorName?: string;
  /** Its newest chapter, and how long ago that came, such as "3天前". */
  lastChapter?: string;
  lastUpdateTimeStr?: string;
}

declare module "../contract.ts" {
  interface AppPaths {
    /** How much the app keeps on the phone, in bytes. */
    "/cache/currentSize"(): { chapterCache: number; otherCache: number };
    "/cache/clear"(query: { type: "chapter" | "other" }): void;
    /** Whether this is a build for engineers. Only there the tools below `/velt/demo` work: they show and change what is the reader's. */
    "/app/isDebug"(): boolean;
    /** Android: the installed version, as a number that grows. */
    "/device/versionCode"(): number;
    /** Android: downloads the newest version and has it installed. */
    "/app/upgrade"(): void;
    /** What the phone lets the app use, of the things named, joined by commas. */
    "/permission/checkPermission"(query: { permissions: string }): Partial<Record<PhonePermission, boolean>>;
    /** Opens the phone's own settings of the app. */
    "/permission/goSettings"(): void;
    /** Whether the app may send notifications. */
    "/notification/checkPermission"(): boolean;
    /** Opens the phone's settings of the app's notifications. */
    "/notification/gotoSettings"(): void;
    "/device/systemVersion"(): string;
    /** What the app's own requests say of the phone. */
    "/device/header"(): string;
    /** Whether the app may record; `request` asks the reader. */
    "/audio/permission/status"(): boolean;
    "/audio/permission/request"(): boolean;
    /** The books whose next chapter is bought as the reader comes to it. */
    "/book/subscribe/auto/list"(): { books: SubscribedBook[] };
    "/book/subscribe/auto/cancel"(query: { bookIdList: string }): void;
  }
}
