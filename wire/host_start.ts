/** What the host hands over together with the message port, so that the first picture needs no question. */
export interface HostStart {
  platform: "ios" | "android";
  /** The flat theme map of "theme.data"; absent: the built-in day theme. */
  theme?: Record<string, unknown>;
  /** The first "setPages". */
  pages?: readonly string[];
  current?: string;
}

/** The page's first word to its host. */
export const HELLO = "hello";
/** The host's answer, which carries the port. */
export const HOST = "host";
