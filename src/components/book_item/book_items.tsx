import { type Ref, useDeferredValue } from "react";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./book_items.module.css";
import { BuyableBookItem } from "./buyable_book_item.tsx";
import { ColorfulLeftToRightBookItem } from "./colorful_left_to_right_book_item.tsx";
import type { BookSlot } from "./controller.ts";
import { HalfLeftToRightBookItem } from "./half_left_to_right_book_item.tsx";
import { type BookItemsProps, gridRows, layout, slots } from "./layout.tsx";
import { LeftToRightBookItem } from "./left_to_right_book_item.tsx";
import { TopToBottomBookItem } from "./top_to_bottom_book_item.tsx";

/** One book below the other. */
export const BookItemsCol1 = layout(({ items, fields }: BookItemsProps) =>
  slots(items, (book, index) => <LeftToRightBookItem book={book} index={index} fields={fields} />),
);

/** Small covers with texts beside them, in two columns. */
export const BookItemsCol2 = layout(({ items, fields, isNumbered }: BookItemsProps & { isNumbered?: boolean }) =>
  gridRows(2, items, (book, index) => (
    <HalfLeftToRightBookItem book={book} index={index} fields={fields} isNumbered={isNumbered} />
  )),
);

/** Covers in four columns. */
export const BookItemsCol4 = layout(({ items, fields }: BookItemsProps) =>
  gridRows(4, items, (book, index) => <TopToBottomBookItem book={book} index={index} fields={fields} isNumbered />),
);

interface BookItemsRow1Props extends BookItemsProps {
  /** What scrolls; each book takes 86 design units of it. */
  ref?: Ref<HTMLDivElement>;
}

/** Covers in a strip that scrolls sideways. */
export const BookItemsRow1 = layout(({ items, fields = { rankTag: true }, ref }: BookItemsRow1Props) => [
  <div key="row" ref={ref} className={`${css.row1} ${fields.tags || fields.authorName ? css.withMore : ""}`}>
    <Strip
      items={items}
      buildItem={(book, index) => (
        <TopToBottomBookItem book={book} index={index} fields={fields} isNumbered width={72} padding={ppx(7)} />
      )}
    />
  </div>,
]);

/** More than the widest phone shows at once. */
const FIRST_IN_STRIP = 6;

/** Books beyond the screen's edge come a moment after the others, so that the page need not wait for them. */
function Strip({ items, buildItem }: Pick<BookSlot, "items" | "buildItem">) {
  return slots(items, buildItem, 0, useDeferredValue(items.length, FIRST_IN_STRIP));
}

const firstRow = (items: BookItemsProps["items"]) =>
  slots(items, (book, index) => <ColorfulLeftToRightBookItem book={book} index={index} />, 0, 1).map((item) => (
    <div key="first" className={css.first}>
      {item}
    </div>
  ));

/** The first book large, the others in two columns. */
export const BookItemsTop1Col2 = layout(({ items, fields }: BookItemsProps) => [
  ...firstRow(items),
  ...gridRows(2, items, (book, index) => <HalfLeftToRightBookItem book={book} index={index} fields={fields} />, 1),
]);

/** The first book large, the covers of the others in four columns. */
export const BookItemsTop1Col4 = layout(({ items }: Omit<BookItemsProps, "fields">) => [
  ...firstRow(items),
  ...gridRows(4, items, (book, index) => <TopToBottomBookItem book={book} index={index} />, 1),
]);

interface BookItemsBuyableProps extends Omit<BookItemsProps, "fields"> {
  /** Where the books are offered, as the service names it. */
  recPageName: string;
  recName: string;
}

/** Covers with prices and buttons that buy, in four columns. */
export const BookItemsBuyable = layout(({ items, ...place }: BookItemsBuyableProps) =>
  gridRows(4, items, (book, index) => <BuyableBookItem book={book} index={index} {...place} />),
);
