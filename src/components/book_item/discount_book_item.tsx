import type { Book } from "./book.ts";
import { BookName } from "./book_item.tsx";
import css from "./discount_book_item.module.css";
import { TopToBottomBookItem } from "./top_to_bottom_book_item.tsx";

interface DiscountBookItemProps {
  book: Book;
  width?: 60 | 72;
  /** In greys that stay the same in every theme. */
  withoutTheme?: boolean;
}

/** A book that a member need not pay for: its price is struck through. */
export const DiscountBookItem = ({ book, width = 60, withoutTheme = false }: DiscountBookItemProps) => (
  <TopToBottomBookItem book={book} width={width}>
    <div className={[css.texts, width === 72 && css.wide, withoutTheme && css.fixed].filter(Boolean).join(" ")}>
      <BookName className={css.name}>{book.bookName}</BookName>
      {book.bookPrice && <s>{book.bookPrice}元</s>}
    </div>
  </TopToBottomBookItem>
);
