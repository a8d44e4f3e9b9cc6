/** Without movement for so long the list stands still, in milliseconds. */
const REST = 120;
/** Readers who go back further want to get to the top. */
const BACK = 100;

/**
 * Tells when a reader may want the way back to the top: after going back a good way, or at the end. Reading on takes it
 * away. `getStart` gives where the text begins.
 */
export function followReading(scroller: HTMLElement, getStart: () => number, offer: (isOffered: boolean) => void) {
  let isOffered = false;
  let from: number | undefined;
  let rest: ReturnType<typeof setTimeout>;
  const set = (isNow: boolean) => {
    if (isNow === isOffered) return;
    isOffered = isNow;
    offer(isNow);
  };
  const offset = () => scroller.scrollTop - getStart();
  const onRest = () => {
    const now = offset();
    const isAtEnd = scroller.scrollHeight - scroller.clientHeight - scroller.scrollTop < 1;
    if (now <= 0) set(false);
    else if (now - from! < -BACK || isAtEnd) set(true);
    from = undefined;
  };
  const onScroll = () => {
    from ??= offset();
    if (isOffered && (offset() > from || offset() <= 0)) set(false);
    clearTimeout(rest);
    rest = setTimeout(onRest, REST);
  };
  scroller.addEventListener("scroll", onScroll, { passive: true });
  return () => {
    clearTimeout(rest);
    scroller.removeEventListener("scroll", onScroll);
  };
}
