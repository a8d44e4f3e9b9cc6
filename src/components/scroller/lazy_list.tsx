import { type ReactElement, useEffect, useRef, useState } from "react";
import { Virtualizer } from "virtua";
import { useScrollHost } from "./lib/src/scroll_host.ts";

interface LazyListProps<Item> {
  items: readonly Item[];
  /** About how high a row is, in pixels; the rows themselves are measured. */
  itemSize: number;
  /** Draws a row. Its key keeps its state when rows before it come or go. */
  children: (item: Item, index: number) => ReactElement;
}

const BUFFER = 600;

/** A list of any length in the nearest scrolling frame: only the rows around the screen are in the page. */
export function LazyList<Item>({ items, itemSize, children }: LazyListProps<Item>) {
  const host = useScrollHost();
  if (!host) throw new Error("There is no Scroller above this component.");
  const { element } = host;
  const box = useRef<HTMLDivElement>(null);
  const [startMargin, setStartMargin] = useState(0);

  useEffect(() => {
    const scroller = element.current!;
    const measure = () => {
      const top = box.current!.getBoundingClientRect().top - scroller.getBoundingClientRect().top;
      setStartMargin(Math.round(top + scroller.scrollTop));
    };
    measure();
    const sizes = new ResizeObserver(measure);
    for (const part of partsAbove(box.current!, scroller)) sizes.observe(part);
    return () => sizes.disconnect();
  });

  return (
    <div ref={box}>
      <Virtualizer data={items} itemSize={itemSize} bufferSize={BUFFER} scrollRef={element} startMargin={startMargin}>
        {children}
      </Virtualizer>
    </div>
  );
}

/** What stands before the list and so decides where it begins. */
function* partsAbove(list: Element, scroller: Element) {
  for (let part: Element | null = list; part && part !== scroller; part = part.parentElement) {
    for (let above = part.previousElementSibling; above; above = above.previousElementSibling) yield above;
  }
}
