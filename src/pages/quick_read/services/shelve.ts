import { Application } from "#core/application.ts";
import { HiveManager } from "#core/io/hive_manager.ts";
import { Toast } from "#core/modal/toast.tsx";
import type { QuickReadBook } from "./models.ts";

const ADDED_HERE_ONLY = 10001;
const CHANNEL_BOOK = "quick_read_channel_book";

export type ShelvedBook = Pick<QuickReadBook, "bookId" | "bookName" | "intelliRecomInfoStr">;

/** Puts a book on the shelf, and says so. */
export async function shelve({ bookId, bookName, intelliRecomInfoStr }: ShelvedBook, fromAdChannel?: number) {
  const { code } = await Application.bookShelf.addBookByBookId(bookId, intelliRecomInfoStr, fromAdChannel);
  if (code < 0) return;
  Toast.show(
    code === ADDED_HERE_ONLY
      ? `《${bookName}》成功加入书架，云端书架已达1000本，加入云端书架失败，请及时维护书架`
      : "加入书架成功",
  );
}

/** Puts the first book that is advertised on the shelf, once for as long as the app is installed. */
export async function addBookIfNeeded(books: readonly QuickReadBook[]) {
  const box = await HiveManager.appBox;
  const book = books.find(({ channelCopywriting }) => channelCopywriting);
  if (!book || !box.isRead || box.get(CHANNEL_BOOK) != null) return;
  void shelve(book, 1);
  await box.put(CHANNEL_BOOK, book.bookId);
}
