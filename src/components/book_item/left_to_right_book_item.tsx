import type { ReactNode } from "react";
import { BookCover } from "#components/book_cover/book_cover.tsx";
import type { Book } from "./book.ts";
import type { BookFields } from "./book_fields.ts";
import { BookItem } from "./book_item.tsx";
import css from "./left_to_right_book_item.module.css";
import texts from "./texts.module.css";

interface LeftToRightBookItemProps {
  book: Book;
  index?: number;
  fields?: BookFields;
  showDivider?: boolean;
  /** In place of the plain names. */
  bookName?: ReactNode;
  authorName?: ReactNode;
}

const FIELDS: BookFields = { authorName: true, bookStatus: true, wordsCount: true, tags: true };
const OFF_SALE = 1;

/** A book in a list: the cover at the left, the texts beside it. */
export function LeftToRightBookItem(props: LeftToRightBookItemProps) {
  const { book, index, fields = FIELDS, showDivider = true } = props;
  const { bookName = book.bookName, authorName = book.authorName } = props;
  return (
    <BookItem book={book} index={index} className={`${css.item} ${showDivider ? css.divided : ""}`}>
      <BookCover
        bookId={book.bookId}
        width={63}
        shadow={8}
        tag={fields.label ? book.bookIconText : ""}
        isVipFree={book.isVipFree}
        rankNum={fields.rankTag ? book.displayRank : 0}
        rankName={book.rankName}
      />
      <div className={css.texts}>
        <p className={texts.text16}>{bookName}</p>
        <p className={`${texts.text12} ${texts.upTo2} ${css.description}`}>
          {book.status === OFF_SALE ? "该书已下架" : book.displayDescription}
        </p>
        <p className={`${texts.text12} ${css.info}`}>
          {fields.authorName && <span className={css.author}>{authorName}</span>}
          {fields.bookStatus && <span>{book.bookStatusStr}</span>}
          {fields.wordsCount && <span>{book.wordsCountStr}字</span>}
        </p>
      </div>
    </BookItem>
  );
}
