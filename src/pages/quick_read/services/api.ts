import { APP_API } from "#core/http/addresses.ts";
import { dioManager } from "#core/http/dio_manager.ts";
import { service } from "#core/http/service.ts";
import { BooksModel, FirstChapterModel } from "./models.ts";

const { get } = service(dioManager.client, APP_API);

export const api = {
  getBookFirstChapter: (bookId: string) => get("/api/v1/book/getBookFirstChapter", FirstChapterModel, { bookId }),
  getBookList: (bookCount: number, signal?: AbortSignal) =>
    get("/api/v1/book/getTop40Books", BooksModel, { bookCount }, { signal }),
};
