interface TouchFollower {
  onTouch(event: TouchEvent): void;
  /** The finger has left the screen, or the system took the touch away: `touchend` or `touchcancel`. */
  onLift(event: TouchEvent): void;
}

/**
 * Tells when a finger touches an element and when it leaves, also if what it touched has been taken out of the page
 * meanwhile: then only that very part still gets the touch's events.
 */
export function followTouch(element: HTMLElement, { onTouch, onLift }: TouchFollower, signal: AbortSignal) {
  // Before all other listeners, while the layout is still as it was: asking for it costs nothing then.
  const options = { passive: true, capture: true, signal };
  element.addEventListener(
    "touchstart",
    (event) => {
      onTouch(event);
      const { identifier } = event.changedTouches[0]!;
      const part = event.target!;
      const lift = (event: Event) => {
        const lifted = [...(event as TouchEvent).changedTouches];
        if (!lifted.some((finger) => finger.identifier === identifier)) return; // another one beside it
        part.removeEventListener("touchend", lift);
        part.removeEventListener("touchcancel", lift);
        if (!signal.aborted) onLift(event as TouchEvent);
      };
      part.addEventListener("touchend", lift, { passive: true });
      part.addEventListener("touchcancel", lift, { passive: true });
    },
    options,
  );
}
