import { useEffect, useState } from "react";
import type { Book } from "#components/book_item/book.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { api } from "./api.ts";

/** A hundred books of the service; none until they have come. */
export function useBooks() {
  const [books, setBooks] = useState<Book[]>([]);
  useEffect(() => void api.books().then(({ data }) => setBooks(data), defaultOnError), []);
  return books;
}
