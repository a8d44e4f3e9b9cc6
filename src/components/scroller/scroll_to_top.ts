import { speedTo } from "./speed_to.ts";

/** From further down than so many screens the list jumps, and only the last part of the way is shown. */
const LONGEST_WAY = 2;

/** Scrolls back to the top, unless the reader takes over. */
export const scrollToTop = (scroller: HTMLElement) =>
  speedTo(scroller, "scrollTop", 0, Math.min(scroller.scrollTop, LONGEST_WAY * scroller.clientHeight));
