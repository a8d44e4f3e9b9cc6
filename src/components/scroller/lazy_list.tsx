import { type ReactElement, useEffect, useMemo, useRef, useState } from "react";
import { Virtualizer } from "virtua";
import { Guard } from "#components/exception/guard.tsx";
import { useScrollHost } from "./scroll_host.ts";

interface LazyListProps<Item> {
  items: readonly Item[];
  /** About how high a row is, in pixels; the rows themselves are measured. */
  itemSize: number;
  /** Draws a row. Its key keeps its state when rows before it come or go. */
  children: (item: Item, index: number) => ReactElement;
}

/** Rows so far beyond the screen are drawn ahead, in pixels … */
const BUFFER = 600;
/** … but the first ones have the phone to themselves for so long, in milliseconds, unless a finger comes earlier. */
const HEAD_START = 1000;

/** A list of any length in the nearest scrolling frame: only the rows around the screen are in the page. */
export function LazyList<Item>({ items, itemSize, children }: LazyListProps<Item>) {
  const host = useScrollHost();
  if (!host) throw new Error("There is no Scroller above this component.");
  const { element } = host;
  const start = useRef<HTMLDivElement>(null);
  const [startMargin, setStartMargin] = useState(0);
  const [bufferSize, setBufferSize] = useState(0);
  useEffect(() => {
    const scroller = element.current!;
    const drawAhead = () => setBufferSize(BUFFER);
    const timer = setTimeout(drawAhead, HEAD_START);
    scroller.addEventListener("touchstart", drawAhead, { passive: true, once: true });
    return () => {
      clearTimeout(timer);
      scroller.removeEventListener("touchstart", drawAhead);
    };
  }, [element]);

  useEffect(() => {
    const scroller = element.current!;
    scroller.style.overflowAnchor = "none"; // not every browser keeps rows in place, so the list does it itself
    let frame = 0;
    let known: number | undefined;
    const measure = () => {
      const begin = placeIn(scroller, start.current!);
      const { scrollTop } = scroller;
      // What grows above the screen, such as a late picture, must not push the rows that the reader sees.
      if (known !== undefined && scrollTop && known - host.pinned <= scrollTop) scroller.scrollTop += begin - known;
      known = begin;
      setStartMargin(begin);
    };
    const sizes = new ResizeObserver(() => {
      if (known !== undefined) return measure();
      cancelAnimationFrame(frame);
      frame = requestAnimationFrame(measure); // the rows are being laid out just now
    });
    for (const part of partsAbove(start.current!, scroller)) sizes.observe(part);
    return () => {
      sizes.disconnect();
      cancelAnimationFrame(frame);
    };
  }, [host, element]);

  // While the list scrolls, rows that stay are not drawn again.
  const rows = useMemo(() => {
    const drawn = new Map<number, ReactElement>();
    return (item: Item, index: number) => {
      const row = drawn.get(index) ?? guarded(children(item, index));
      drawn.set(index, row);
      return row;
    };
  }, [items, children]);

  return (
    <>
      <div ref={start} />
      <Virtualizer
        data={items}
        itemSize={itemSize}
        bufferSize={bufferSize}
        scrollRef={element}
        startMargin={startMargin}
      >
        {rows}
      </Virtualizer>
    </>
  );
}

const guarded = (row: ReactElement) => <Guard key={row.key ?? undefined}>{row}</Guard>;

/** How far below the start of what scrolls a part of it stands, whatever moves it just now. */
function placeIn(scroller: Element, part: HTMLElement) {
  let place = 0;
  for (let box: Element | null = part; box instanceof HTMLElement && box !== scroller; box = box.offsetParent) {
    place += box.offsetTop;
  }
  return place;
}

/** What decides where the list begins. */
function* partsAbove(start: Element, scroller: Element) {
  yield start;
  for (let part: Element | null = start; part && part !== scroller; part = part.parentElement) {
    for (let above = part.previousElementSibling; above; above = above.previousElementSibling) yield above;
  }
}
