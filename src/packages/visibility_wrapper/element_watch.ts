import type { Sight } from "./sight.ts";

/** Parts of a pixel can be missing from a view that shows in full. */
const ALL = 0.99;
/** Tenths for the thresholds in use; below 0.2, ever finer steps for views several times as tall as the screen. */
const TENTHS = Array.from({ length: 9 }, (_, i) => (i + 1) / 10);
const FINE_STEPS = Array.from({ length: 44 }, (_, i) => 0.2 * 0.87 ** (i + 1));

const watches = new Map<Element, Set<ElementWatch>>();
let observer: IntersectionObserver | undefined;
/** The area of the screen, in square pixels. */
let screen = 0;

function take(entries: IntersectionObserverEntry[]) {
  const changed = new Set<ElementWatch>();
  for (const entry of entries) {
    for (const watch of watches.get(entry.target) ?? []) changed.add(watch.take(entry));
  }
  screen = innerWidth * innerHeight; // asked for once, as reading the size may lay out the page
  for (const watch of changed) watch.update();
}

const carried = new Set<Element>();
const isCarried = (element: Element) => [...carried].some((part) => part.contains(element));

/**
 * For what the reader sees all the while, though it is cut off on its way to another place: until the given function is
 * called, nothing in it comes into sight or goes out of it.
 */
export function carry(part: Element) {
  carried.add(part);
  return () => {
    carried.delete(part);
    for (const element of watches.keys()) {
      if (!part.contains(element)) continue;
      observer?.unobserve(element); // to have it measured anew
      observer?.observe(element);
    }
  };
}

const area = ({ width, height }: DOMRectReadOnly) => width * height;

/** Measures how much of some elements shows and tells their sight. All watches share one observer. */
export class ElementWatch implements Pick<IntersectionObserver, "observe" | "unobserve"> {
  readonly #sight: Sight;
  readonly #entries = new Map<Element, IntersectionObserverEntry | undefined>();
  #isOver = false;

  constructor(sight: Sight) {
    this.#sight = sight;
  }

  observe(element: Element) {
    const others = watches.get(element) ?? new Set();
    watches.set(element, others.add(this));
    this.#entries.set(element, undefined);
    observer ??= new IntersectionObserver(take, { threshold: [0, ...FINE_STEPS, ...TENTHS, ALL] });
    observer.unobserve(element); // another watch may have had its first measurement already
    observer.observe(element);
  }

  unobserve(element: Element) {
    const others = watches.get(element);
    others?.delete(this);
    if (!others?.size) {
      watches.delete(element);
      observer?.unobserve(element);
    }
    this.#entries.delete(element);
    // Others may take its place in the same commit, or the whole watch may end.
    queueMicrotask(() => this.update());
  }

  take(entry: IntersectionObserverEntry) {
    this.#entries.set(entry.target, entry);
    return this;
  }

  /** What goes away with its page tells nothing any more. */
  end() {
    this.#isOver = true;
  }

  update() {
    if (this.#isOver) return;
    let whole = 0;
    let seen = 0;
    for (const entry of this.#entries.values()) {
      if (!entry || isCarried(entry.target)) return; // not measured yet, or not where it belongs
      whole += area(entry.boundingClientRect);
      seen += area(entry.intersectionRect);
    }
    const fraction = whole && seen / whole;
    this.#sight.measure(fraction >= ALL ? 1 : fraction, seen / screen);
  }
}
