import { followTouch } from "#toolkit/follow_touch.ts";

interface Pull {
  /** Whether a finger that touches the list now may pull it. */
  canStart?(): boolean;
  /** How far it has pulled, in pixels. */
  onMove(way: number): void;
  /** The finger was lifted, or the system took the touch away. */
  onEnd(event: TouchEvent): void;
}

/**
 * Follows one finger that pulls a list down where the browser has nothing left to scroll, and leaves every other gesture to
 * it. Touch events, as the browser cancels pointers when it scrolls.
 */
export function trackPull(scroller: HTMLElement, pull: Pull, signal: AbortSignal) {
  let start: Touch | undefined;
  let from: number | undefined;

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
    pull.onMove(Math.max(0, clientY - from));
  };

  const onTouch = ({ touches }: TouchEvent) => {
    if (from !== undefined) return;
    const canPull = scroller.scrollTop <= 0 && touches.length === 1 && pull.canStart?.() !== false;
    start = canPull ? touches[0] : undefined;
  };

  const onLift = (event: TouchEvent) => {
    if (event.touches[0]?.identifier === start?.identifier) return; // a second finger has left, which does nothing
    start = undefined;
    if (from === undefined) return;
    from = undefined;
    pull.onEnd(event);
  };

  // A listener that may hold scrolling back makes every drag wait for the script, so it stays only at the top.
  let isAtTop = false;
  const watchTop = () => {
    if (isAtTop === scroller.scrollTop <= 0) return;
    isAtTop = !isAtTop;
    if (isAtTop) scroller.addEventListener("touchmove", move, { passive: false, signal });
    else scroller.removeEventListener("touchmove", move);
  };

  // Before all others, while the layout is still as it was: asking for it costs nothing then.
  scroller.addEventListener("scroll", watchTop, { passive: true, capture: true, signal });
  followTouch(scroller, { onTouch, onLift }, signal);
  watchTop();
}
