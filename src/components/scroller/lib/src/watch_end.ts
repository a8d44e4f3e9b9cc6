import { followTouch } from "#toolkit/follow_touch.ts";
import type { ScrollHost } from "./scroll_host.ts";
import type { ScrollerState } from "./scroller_state.ts";

const TRIGGER = 200;
const PULL = 30;
/** New rows have their own heights after this time, and until then the ones that they were taken for. */
const MEASURING = 100;

/** Asks for the next page near the end of the list, and at once while the list does not fill the screen. */
export function watchEnd(host: ScrollHost, content: HTMLElement, footer: HTMLElement, frame: ScrollerState) {
  const scroller = host.element.current!;
  const { controller } = frame;
  const listeners = new AbortController();
  const { signal } = listeners;
  let start = 0;

  const isNearEnd = () => scroller.scrollHeight - scroller.scrollTop - scroller.clientHeight <= TRIGGER;
  const fillShortList = () => {
    const height = scroller.clientHeight - host.pinned;
    const isShort = height > 0 && content.offsetHeight + footer.offsetHeight <= height;
    if (isShort && controller.footerStatus === "idle") void frame.onLoadMore();
  };

  const onScroll = () => {
    if (controller.footerStatus === "idle" && isNearEnd()) void frame.onLoadMore();
  };
  const onTouch = ({ touches }: TouchEvent) => {
    start = touches[0]!.clientY;
  };
  const onLift = ({ changedTouches }: TouchEvent) => {
    const isPull = start - changedTouches[0]!.clientY > PULL;
    if (isPull && controller.footerStatus === "failed" && isNearEnd()) void frame.onLoadMore();
  };

  // Before all others, while the layout is still as it was: asking for it costs nothing then.
  scroller.addEventListener("scroll", onScroll, { passive: true, capture: true, signal });
  followTouch(scroller, { onTouch, onLift }, signal);

  const end = new IntersectionObserver(fillShortList, { root: scroller });
  end.observe(footer); // it comes into sight when the list turns out short
  const checkAgain = () => {
    if (signal.aborted) return;
    fillShortList();
    if (scroller.scrollTop > 0) onScroll(); // the reader was at the end before the load was
  };
  frame.onLoaded = () => setTimeout(checkAgain, MEASURING);
  return () => {
    listeners.abort();
    end.disconnect();
    frame.onLoaded = undefined;
  };
}
