import { useEffect } from "react";
import { Application } from "#core/application.ts";
import { Toast } from "#core/modal/toast.tsx";
import { booksOnShelf } from "#core/store/known_books.ts";
import { hasLeft, presentReader, useReader } from "#core/user/reader.ts";
import type { Book } from "./book.ts";

/** The shelf has taken the book, but can't keep it for the reader elsewhere. */
const HERE_ONLY = 10001;

export type ShelvedBook = Pick<Book, "bookId" | "bookName" | "intelliRecomInfoStr">;

/** Puts a book on the shelf, where it shows at once, and says so. `fromAdChannel` 1: it was advertised in the quick read. */
export async function shelve({ bookId = "", bookName, intelliRecomInfoStr }: ShelvedBook, fromAdChannel?: number) {
  const reader = presentReader();
  let code = -1;
  const add = async () => {
    ({ code } = await Application.bookShelf.addBookByBookId(bookId, intelliRecomInfoStr, fromAdChannel));
    return code >= 0;
  };
  await booksOnShelf.add(bookId, add());
  if (code < 0 || hasLeft(reader)) return;
  Toast.show(
    code === HERE_ONLY
      ? `《${bookName}》成功加入书架，云端书架已达1000本，加入云端书架失败，请及时维护书架`
      : "加入书架成功",
  );
}

/** For a page that offers to put books on the shelf: `booksOnShelf.isWhole` tells when it is known which are there. */
export function useShelf() {
  const reader = useReader();
  useEffect(() => void Application.bookShelf.read(), [reader]);
}
