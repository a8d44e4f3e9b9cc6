import { useEffect, useState } from "react";
import type { Book } from "#components/book_item/book.ts";
import { BookFlipTransition } from "#components/book_item/book_flip_transition.tsx";
import {
  BookItemsCol1,
  BookItemsCol2,
  BookItemsCol4,
  BookItemsRow1,
  BookItemsTop1Col2,
  BookItemsTop1Col4,
} from "#components/book_item/book_items.tsx";
import { BookSlideTransition } from "#components/book_item/book_slide_transition.tsx";
import { LeftToRightBookItem } from "#components/book_item/left_to_right_book_item.tsx";
import { ReportableBooks } from "#components/book_item/reportable.tsx";
import { Sample } from "../components/sample.tsx";
import { api } from "../services/api.ts";

export default function BookLayouts() {
  const [books, setBooks] = useState<Book[]>([]);
  const [waved, setWaved] = useState<Book[]>([]);
  useEffect(
    () =>
      void api.books().then(({ data }) => {
        setBooks(data);
        setWaved(data.slice(40, 48));
      }),
    [],
  );
  const [next] = useState(() => [48]);
  const replaceBook = async () => books[next[0]!++ % books.length]!;
  return (
    <ReportableBooks>
      <Sample title="BookItemsTop1Col4" isWide>
        <BookItemsTop1Col4 items={books.slice(0, 5)} />
      </Sample>
      <Sample title="BookItemsTop1Col2" isWide>
        <BookItemsTop1Col2 items={books.slice(5, 10)} />
      </Sample>
      <Sample title="BookItemsCol2, recommend" isWide>
        <BookItemsCol2 items={books.slice(10, 14)} fields={{ recommend: true }} />
      </Sample>
      <Sample title="BookItemsCol4, rankTag" isWide>
        <BookItemsCol4 items={books.slice(14, 20)} fields={{ authorName: true, rankTag: true }} />
      </Sample>
      <Sample title="BookItemsRow1" isWide>
        <BookItemsRow1 items={books.slice(20, 30)} />
      </Sample>
      <Sample title="BookItemsRow1, tags" isWide>
        <BookItemsRow1 items={books.slice(30, 40)} fields={{ tags: true }} />
      </Sample>
      <Sample title="BookFlipTransition" isWide>
        <BookFlipTransition replaceBook={replaceBook}>
          <BookItemsCol4 items={waved} fields={{ tags: true, unlike: true }} />
        </BookFlipTransition>
      </Sample>
      <Sample title="BookSlideTransition" isWide>
        {books.slice(60, 63).map((book) => (
          <BookSlideTransition key={book.bookId} book={book}>
            <LeftToRightBookItem book={book} fields={{ authorName: true, unlike: true }} />
          </BookSlideTransition>
        ))}
      </Sample>
      <Sample title="BookItemsCol1" isWide>
        <BookItemsCol1 items={books.slice(70, 72)} />
      </Sample>
    </ReportableBooks>
  );
}
