import { reaction } from "mobx";
import { pixelsNow } from "#packages/kt_ui/pixels.ts";
import { followTouch } from "#toolkit/follow_touch.ts";
import type { ScrollerController } from "./controller.ts";
import type { ScrollHost } from "./scroll_host.ts";
import { scrollToTop } from "./scroll_to_top.ts";
import { trackPull } from "./track_pull.ts";

const SPEED = 0.91;
const TRIGGER = 80;
const SLIDE = 200;
const REST = 100;

/**
 * Pull to refresh: moves `body` down by hand where the browser has nothing left to scroll. `isWhole`: with all that stands
 * above it in the page.
 */
export function followPull(host: ScrollHost, body: HTMLElement, controller: ScrollerController, isWhole = false) {
  const scroller = host.element.current!;
  const parts = isWhole ? ([...scroller.children] as HTMLElement[]) : [body];
  const top = parts[0]!;
  const listeners = new AbortController();
  const { signal } = listeners;
  let offset = 0;
  let isTouched = false;
  let lastScroll = 0;
  let timer: ReturnType<typeof setTimeout>;
  let hiding: ReturnType<typeof setTimeout>;

  const put = (to: number, time = 0) => {
    offset = to;
    for (const { style } of parts) {
      style.transition = time ? `translate ${time}ms ease-out` : "";
      style.translate = to ? `0 ${to}px` : "";
    }
    clearTimeout(hiding);
    if (to && isWhole)
      body.style.setProperty("--above", `${body.getBoundingClientRect().top - top.getBoundingClientRect().top}px`);
    if (to) body.setAttribute("data-pulled", "");
    else hiding = setTimeout(hide, time); // the header goes up with the list, as it stands
  };
  const hide = () => {
    body.removeAttribute("data-pulled");
    controller.setHeaderStatus("idle");
  };

  /** Closes the header. Rows that the reader has scrolled to meanwhile stay where they are. */
  const close = () => {
    const pinned = isWhole ? 0 : host.pinned;
    const shift = top.getBoundingClientRect().top - scroller.getBoundingClientRect().top - pinned;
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
  };

  const options = { passive: true, capture: true, signal };
  const onScroll = () => {
    lastScroll = performance.now();
    if (!isWhole || !offset || scroller.scrollTop < offset) return;
    clearTimeout(timer);
    timer = setTimeout(close, REST); // else a pinned bar would hang below its place until the answer comes
  };
  scroller.addEventListener("scroll", onScroll, options);
  followTouch(scroller, { onTouch: () => (isTouched = true), onLift: () => (isTouched = false) }, signal);
  trackPull(
    scroller,
    {
      canStart: () => !offset && controller.headerStatus !== "refreshing",
      onMove(way) {
        put(way * SPEED);
        controller.setHeaderStatus(offset < TRIGGER ? "idle" : "canRefresh");
      },
      onEnd({ type }) {
        if (type === "touchcancel") controller.setHeaderStatus("idle");
        if (controller.headerStatus !== "canRefresh") return put(0, SLIDE);
        put(pixelsNow(controller.header!.height), SLIDE);
        void controller.onReload();
      },
    },
    signal,
  );

  controller.openHeader = (duration = SLIDE) => {
    scrollToTop(scroller);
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
    stopWatching();
    clearTimeout(timer);
    controller.openHeader = undefined;
    put(0); // the list may stay, without a header
  };
}
