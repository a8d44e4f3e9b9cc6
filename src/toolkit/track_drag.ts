import { followTouch } from "./follow_touch.ts";

interface Drag {
  /** Whether a finger that touches here may drag. */
  canStart?(touch: Touch): boolean;
  /** The finger has begun to move sideways. */
  onStart(): void;
  /** The way from where it touched, in pixels to the right. */
  onMove(x: number): void;
  /** The finger was lifted while it moved at this speed, in pixels a millisecond to the right. */
  onEnd(speed: number): void;
  /** The system took the touch away. */
  onCancel(): void;
}

/** A finger at rest this long before it is lifted has no speed. */
const REST = 50;

/** Follows one finger that moves sideways over an element; what starts up or down is left to scrolling. */
export function trackDrag(element: HTMLElement, drag: Drag) {
  const listeners = new AbortController();
  const { signal } = listeners;
  let start: Touch | undefined;
  let isDragged = false;
  let last = { x: 0, time: 0, speed: 0 };

  const onTouch = ({ touches: [touch], timeStamp }: TouchEvent) => {
    if (isDragged) return;
    start = drag.canStart?.(touch!) === false ? undefined : touch;
    last = { x: 0, time: timeStamp, speed: 0 };
  };
  const follow = (x: number, time: number) => {
    last = { x, time, speed: (x - last.x) / (time - last.time) };
    drag.onMove(x);
  };
  const onLift = ({ type, timeStamp, touches, changedTouches }: TouchEvent) => {
    if (touches[0]?.identifier === start?.identifier) return; // a second finger has left, which does nothing
    const x = changedTouches[0]!.clientX - (start?.clientX ?? 0);
    start = undefined;
    if (!isDragged) return;
    isDragged = false;
    if (type === "touchcancel") return drag.onCancel();
    if (x !== last.x) follow(x, timeStamp); // a busy phone leaves out the last steps
    drag.onEnd(timeStamp - last.time < REST ? last.speed : 0);
  };
  const onMove = (event: TouchEvent) => {
    if (!start) return;
    const { clientX, clientY } = event.touches[0]!;
    const x = clientX - start.clientX;
    if (!isDragged) {
      if (Math.abs(x) <= Math.abs(clientY - start.clientY) || !event.cancelable) {
        start = undefined;
        return;
      }
      isDragged = true;
      drag.onStart();
    }
    event.preventDefault();
    follow(x, event.timeStamp);
  };

  // Touch events, as the browser cancels pointers when it scrolls.
  followTouch(element, { onTouch, onLift }, signal);
  element.addEventListener("touchmove", onMove, { passive: false, signal });
  return () => listeners.abort();
}
