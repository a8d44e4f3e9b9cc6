import type { Book } from "./book.ts";
import type { BookFields } from "./book_fields.ts";
import { BookItem, BookName } from "./book_item.tsx";
import css from "./simple_rank_book_item.module.css";
import texts from "./texts.module.css";

interface SimpleRankBookItemProps {
  book: Book;
  index?: number;
  fields?: BookFields;
}

/** A book's place in a rank, and its name. */
export function SimpleRankBookItem({ book, index, fields = {} }: SimpleRankBookItemProps) {
  const place = book.placeIn(index);
  const isColorful = fields.colorfulRankBg && place >= 1 && place <= 3;
  return (
    <BookItem book={book} index={index} className={css.item}>
      <span className={place > 9 ? `${css.badge} ${css.long}` : css.badge}>
        {isColorful ? (
          <span style={{ background: `linear-gradient(to bottom left, var(--rankLinear${place}))` }}>{place}</span>
        ) : (
          place
        )}
      </span>
      <BookName className={`${texts.text14} ${css.name}`}>{book.bookName}</BookName>
    </BookItem>
  );
}
