const DURATION = 250;
/** From further down than so many screens the list jumps, and only the last part of the way is shown. */
const LONGEST_WAY = 2;

/** Scrolls back to the top, faster and faster, unless the reader takes over. */
export function scrollToTop(scroller: HTMLElement) {
  const from = Math.min(scroller.scrollTop, LONGEST_WAY * scroller.clientHeight);
  const start = performance.now();
  let isTouched = false;
  scroller.addEventListener("touchstart", () => (isTouched = true), { passive: true, once: true });
  const step = () => {
    if (isTouched) return;
    const share = Math.min((performance.now() - start) / DURATION, 1);
    scroller.scrollTop = from * (1 - share ** 2);
    if (share < 1) requestAnimationFrame(step);
  };
  step();
}
