/*
 * Shows two ways in which a book leaves a list after being waved off: replaced in place by the
 * next book, or slid away. Both samples draw on one loaded list, which may still be empty on the
 * first render.
 */
import { useRef, useState } from "react";
import type { Book } from "#components/book_item/book.ts";
import { BookFlipTransition } from "#components/book_item/book_flip_transition.tsx";
import { BookItemsCol4 } from "#components/book_item/book_items.tsx";
import { BookSlideTransition } from "#components/book_item/book_slide_transition.tsx";
import { LeftToRightBookItem } from "#components/book_item/left_to_right_book_item.tsx";
import { Sample } from "../components/sample.tsx";
import { useBooks } from "../services/use_books.ts";

function Replaced({ books }: { books: Book[] }) {
  // The initializer runs on the first render alone, so later changes of the books prop leave the
  // first eight in place.
  const [items] = useState(() => books.slice(0, 8));
  // Starts just past the books on show and lives in a ref, so advancing it causes no render. With
  // 20 books the replacements are 8, 9 and so on to 19, then 0 again through the modulo.
  const next = useRef(items.length);
  return (
    <BookFlipTransition replaceBook={async () => books[next.current++ % books.length]!}>
      <BookItemsCol4 items={items} fields={{ tags: true, unlike: true }} />
    </BookFlipTransition>
  );
}

/** What becomes of books that the reader waves off. */
export default function Transitions() {
  // Replaced is mounted once books exist, because it captures its items on mount and divides by
  // the list length.
  const books = useBooks();
  return (
    <>
      <Sample title="BookFlipTransition" isWide>
        {books.length > 0 && <Replaced books={books} />}
      </Sample>
      <Sample title="BookSlideTransition" isWide>
        {books.slice(-3).map((book) => (
          <BookSlideTransition key={book.bookId} book={book}>
            <LeftToRightBookItem book={book} fields={{ authorName: true, unlike: true }} />
          </BookSlideTransition>
        ))}
      </Sample>
    </>
  );
}
