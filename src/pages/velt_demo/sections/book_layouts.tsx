import { useEffect, useState } from "react";
import type { Book } from "#components/book_item/book.ts";
import { BookItemsCol1, BookItemsCol4, BookItemsRow1 } from "#components/book_item/book_items.tsx";
import { Sample } from "../components/sample.tsx";
import { api } from "../services/api.ts";

export default function BookLayouts() {
  const [books, setBooks] = useState<Book[]>([]);
  useEffect(() => void api.books().then(({ data }) => setBooks(data)), []);
  return (
    <>
      <Sample title="BookItemsCol1" isWide>
        <BookItemsCol1 items={books.slice(0, 2)} />
      </Sample>
      <Sample title="BookItemsCol4" isWide>
        <BookItemsCol4 items={books.slice(2, 8)} />
      </Sample>
      <Sample title="BookItemsRow1" isWide>
        <BookItemsRow1 items={books.slice(8, 18)} />
      </Sample>
    </>
  );
}
