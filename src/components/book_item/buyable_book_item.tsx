import type { Book } from "./book.ts";
import { BookName } from "./book_item.tsx";
import { BuyButton } from "./buy_button.tsx";
import css from "./buyable_book_item.module.css";
import texts from "./texts.module.css";
import { TopToBottomBookItem } from "./top_to_bottom_book_item.tsx";

interface BuyableBookItemProps {
  book: Book;
  index?: number;
  /** Where the book is offered, as the service names it. */
  recPageName: string;
  recName: string;
}

/** Whole amounts keep one decimal. */
const yuan = (price: number) => `${Number.isInteger(price) ? price.toFixed(1) : price}元`;

/** A book at a lower price, with a button that buys it. */
export const BuyableBookItem = ({ book, index, ...place }: BuyableBookItemProps) => (
  <TopToBottomBookItem book={book} index={index}>
    <BookName className={texts.text14}>{book.bookName}</BookName>
    <p className={css.prices}>
      {yuan(book.disPrice)}
      <s>{yuan(book.normalPrice)}</s>
    </p>
    <div className={css.buy}>
      <BuyButton book={book} {...place} />
    </div>
  </TopToBottomBookItem>
);
