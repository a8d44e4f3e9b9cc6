import { memo, type ReactElement, useEffect, useLayoutEffect, useMemo, useReducer, useRef, useState } from "react";
import { Guard } from "#components/exception/guard.tsx";
import { pixelsNow } from "#packages/kt_ui/pixels.ts";
import { useScroller } from "./controller.ts";
import { RowFollower } from "./follow_rows.ts";
import { keepPlace } from "./keep_place.ts";
import css from "./lazy_list.module.css";
import { RowWindow } from "./row_window.ts";
import { useScrollHost } from "./scroll_host.ts";

interface LazyListProps<Item> {
  items: readonly Item[];
  /** About how high a row is in the drawing; the rows themselves are measured. */
  itemSize: number;
  /** The same for each row, where they differ much: the first screen then draws hardly more than it shows. */
  sizeOf?: (item: Item) => number;
  /** So many of the first rows are drawn while nothing moves, and stay: for few rows that are costly to draw. */
  staying?: number;
  /** Draws a row. Its key keeps its state when rows before it come or go. */
  children: (item: Item, index: number) => ReactElement;
}

/** A virtual list of any length, in the nearest scrolling frame: only the rows around the screen are in the page. */
export function LazyList<Item>({ items, itemSize, sizeOf, staying = 0, children }: LazyListProps<Item>) {
  const host = useScrollHost();
  if (!host) throw new Error("There is no Scroller above this component.");
  const list = useRef<HTMLDivElement>(null);
  const [, redraw] = useReducer((times: number) => times + 1, 0);
  const [follower] = useState(() => {
    const usual = pixelsNow(itemSize);
    const heights = sizeOf && items.map((item) => (sizeOf(item) / itemSize) * usual);
    const screen = host.element.current?.clientHeight || innerHeight; // the frame often stands there before its rows
    return new RowFollower(host, new RowWindow(usual, staying, screen, heights), redraw);
  });

  useLayoutEffect(() => {
    follower.count = items.length;
  });
  useEffect(() => follower.start(list.current!), [follower]);
  useEffect(() => keepPlace(host, list.current!), [host]);
  useEffect(() => follower.follow(list.current!)); // whatever has changed

  const controller = useScroller();
  const putBack = useMemo(() => (controller?.keepsPlace ? follower.note() : undefined), [items]);
  useLayoutEffect(() => putBack?.(), [putBack]);

  // While the list scrolls, rows that stay are not drawn again.
  const draw = useMemo(() => {
    const drawn = new Map<number, ReactElement>();
    const owners = new Map<string | null, number>();
    return (index: number) => {
      const row = drawn.get(index) ?? drawRow(() => children(items[index]!, index));
      drawn.set(index, row);
      // The service sends a row twice when the list has grown meanwhile. React would lose track of the second.
      const owner = owners.get(row.key) ?? index;
      owners.set(row.key, owner);
      return (
        <Row key={owner === index ? row.key : `${row.key} ${index}`} index={index} follower={follower}>
          {row}
        </Row>
      );
    };
  }, [items, children, follower]);

  const { rows } = follower;
  const stayed = Math.min(rows.stayed, items.length);
  const end = Math.max(stayed, Math.min(rows.end, items.length));
  const start = Math.min(Math.max(stayed, rows.start), end);
  return (
    <div ref={list}>
      {range(0, stayed).map(draw)}
      <div style={{ height: rows.height(stayed, start) }} />
      {range(start, end).map(draw)}
      <div style={{ height: rows.height(end, items.length) }} />
    </div>
  );
}

/** A row that fails before it is a component's turn fails inside its own guard all the same. */
function drawRow(draw: () => ReactElement) {
  try {
    return draw();
  } catch (error) {
    return <Failed error={error} />;
  }
}

function Failed({ error }: { error: unknown }): never {
  throw error;
}

const range = (from: number, to: number) => Array.from({ length: to - from }, (_, i) => from + i);

interface RowProps {
  index: number;
  follower: RowFollower;
  children: ReactElement;
}

const Row = memo(function Row({ index, follower, children }: RowProps) {
  const element = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => follower.add(index, element.current!), [follower, index]);
  return (
    <div ref={element} className={css.row}>
      <Guard>{children}</Guard>
    </div>
  );
});
