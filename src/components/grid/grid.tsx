import { Children, type ReactNode } from "react";
import type { Size } from "#packages/kt_ui/units.ts";
import css from "./grid.module.css";

interface GridProps {
  /** Items in a row. */
  columns: number;
  /** Absent: the items share the row's width equally; given: they are spread over the row. */
  itemWidth?: Size;
  /** Gaps between items and between rows. */
  columnGap?: Size;
  rowGap?: Size;
  /** A view between two items of a row, such as a line. */
  separator?: ReactNode;
  className?: string;
  children: ReactNode;
}

/** Rows of items, each row as high as its tallest; a short last row keeps the widths. */
export function Grid({
  columns,
  itemWidth = "minmax(0, 1fr)",
  columnGap,
  rowGap,
  separator,
  className = "",
  children,
}: GridProps) {
  const items = Children.toArray(children);
  const missing = separator ? (columns - (items.length % columns)) % columns : 0; // the grid's lines go on to the row's end
  const cells = !separator
    ? items
    : [...items, ...Array.from({ length: missing }, (_, i) => <div key={`missing${i}`} />)].flatMap((item, i) =>
        i % columns ? [<div key={`separator${i}`}>{separator}</div>, item] : [item],
      );
  const gridTemplateColumns = separator
    ? Array(columns).fill(itemWidth).join(" auto ")
    : `repeat(${columns}, ${itemWidth})`;
  return (
    <div className={`${css.grid} ${className}`} style={{ gridTemplateColumns, columnGap, rowGap }}>
      {cells}
    </div>
  );
}
