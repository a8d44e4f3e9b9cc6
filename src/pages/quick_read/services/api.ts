/*
 * Asks the service for first chapters and for books; only the list's request can be aborted by its
 * caller.
 */
import { get } from "#core/http/http.ts";
import { BooksModel, FirstChapterModel } from "./models.ts";

export const api = {
  getBookFirstChapter: (bookId: string) => get("/api/v1/book/getBookFirstChapter", FirstChapterModel, { bookId }),
  getBookList: (bookCount: number, signal?: AbortSignal) =>
    get("/api/v1/book/getTop40Books", BooksModel, { bookCount }, { signal }),
};
