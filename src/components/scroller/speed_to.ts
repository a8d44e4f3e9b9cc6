const DURATION = 250;

/** Scrolls to a place, faster and faster, unless the reader takes over. `from`: the list jumps there first. */
export function speedTo(scroller: HTMLElement, side: "scrollTop" | "scrollLeft", to: number, from = scroller[side]) {
  const start = performance.now();
  let isMoved = false;
  // A mere tap doesn't stop it: it may be the second one on what began this.
  scroller.addEventListener("touchmove", () => (isMoved = true), { passive: true, once: true });
  const step = () => {
    if (isMoved) return;
    const share = Math.min((performance.now() - start) / DURATION, 1);
    scroller[side] = from + (to - from) * share ** 2;
    if (share < 1) requestAnimationFrame(step);
  };
  step();
}
