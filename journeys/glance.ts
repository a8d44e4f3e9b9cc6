declare global {
  /** Waits until a reader has seen what is new about this view, and about all that it stands on. */
  var glanceAt: (view: Element) => Promise<void>;
  /** Waits until nothing has scrolled for a moment. */
  var scrollingEnds: () => Promise<void>;
}

/**
 * Runs first in a document, and notes what changes in it: fingers tap nothing that has only just appeared, and pause
 * between two taps on the same spot. The module takes whoever does otherwise to have meant what stood there before.
 */
export function watchNews() {
  /** How long readers look at what is new, in milliseconds. */
  const GLANCE = 450;
  /** Taps that are closer to each other hit the same spot, in pixels. */
  const FINGERTIP = 30;

  const newSince = new WeakMap<Node, number>();
  const news = new MutationObserver((changes) => {
    for (const { type, target, addedNodes } of changes)
      for (const node of type === "childList" ? addedNodes : [target]) {
        const view = node instanceof Element ? node : node.parentElement;
        if (view) newSince.set(view, performance.now()); // else its text has gone again
      }
  });
  const shown = ["hidden", "inert", "aria-hidden"];
  news.observe(document, { subtree: true, childList: true, characterData: true, attributeFilter: shown });

  let lastTap = { x: 0, y: 0, at: Number.NEGATIVE_INFINITY };
  const note = ({ clientX: x, clientY: y }: PointerEvent) => {
    lastTap = { x, y, at: performance.now() };
  };
  addEventListener("pointerup", note, true);

  let scrolled = 0;
  const noteScrolling = () => {
    scrolled = performance.now();
  };
  addEventListener("scroll", noteScrolling, true);
  self.scrollingEnds = async () => {
    const since = performance.now();
    for (let left: number; (left = Math.max(since, scrolled) + 100 - performance.now()) > 0; )
      await new Promise((done) => setTimeout(done, left));
  };

  const seenFrom = (view: Element) => {
    const parts = [view, ...view.querySelectorAll("*")];
    for (let below = view.parentElement; below; below = below.parentElement) parts.push(below);
    const { x, y, width, height } = view.getBoundingClientRect();
    const isSameSpot = Math.hypot(x + width / 2 - lastTap.x, y + height / 2 - lastTap.y) < FINGERTIP;
    return GLANCE + Math.max(isSameSpot ? lastTap.at : 0, ...parts.map((part) => newSince.get(part) ?? 0));
  };
  self.glanceAt = async (view) => {
    for (let left: number; (left = seenFrom(view) - performance.now()) > 0; )
      await new Promise((done) => setTimeout(done, left));
  };
}
