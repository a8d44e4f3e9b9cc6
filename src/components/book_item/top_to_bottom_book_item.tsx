import type { ReactNode } from "react";
import { BookCover } from "#components/book_cover/book_cover.tsx";
import { ppx, rpx, type Size } from "#packages/kt_ui/units.ts";
import type { Book } from "./book.ts";
import type { BookFields } from "./book_fields.ts";
import { BookItem, BookName, coverOf } from "./book_item.tsx";
import texts from "./texts.module.css";
import { Tags } from "./texts.tsx";
import css from "./top_to_bottom_book_item.module.css";
import { Unlike } from "./unlike.tsx";

interface TopToBottomBookItemProps {
  book: Book;
  index?: number;
  fields?: BookFields;
  /** A book without a place in a rank shows its place in the list. */
  isNumbered?: boolean;
  /** Of the cover, in sizes of the drawing. Absent: so that four fill a row. */
  width?: number;
  /** Around the item, in place of its own. */
  padding?: Size;
  /** What stands under the cover, in place of name, author and tags. */
  children?: ReactNode;
}

const FIELDS: BookFields = { authorName: true };

/** The covers of a row of four grow with the screen, also where texts hardly do. */
const QUARTER = { width: 75, unit: rpx };

/** A book in a grid or a strip: the cover above, the texts below. */
export function TopToBottomBookItem(props: TopToBottomBookItemProps) {
  const { book, index, fields = FIELDS, isNumbered, padding, children } = props;
  const { width, unit } = props.width ? { width: props.width, unit: ppx } : QUARTER;
  const style = props.width || padding ? { width: unit(width), padding } : undefined;
  return (
    <BookItem book={book} index={index} className={`${css.item} ${props.width ? "" : css.quarter}`} style={style}>
      <BookCover
        {...coverOf(book, fields, isNumbered ? index : undefined)}
        width={width}
        unit={unit}
        shadow={8}
        tag={fields.label ? book.displayLabel : ""}
      />
      {children ?? (
        <>
          <BookName className={`${texts.text14} ${texts.upTo2}`}>{book.bookName}</BookName>
          {fields.authorName && <p className={texts.text12}>{book.authorName}</p>}
          {fields.tags && (
            <div className={css.tags}>
              <Tags tags={book.tags.slice(0, 3)} gap={4} />
              {fields.unlike && <Unlike book={book} />}
            </div>
          )}
        </>
      )}
    </BookItem>
  );
}

/** One of four in a row, with the space around it. */
TopToBottomBookItem.itemWidth = `calc(${rpx(QUARTER.width)} + ${ppx(12)})`;
