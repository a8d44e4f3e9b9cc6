import type { Theme } from "./theme.ts";

/** What the phone's bars and its camera cover of the page, in pixels. A side that is absent is as the web view has it. */
export interface SafeArea {
  top?: number;
  right?: number;
  bottom?: number;
  left?: number;
}

/** What the host hands over together with the message port, so that the first picture needs no question. */
export interface HostStart {
  platform: "ios" | "android";
  /** The version of the app, as its store names it. */
  appVersion?: string;
  /** For web views that do not know it themselves. When the phone turns, `safe_area` `change` brings the new one. */
  safeArea?: SafeArea;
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
