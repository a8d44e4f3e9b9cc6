/*
 * Loads the half-price books of the finished section once and shows them as buyable items and as
 * discount items. The buyable list takes the decoded books as they are, while the discount items
 * take copies with a price text filled in. Everything sits inside one ReportableBooks.
 */
import { useEffect, useState } from "react";
import { Book } from "#components/book_item/book.ts";
import { BookItemsBuyable } from "#components/book_item/book_items.tsx";
import { DiscountBookItem } from "#components/book_item/discount_book_item.tsx";
import { ReportableBooks } from "#components/book_item/reportable.tsx";
import { api } from "#pages/book_store/services/api.ts";
import { Sample } from "../components/sample.tsx";
import css from "./purchases.module.css";

export default function Purchases() {
  const [books, setBooks] = useState<Book[]>([]);
  useEffect(() => {
    // The optional chain passes undefined to the decoder when the response has no half-price
    // section, instead of throwing here.
    void api.getFinished("1", "1").then(({ data }) => setBooks(Book.multipleDecode(data.halfPriceBooksInfo?.items)));
  }, []);
  // Assigning onto a new Book keeps the class prototype, which an object spread would lose, and
  // leaves the books in state unchanged. A normalPrice of 12 becomes the bookPrice "12".
  const gifts = books.map((book) => Object.assign(new Book(), book, { bookPrice: String(book.normalPrice) }));
  return (
    <ReportableBooks>
      <Sample title="BookItemsBuyable" isWide>
        <BookItemsBuyable items={books} recPageName="loveFinished" recName="halfPriceBooksInfo" />
      </Sample>
      <Sample title="DiscountBookItem: 60, 72">
        {([60, 72] as const).map((width) =>
          gifts.slice(0, 2).map((book) => <DiscountBookItem key={book.bookId} book={book} width={width} />),
        )}
      </Sample>
      <Sample title="withoutTheme">
        <div className={css.pale}>
          {gifts.slice(2, 5).map((book) => (
            <DiscountBookItem key={book.bookId} book={book} withoutTheme />
          ))}
        </div>
      </Sample>
    </ReportableBooks>
  );
}
