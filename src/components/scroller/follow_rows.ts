import { flushSync } from "react-dom";
import type { RowWindow } from "./row_window.ts";
import { isLaidOut, type ScrollHost } from "./scroll_host.ts";

/** The first rows have the phone to themselves for so long, in milliseconds, unless a finger comes earlier. */
const HEAD_START = 1000;
/** While the list moves, only rows so near are drawn, in pixels; while it rests, there is time for those farther away. */
const NEAR = 200;
const FAR = 1200;
/** A list that has not moved for so long rests. */
const STILLNESS = 40;

/** Lets the rows of a list follow the screen, and keeps those in sight in their place when others above them grow. */
export class RowFollower {
  /** How many rows there are. */
  count = 0;
  readonly #numbers = new Map<Element, number>();
  readonly #sizes = new ResizeObserver((entries) => this.#measure(entries));
  #reach = 0;
  #frame = 0;

  constructor(
    readonly host: ScrollHost,
    readonly rows: RowWindow,
    readonly redraw: () => void,
  ) {}

  /** Watches a row that has come into the page, until the given function is called. */
  add(row: number, element: Element) {
    this.#numbers.set(element, row);
    this.#sizes.observe(element);
    return () => {
      this.#numbers.delete(element);
      this.#sizes.unobserve(element);
    };
  }

  /** For a reader who is past the start of the list: notes where the first row in sight stands, and gives what puts it back. */
  note() {
    const scroller = this.host.element.current;
    if (!scroller?.clientHeight) return;
    const edge = scroller.getBoundingClientRect().top + this.host.pinned;
    const rows = Array.from(this.#numbers.keys(), (element) => ({ element, place: element.getBoundingClientRect() }));
    if (rows.every(({ place }) => place.top >= edge)) return;
    const [first] = rows.filter(({ place }) => place.bottom > edge).sort((a, b) => a.place.top - b.place.top);
    return () => {
      for (const [element, row] of this.#numbers) this.rows.measure(row, element.getBoundingClientRect().height);
      if (first?.element.isConnected) scroller.scrollTop += first.element.getBoundingClientRect().top - first.place.top;
    };
  }

  /** Follows the scrolling until the given function is called. */
  start(list: Element) {
    const scroller = this.host.element.current!;
    const listeners = new AbortController();
    const options = { passive: true, signal: listeners.signal };
    const draw = (reach: number) => {
      this.#reach = reach;
      this.follow(list);
    };
    let rest = setTimeout(draw, HEAD_START, FAR);
    const move = () => {
      clearTimeout(rest);
      rest = setTimeout(draw, STILLNESS, FAR);
      draw(NEAR);
    };
    scroller.addEventListener("touchstart", move, { ...options, once: true });
    scroller.addEventListener("scroll", move, options);
    return () => {
      clearTimeout(rest);
      cancelAnimationFrame(this.#frame);
      this.#frame = 0;
      listeners.abort();
    };
  }

  /** Draws what the screen has come near to, in the next frame. */
  follow(list: Element) {
    if (this.rows.stayed >= this.count) return; // all rows are there
    this.#frame ||= requestAnimationFrame(() => {
      this.#frame = 0;
      this.#draw(list);
    });
  }

  #draw(list: Element) {
    const scroller = this.host.element.current;
    if (!scroller?.clientHeight || !isLaidOut(list)) return; // the list is out of the page, or about to go
    const top = scroller.getBoundingClientRect().top - list.getBoundingClientRect().top;
    const change = this.rows.follow(top + this.host.pinned, top + scroller.clientHeight, this.count, this.#reach);
    if (change === "late") flushSync(this.redraw);
    else if (change === "changed" || (this.#reach === FAR && this.rows.stay(this.count))) this.redraw();
  }

  #measure(entries: ResizeObserverEntry[]) {
    const scroller = this.host.element.current;
    if (!scroller?.clientHeight || !isLaidOut(entries[0]!.target)) return;
    const edge = scroller.getBoundingClientRect().top + this.host.pinned;
    let growth = 0;
    for (const { target, borderBoxSize } of entries) {
      const change = this.rows.measure(this.#numbers.get(target)!, borderBoxSize[0]!.blockSize);
      if (change && target.getBoundingClientRect().bottom - change - growth <= edge) growth += change;
    }
    if (growth) scroller.scrollTop += growth;
    // Lower rows than expected leave room on the first screen, which must not be seen.
    if (!this.#reach) this.#draw(entries[0]!.target.parentElement!);
  }
}
