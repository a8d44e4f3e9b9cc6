import { Fragment, type ReactNode, useDeferredValue } from "react";
import { Grid } from "#components/grid/grid.tsx";
import type { Book } from "./book.ts";
import type { BookFields } from "./book_fields.ts";
import { type BookSlot, useBooksController } from "./controller.ts";
import css from "./layout.module.css";
import { TopToBottomBookItem } from "./top_to_bottom_book_item.tsx";

export interface BookItemsProps {
  /** Stays the caller's own list: a book that the reader waves off can be replaced in it. */
  items: Book[];
  /** Absent: what the layout shows by itself. */
  fields?: BookFields;
}

/** As many as fill any phone. */
const SCREEN_ROWS = 8;

type BuildItem = BookSlot["buildItem"];

function Slot(slot: BookSlot) {
  const { itemWrapper } = useBooksController();
  const { items, index, buildItem } = slot;
  if (itemWrapper) return itemWrapper(slot);
  return <Fragment key={items[index]!.bookId}>{buildItem(items[index]!, index)}</Fragment>;
}

/** The items from one place to another. */
export const slots = (items: Book[], buildItem: BuildItem, from = 0, to = items.length) =>
  items.slice(from, to).map((_, i) => <Slot key={from + i} items={items} index={from + i} buildItem={buildItem} />);

/** The items from one place on in rows of two, or of four covers. */
export function gridRows(columns: 2 | 4, items: Book[], buildItem: BuildItem, from = 0) {
  const rows: ReactNode[] = [];
  for (let at = from; at < items.length; at += columns) {
    const edges = [at === from && css.first, at + columns >= items.length && css.last];
    rows.push(
      <Grid
        key={at}
        columns={columns}
        itemWidth={columns === 4 ? TopToBottomBookItem.itemWidth : undefined}
        className={[css[`col${columns}`], ...edges].filter(Boolean).join(" ")}
      >
        {slots(items, buildItem, at, at + columns)}
      </Grid>,
    );
  }
  return rows;
}

/** Shows as many rows as a screen holds at once, and those below as soon as there is time. */
function Rows({ children }: { children: ReactNode[] }) {
  const count = useDeferredValue(children.length, Math.min(children.length, SCREEN_ROWS));
  return <div>{children.slice(0, count)}</div>;
}

/** Makes a layout of its rows, which can also stand one by one in a long list: `BookItemsCol4.buildRows({ items })`. */
export const layout = <Props extends object>(buildRows: (props: Props) => ReactNode[]) =>
  Object.assign((props: Props) => <Rows>{buildRows(props)}</Rows>, { buildRows });
