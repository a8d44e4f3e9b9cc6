import { reaction } from "mobx";
import { pixelsNow } from "#packages/kt_ui/pixels.ts";
import { followTouch } from "#toolkit/follow_touch.ts";
import type { ScrollerController } from "./controller.ts";
import type { ScrollHost } from "./scroll_host.ts";

const SPEED = 0.91;
const TRIGGER = 80;
/** As long as the header stays visible after it, in its style sheet. */
const SLIDE = 200;
const REST = 100;

/**
 * Pull to refresh: moves `body` down by hand where the browser has nothing left to scroll, and leaves every other
 * gesture to it. Touch events, as the browser cancels pointers when it scrolls.
 */
export function followPull(host: ScrollHost, body: HTMLElement, controller: ScrollerController) {
  const scroller = host.element.current!;
  const listeners = new AbortController();
  const { signal } = listeners;
  let start: Touch | undefined;
  let from: number | undefined;
  let offset = 0;
  let isTouched = false;
  let lastScroll = 0;
  let timer: ReturnType<typeof setTimeout>;

  const put = (to: number, time = 0) => {
    offset = to;
    body.style.transition = time ? `transform ${time}ms ease-out` : "";
    body.style.transform = to ? `translateY(${to}px)` : "";
    body.toggleAttribute("data-pulled", to > 0);
  };

  /** Closes the header. Rows that the reader has scrolled to meanwhile stay where they are. */
  const close = () => {
    const shift = body.getBoundingClientRect().top - scroller.getBoundingClientRect().top - host.pinned;
    const scrolled = Math.min(Math.max(0, offset - shift), offset);
    if (scrolled) {
      if (isTouched || performance.now() - lastScroll < REST) {
        timer = setTimeout(close, REST);
        return;
      }
      scroller.scrollTop -= scrolled;
      put(offset - scrolled);
      void body.offsetHeight; // the slide starts from here
    }
    put(0, SLIDE);
    controller.setHeaderStatus("idle");
  };

  const move = (event: TouchEvent) => {
    if (!start) return;
    const { clientX, clientY } = event.touches[0]!;
    if (from === undefined) {
      const down = clientY - start.clientY;
      const isOther = down <= 0 || Math.abs(clientX - start.clientX) > down || !event.cancelable;
      if (isOther || scroller.scrollTop > 0) {
        start = undefined;
        return;
      }
      from = clientY; // the way the browser takes to tell a tap from a drag must not show as a jump
    }
    event.preventDefault();
    put(Math.max(0, (clientY - from) * SPEED));
    controller.setHeaderStatus(offset < TRIGGER ? "idle" : "canRefresh");
  };

  const onTouch = ({ touches }: TouchEvent) => {
    isTouched = true;
    const canPull = !offset && controller.headerStatus !== "refreshing" && scroller.scrollTop <= 0;
    if (from === undefined) start = canPull && touches.length === 1 ? touches[0] : undefined;
  };

  const onLift = ({ type }: TouchEvent) => {
    isTouched = false;
    start = undefined;
    if (from === undefined) return;
    from = undefined;
    if (type === "touchcancel") controller.setHeaderStatus("idle");
    if (controller.headerStatus !== "canRefresh") return put(0, SLIDE);
    put(pixelsNow(controller.header!.height), SLIDE);
    void controller.onReload();
  };

  // A listener that may hold scrolling back makes every drag wait for the script, so it stays only at the top.
  let isAtTop = false;
  const watchTop = () => {
    lastScroll = performance.now();
    if (isAtTop === scroller.scrollTop <= 0) return;
    isAtTop = !isAtTop;
    if (isAtTop) scroller.addEventListener("touchmove", move, { passive: false });
    else scroller.removeEventListener("touchmove", move);
  };

  // Before all others, while the layout is still as it was: asking for it costs nothing then.
  scroller.addEventListener("scroll", watchTop, { passive: true, capture: true, signal });
  followTouch(scroller, { onTouch, onLift }, signal);
  watchTop();

  controller.openHeader = (duration = SLIDE) => {
    scroller.scrollTop = 0;
    put(pixelsNow(controller.header!.height), duration);
  };
  const stopWatching = reaction(
    () => controller.headerStatus,
    (status) => {
      if (status !== "completed" && status !== "failed") return;
      clearTimeout(timer);
      timer = setTimeout(close, offset ? controller.header!.completeDuration : 0);
    },
  );

  return () => {
    listeners.abort();
    scroller.removeEventListener("touchmove", move);
    stopWatching();
    clearTimeout(timer);
    controller.openHeader = undefined;
    put(0); // the list may stay, without a header
  };
}
