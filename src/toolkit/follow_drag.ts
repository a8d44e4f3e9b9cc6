/*
 * Turns a drag from the left edge into going back: its start brings the page below into sight, its
 * moves shift the pages, and its end either removes the top route or releases it for the view to
 * settle.
 */
import css from "./navigator.module.css";
import type { Navigator } from "./navigator.ts";
import { trackDrag } from "./track_drag.ts";

const EDGE = 20;
const PARALLAX = 1 / 3;
const FLICK = 0.4;

/** The swipe back, from the left edge of the screen. */
export function followDrag(box: HTMLElement, navigator: Navigator) {
  const pages = box.children as HTMLCollectionOf<HTMLElement>;
  let x = 0;

  const put = (to: number) => {
    x = to;
    for (const page of pages) page.style.translate = to ? `${page.dataset.at === "in" ? to : to * PARALLAX}px` : "";
  };
  // `drawn` equals `routes` only once settled, so no drag starts amid a movement.
  const canGoBack = () =>
    navigator.routes.length > 1 &&
    navigator.drawn === navigator.routes &&
    navigator.top?.look === "push" &&
    !navigator.top.guards.size;
  const end = (isBack: boolean) => {
    box.classList.remove(css.dragged!);
    put(0);
    if (isBack) navigator.remove(navigator.top!);
    else navigator.release();
  };

  return trackDrag(box, {
    canStart: ({ clientX }) => clientX - box.getBoundingClientRect().left < EDGE && canGoBack(),
    onStart() {
      navigator.show(navigator.routes.slice(0, -1));
      box.classList.add(css.dragged!);
    },
    onMove: (to) => put(Math.max(1, to)),
    // Above 0.4 the direction alone decides, so a fast move back to the left stays even past the
    // middle.
    onEnd: (speed) => end(Math.abs(speed) > FLICK ? speed > 0 : x > box.clientWidth / 2),
    onCancel: () => end(false),
  });
}
