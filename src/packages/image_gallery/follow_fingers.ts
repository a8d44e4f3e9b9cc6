import type { PictureView, Point } from "./picture_view.ts";

interface Gallery {
  /** The picture that the fingers are on. */
  picture(): PictureView | undefined;
  /** A finger has begun to take the picture away; it has come this far. */
  onSlide(offset: Point): void;
  onSlideEnd(offset: Point): void;
  onTap(): void;
  onLongPress?(): void;
  /** Absent: a second tap is one more tap. The first waits for it otherwise. */
  onDoubleTap?(picture: PictureView, point: Point): void;
}

const LONG_PRESS = 500;
const DOUBLE_TAP = 280;
/** A finger at rest this long before it is lifted has no speed. */
const REST = 50;

/**
 * One finger moves an enlarged picture or takes it away, two change its size. What goes sideways over a picture that
 * shows whole, or beyond an enlarged one's side, is left to the browser, which scrolls to the next one.
 */
export function followFingers(page: HTMLElement, gallery: Gallery) {
  const listeners = new AbortController();
  const { signal } = listeners;
  let hold: "nothing" | "undecided" | "picture" | "pinch" | "slide" = "nothing";
  let picture: PictureView | undefined;
  let start = { x: 0, y: 0, pictureX: 0, pictureY: 0, spread: 0, scale: 1 };
  let last = { x: 0, y: 0, time: 0, speed: { x: 0, y: 0 } };
  let press: ReturnType<typeof setTimeout>;
  let tap: ReturnType<typeof setTimeout> | undefined;
  let isPressed = false;

  const fromMiddle = (x: number, y: number): Point => {
    const { left, top, width, height } = page.parentElement!.getBoundingClientRect(); // the page itself may slide
    return { x: x - left - width / 2, y: y - top - height / 2 };
  };
  /** The middle of the fingers, and how far they are apart. */
  const read = ({ touches: [one, two = one] }: TouchEvent) => ({
    ...fromMiddle((one!.clientX + two!.clientX) / 2, (one!.clientY + two!.clientY) / 2),
    spread: Math.hypot(one!.clientX - two!.clientX, one!.clientY - two!.clientY),
  });
  const begin = (event: TouchEvent) => {
    const { x = 0, y = 0, scale = 1 } = picture ?? {};
    start = { ...read(event), pictureX: x, pictureY: y, scale };
    last = { x: start.x, y: start.y, time: event.timeStamp, speed: { x: 0, y: 0 } };
  };

  const onTouch = (event: TouchEvent) => {
    clearTimeout(press);
    isPressed = false;
    if (hold === "slide") return;
    picture = gallery.picture();
    picture?.catch();
    begin(event);
    hold = event.touches.length > 1 ? "pinch" : "undecided";
    if (hold === "undecided" && gallery.onLongPress) {
      press = setTimeout(() => {
        isPressed = true;
        hold = "nothing";
        gallery.onLongPress!();
      }, LONG_PRESS);
    }
  };

  const decide = (way: Point) => {
    clearTimeout(press);
    if (picture?.canMove(way)) return "picture";
    if (Math.abs(way.y) <= Math.abs(way.x)) return "nothing";
    return picture?.isEnlarged ? "picture" : "slide"; // who looks at a part of the picture doesn't want it gone
  };

  const onMove = (event: TouchEvent) => {
    const now = read(event);
    const way = { x: now.x - start.x, y: now.y - start.y };
    // At its first move: later the browser scrolls already, or never will.
    if (hold === "undecided") hold = event.cancelable ? decide(way) : "nothing";
    if (hold === "nothing") return;
    event.preventDefault();
    const time = event.timeStamp - last.time;
    if (time)
      last = { ...now, time: event.timeStamp, speed: { x: (now.x - last.x) / time, y: (now.y - last.y) / time } };
    if (hold === "slide") gallery.onSlide(way);
    if (hold === "picture") picture?.moveTo({ x: start.pictureX + way.x, y: start.pictureY + way.y });
    if (hold === "pinch" && start.spread) picture?.zoom((start.scale * now.spread) / start.spread, now);
  };

  const onLift = (event: TouchEvent) => {
    clearTimeout(press);
    if (isPressed && event.cancelable) event.preventDefault(); // no tap on what has opened under the finger
    if (hold === "pinch") picture?.settle(last);
    if (event.touches.length) {
      if (hold !== "slide") hold = "undecided";
      return begin(event);
    }
    if (hold === "slide") gallery.onSlideEnd({ x: last.x - start.x, y: last.y - start.y });
    if (hold === "picture" && event.timeStamp - last.time < REST) picture?.throw(last.speed);
    hold = "nothing";
  };

  /** The phone has taken the fingers for itself: nothing was decided. */
  const onCancel = () => {
    clearTimeout(press);
    if (hold === "pinch") picture?.settle(last);
    if (hold === "slide") gallery.onSlideEnd({ x: 0, y: 0 });
    hold = "nothing";
  };

  const onClick = ({ clientX, clientY }: MouseEvent) => {
    if (!gallery.onDoubleTap) return gallery.onTap();
    if (!tap) {
      tap = setTimeout(() => {
        tap = undefined;
        gallery.onTap();
      }, DOUBLE_TAP);
      return;
    }
    clearTimeout(tap);
    tap = undefined;
    const picture = gallery.picture();
    if (picture) gallery.onDoubleTap(picture, fromMiddle(clientX, clientY));
  };

  page.addEventListener("touchstart", onTouch, { passive: true, signal });
  page.addEventListener("touchmove", onMove, { passive: false, signal });
  page.addEventListener("touchend", onLift, { passive: false, signal });
  page.addEventListener("touchcancel", onCancel, { signal });
  page.addEventListener("click", onClick, { signal });
  return () => {
    listeners.abort();
    clearTimeout(press);
    clearTimeout(tap);
  };
}
