/*
 * Loads books once on mount and shows them as bare covers, as rows and as columns. Rows take books
 * 0 to 2 and columns 3 to 6, so those two samples don't overlap.
 */
import { useEffect, useState } from "react";
import { BookCover } from "#components/book_cover/book_cover.tsx";
import type { Book } from "#components/book_item/book.ts";
import { LeftToRightBookItem } from "#components/book_item/left_to_right_book_item.tsx";
import { TopToBottomBookItem } from "#components/book_item/top_to_bottom_book_item.tsx";
import { Sample } from "../components/sample.tsx";
import { api } from "../services/api.ts";

export default function Books() {
  const [books, setBooks] = useState<Book[]>([]);
  useEffect(() => void api.books().then(({ data }) => setBooks(data)), []);
  // Still empty on the first render, so the covers are drawn with an undefined bookId until the
  // load is done, while the other samples show no items.
  const ids = books.map(({ bookId }) => bookId);
  return (
    <>
      <Sample title="BookCover">
        {[42, 63, 75].map((width, i) => (
          <BookCover key={width} bookId={ids[i]} width={width} />
        ))}
      </Sample>
      <Sample title="LeftToRightBookItem" isWide>
        {books.slice(0, 3).map((book) => (
          <LeftToRightBookItem key={book.bookId} book={book} />
        ))}
      </Sample>
      <Sample title="TopToBottomBookItem">
        {books.slice(3, 7).map((book) => (
          <TopToBottomBookItem key={book.bookId} book={book} />
        ))}
      </Sample>
    </>
  );
}
