import { shelve } from "#components/book_item/shelve.ts";
import { HiveManager } from "#core/storage/hive_manager.ts";
import type { QuickReadBook } from "./models.ts";

const CHANNEL_BOOK = "quick_read_channel_book";

/** Puts the first book that is advertised on the shelf, once for as long as the app is installed. */
export async function addBookIfNeeded(books: readonly QuickReadBook[]) {
  const box = await HiveManager.appBox;
  const book = books.find(({ channelCopywriting }) => channelCopywriting);
  if (!book || !box.isRead || box.get(CHANNEL_BOOK) != null) return;
  void shelve(book, 1);
  await box.put(CHANNEL_BOOK, book.bookId);
}
