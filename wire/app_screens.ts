/**
 * The app's own screens that the module opens, as the URLs that `navigateTo` of "zq_navigator" brings. Nothing comes back
 * from one. The module reads anew what may have changed there when the reader returns, which `updateLifecycle` tells it.
 *
 * `navigateTo` also brings, and the app opens as well:
 * - the main tabs, "/store", "/bookshelf", "/community", "/welfare" and "/my": the app shows its main screen. The module
 *   turns to the tab by itself, unless other containers lie over it: then the event `PopToRoot` with the URL helps;
 * - now and then another page of the module, such as "/person/12": in a container of its own, by `setPages`;
 * - web addresses, such as those of the help centre;
 * - whatever link the service sends.
 */
export interface AppScreens {
  /** What there is to know of a book, and the way into it. */
  "/book/:bookId"(): void;
  /** The book itself, at this chapter. "0": where the reader was last, or at the beginning. */
  "/book/:bookId/:chapterId"(): void;
  /** Where coins are bought. */
  "/recharge"(): void;
  /** What the reader has read and bought. */
  "/history"(): void;
  /** Turns the teen mode on and off. The event `TeenModeUpdate` tells the module. */
  "/teen-mode"(): void;
  /**
   * The reader makes a video, with the music of another one if there is a `vid`. Then the app opens the module's page
   * "/community/video/send" with the same query, `videoId`, `videoLocalPath` and `videoCoverBase64`.
   */
  "/video/make"(query: { vid?: string; tagId?: string; tagName?: string; tabId?: string }): void;
  /**
   * A form to report what somebody has written. The service tells by `subType` what kind it is. `pyr_isNeedLogin` "1":
   * guests log in first.
   */
  "/h5/report"(query: {
    site: string;
    type: string;
    subType: string;
    /** What is reported, what kind of thing that is in words, and where it stands. */
    id: string;
    name: string;
    extra: string;
    pyr_isNeedLogin?: "1";
  }): void;
  /** Android: where readers tell the makers what they think. On iPhones the module has that page itself. */
  "/tucao/:productId"(): void;
  /** Tools for engineers, in builds where "/app/isDebug" says so. */
  "/native/debug"(): void;
}
