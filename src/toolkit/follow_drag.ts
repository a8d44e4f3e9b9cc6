import css from "./navigator.module.css";
import type { Navigator } from "./navigator.ts";

const EDGE = 20;
const PARALLAX = 1 / 3;
const FLICK = 0.4;

/** The swipe from the left edge that goes back. Touch events, as the browser cancels pointers when it scrolls. */
export function followDrag(box: HTMLElement, navigator: Navigator) {
  const listeners = new AbortController();
  const pages = box.children as HTMLCollectionOf<HTMLElement>;
  let start: Touch | undefined;
  let x = 0;
  let speed = 0;
  let time = 0;

  const put = (to: number) => {
    x = to;
    for (const page of pages) page.style.translate = to ? `${page.dataset.at === "in" ? to : to * PARALLAX}px` : "";
  };
  const canGoBack = () =>
    navigator.routes.length > 1 &&
    navigator.drawn === navigator.routes &&
    navigator.top?.look === "push" &&
    !navigator.top.mayPop;
  const end = (isBack: boolean) => {
    start = undefined;
    if (!x) return;
    box.classList.remove(css.dragged!);
    put(0);
    if (isBack) navigator.pop();
    else navigator.release();
  };
  const on = <K extends "touchstart" | "touchmove" | "touchend" | "touchcancel">(
    type: K,
    listener: (event: TouchEvent) => void,
  ) => box.addEventListener(type, listener, { passive: type !== "touchmove", signal: listeners.signal });

  on("touchstart", ({ touches: [touch] }) => {
    start = touch!.clientX - box.getBoundingClientRect().left < EDGE && canGoBack() ? touch : undefined;
  });
  on("touchmove", (event) => {
    if (!start) return;
    const { clientX, clientY } = event.touches[0]!;
    const to = Math.max(1, clientX - start.clientX);
    if (!x) {
      const isScroll = to <= Math.abs(clientY - start.clientY) || !event.cancelable;
      if (isScroll) {
        start = undefined;
        return;
      }
      navigator.show(navigator.routes.slice(0, -1));
      box.classList.add(css.dragged!);
    }
    event.preventDefault();
    speed = (to - x) / (event.timeStamp - time);
    time = event.timeStamp;
    put(to);
  });
  on("touchend", ({ timeStamp }) => {
    const isFlick = timeStamp - time < 50 && Math.abs(speed) > FLICK;
    end(isFlick ? speed > 0 : x > box.clientWidth / 2);
  });
  on("touchcancel", () => end(false));
  return () => listeners.abort();
}
