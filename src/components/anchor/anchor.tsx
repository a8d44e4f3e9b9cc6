interface ScrollOptions {
  /** Where the anchor comes to stand: 0 at the start of the list's window, 1 at its end. */
  alignment?: number;
  /** In milliseconds. */
  duration?: number;
}

const easeOut = (share: number) => 1 - (1 - share) ** 3;

function scrollerOf(element: Element) {
  for (let parent = element.parentElement; parent; parent = parent.parentElement)
    if (/auto|scroll/.test(getComputedStyle(parent).overflowY)) return parent;
}

const moving = new WeakSet<Element>();
/** Whether a list is on its way to one of its anchors: whatever else moved it meanwhile would make it jump. */
export const isOnItsWay = (scroller: Element) => moving.has(scroller);

/** Marks a place in a scrolling list and brings it into sight. */
export class AnchorController {
  #anchor: HTMLElement | null = null;

  /** The mark, to be put into the list. It takes no room. */
  buildAnchor() {
    const keep = (element: HTMLElement | null) => {
      this.#anchor = element;
    };
    return <span ref={keep} style={{ display: "block" }} />;
  }

  /** Resolves when the scrolling is over. Fails while the mark is not in the page. */
  async scrollIntoView({ alignment = 0, duration = 500 }: ScrollOptions = {}) {
    const anchor = this.#anchor;
    if (!anchor) throw new Error("Unmounted or no context");
    const scroller = scrollerOf(anchor);
    if (!scroller) throw new Error("No scrollable or position");

    const touch = new AbortController(); // a finger on the list ends the movement
    scroller.addEventListener("touchstart", () => touch.abort(), { passive: true, signal: touch.signal });
    moving.add(scroller);
    const start = performance.now();
    let done = 0;
    while (done < 1 && anchor.isConnected && !touch.signal.aborted) {
      const now = await new Promise(requestAnimationFrame);
      const share = duration > 0 ? easeOut(Math.min(Math.max((now - start) / duration, 0), 1)) : 1;
      // Rows on the way may still find their height, so the way that is left is measured anew.
      const left = anchor.getBoundingClientRect().top - scroller.getBoundingClientRect().top;
      const { scrollTop, scrollHeight, clientHeight } = scroller;
      const goal = scrollTop + left - alignment * clientHeight;
      const end = Math.max(0, Math.min(goal, scrollHeight - clientHeight));
      scroller.scrollTop += ((end - scrollTop) * (share - done)) / (1 - done);
      done = share;
    }
    moving.delete(scroller);
    touch.abort();
  }
}
