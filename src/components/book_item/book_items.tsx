import type { Ref } from "react";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./book_items.module.css";
import { type BookItemsProps, gridRows, layout, numbered, slots } from "./layout.tsx";
import { LeftToRightBookItem } from "./left_to_right_book_item.tsx";
import { TopToBottomBookItem } from "./top_to_bottom_book_item.tsx";

/** One book in a row. */
export const BookItemsCol1 = layout(({ items, fields }: BookItemsProps) =>
  slots(items, (book, index) => <LeftToRightBookItem book={book} index={index} fields={fields} />),
);

/** A grid of covers. */
export const BookItemsCol4 = layout(({ items, fields }: BookItemsProps) =>
  gridRows(4, items, (book, index) => (
    <TopToBottomBookItem book={fields?.rankTag ? numbered(book, index) : book} index={index} fields={fields} />
  )),
);

interface BookItemsRow1Props extends BookItemsProps {
  /** What scrolls; a book takes 86 design units of it. */
  ref?: Ref<HTMLDivElement>;
}

/** A strip that scrolls sideways. */
export const BookItemsRow1 = layout(({ items, fields = { rankTag: true }, ref }: BookItemsRow1Props) => [
  <div key="row" ref={ref} className={css.row1}>
    {slots(items, (book, index) => (
      <TopToBottomBookItem book={numbered(book, index)} index={index} fields={fields} width={72} padding={ppx(7)} />
    ))}
  </div>,
]);
