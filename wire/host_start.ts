import type { Theme } from "./theme.ts";

/** What the host hands over together with the message port, so that the first picture needs no question. */
export interface HostStart {
  platform: "ios" | "android";
  /** The version of the app, as its store names it. */
  appVersion?: string;
  /** What the phone's bars cover of the page, in pixels, for web views that do not know it themselves. */
  safeArea?: { top: number; bottom: number };
  /** What the app wears; absent: the module asks for "theme.data", and wears the built-in day theme meanwhile. */
  theme?: Theme;
  /**
   * The open containers as in "setPages" on the channel "page_stack": each is the URL of its first page, "?addr=" and an
   * address that the host has chosen for it.
   */
  pages?: readonly string[];
  /** The one in front. */
  current?: string;
}

/** The page's first word to its host. */
export const HELLO = "hello";
/** The host's answer, which carries the port. */
export const HOST = "host";
