import { followTouch } from "#toolkit/follow_touch.ts";
import type { ScrollerController } from "./controller.ts";
import type { ScrollHost } from "./scroll_host.ts";

const TRIGGER = 200;
const PULL = 30;
/** New rows have their own heights after this time, and until then the ones that they were taken for. */
const MEASURING = 100;

/** Asks for the next page near the end of the list, also while the list does not yet reach further. */
export function watchEnd(host: ScrollHost, footer: HTMLElement, controller: ScrollerController) {
  const scroller = host.element.current!;
  const listeners = new AbortController();
  const { signal } = listeners;
  let start = 0;

  const isNearEnd = () => scroller.scrollHeight - scroller.scrollTop - scroller.clientHeight <= TRIGGER;
  /** The rows end on the screen. Under a header that scrolls away it may still be far to the end of the page. */
  const isEndSeen = () => footer.getBoundingClientRect().top < scroller.getBoundingClientRect().bottom;
  /** Without a gesture: for a list that hardly fills the screen, and for a reader who has waited at its end. */
  const goOn = () => {
    if (scroller.clientHeight > host.pinned && controller.footerStatus === "idle" && (isNearEnd() || isEndSeen()))
      void controller.onLoadMore();
  };

  const onScroll = () => {
    if (controller.footerStatus === "idle" && isNearEnd()) void controller.onLoadMore();
  };
  const onTouch = ({ touches }: TouchEvent) => {
    start = touches[0]!.clientY;
  };
  const onLift = ({ changedTouches }: TouchEvent) => {
    const isPull = start - changedTouches[0]!.clientY > PULL;
    if (isPull && controller.footerStatus === "failed" && isNearEnd()) void controller.onLoadMore();
  };

  // Before all others, while the layout is still as it was: asking for it costs nothing then.
  scroller.addEventListener("scroll", onScroll, { passive: true, capture: true, signal });
  followTouch(scroller, { onTouch, onLift }, signal);

  const end = new IntersectionObserver(goOn, { root: scroller });
  end.observe(footer); // the footer comes into sight when the list turns out short
  controller.onLoaded = () => setTimeout(() => signal.aborted || goOn(), MEASURING);
  return () => {
    listeners.abort();
    end.disconnect();
    controller.onLoaded = undefined;
  };
}
