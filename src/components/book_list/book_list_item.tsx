import type { ReactNode } from "react";
import { BookCover } from "#components/book_cover/book_cover.tsx";
import texts from "#components/book_item/texts.module.css";
import { Facts } from "#components/book_item/texts.tsx";
import type { BookList } from "./book_list.ts";
import css from "./book_list_item.module.css";

/** Which parts of a book list its item shows, besides the name, the covers and how many have collected it. */
export interface BookListFields {
  recommendation?: boolean;
  ownerName?: boolean;
  updateTime?: boolean;
  /** Counts what the list holds; else what readers make of it. */
  countRow?: boolean;
  /** Only with `countRow`. */
  bookCount?: boolean;
  /** Only without `countRow`. */
  redBean?: boolean;
  commentCount?: boolean;
  /** Takes away the line below the item. */
  isLast?: boolean;
}

export const BookListFields = {
  /** A list in its collector's own collection. */
  collect: { ownerName: true, redBean: true, updateTime: true, isLast: true },
  /** A list among those of others. */
  desc: { recommendation: true, ownerName: true, countRow: true, bookCount: true },
} satisfies Record<string, BookListFields>;

const COVER_WIDTHS = [63, 54, 42];

interface BookListItemProps {
  bookList: BookList;
  fields: BookListFields;
  /** Stands behind the covers. */
  trailing?: ReactNode;
}

/** A book list with the covers of its first books. */
export const BookListItem = ({ bookList, fields, trailing }: BookListItemProps) => (
  <div className={`${css.item} ${fields.isLast ? "" : css.divided}`}>
    <div className={css.texts}>
      <h3 className={texts.text16}>{bookList.bookListName}</h3>
      {fields.recommendation && (
        <p className={`${texts.text12} ${texts.upTo2} ${css.recommendation}`}>{bookList.recommendation}</p>
      )}
      <Counts bookList={bookList} fields={fields} />
      {fields.updateTime && <p className={texts.text12}>{bookList.updateTime}</p>}
    </div>
    <div className={css.covers}>
      {COVER_WIDTHS.map((width, i) => {
        const bookId = bookList.coverBookIdList?.[i];
        return bookId && <BookCover key={width} bookId={bookId} width={width} />;
      })}
    </div>
    {trailing}
  </div>
);

/** What is not known is not counted. */
const counted = (count: string | number | undefined, unit: string) => (count === undefined ? "" : count + unit);

const Counts = ({ bookList, fields }: Omit<BookListItemProps, "trailing">) => (
  <Facts>
    {[
      fields.ownerName && bookList.ownerName,
      fields.countRow && fields.bookCount && counted(bookList.bookCount, "本"),
      counted(bookList.collectCount, "人收藏"),
      !fields.countRow && fields.redBean && counted(bookList.redBeanStr, "红豆"),
      !fields.countRow && fields.commentCount && counted(bookList.commentCountStr, "评论"),
    ]}
  </Facts>
);
