import { BookCover } from "#components/book_cover/book_cover.tsx";
import type { Book } from "./book.ts";
import type { BookFields } from "./book_fields.ts";
import { BookItem, BookName, coverOf } from "./book_item.tsx";
import css from "./half_left_to_right_book_item.module.css";
import texts from "./texts.module.css";
import { Tags } from "./texts.tsx";

interface HalfLeftToRightBookItemProps {
  book: Book;
  index?: number;
  fields?: BookFields;
  /** A book without a place in a rank shows its place in the list. */
  isNumbered?: boolean;
}

const FIELDS: BookFields = { authorName: true, tags: true };

/** A book in a grid of two columns: a small cover, the texts beside it. */
export function HalfLeftToRightBookItem(props: HalfLeftToRightBookItemProps) {
  const { book, index, fields = FIELDS, isNumbered } = props;
  const isNameShort = fields.recommend || (fields.tags && fields.authorName);
  return (
    <BookItem book={book} index={index} className={css.item}>
      <BookCover {...coverOf(book, fields, isNumbered ? index : undefined)} rankName="" width={42} shadow={4} />
      <div className={`${texts.beside} ${css.texts}`}>
        <BookName className={`${texts.text14} ${isNameShort ? "" : texts.upTo2}`}>{book.bookName}</BookName>
        {fields.tags && <Tags tags={book.tags.slice(0, 3)} gap={6} />}
        {fields.authorName && <p className={texts.text12}>{book.authorName}</p>}
        {fields.recommend && <p className={`${texts.text12} ${texts.upTo2}`}>{book.displayRecommend}</p>}
      </div>
    </BookItem>
  );
}
