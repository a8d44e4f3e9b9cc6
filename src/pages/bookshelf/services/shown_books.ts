import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import type { BookItemModel } from "./models/book_item.ts";
import { SettingKey, SettingManager } from "./setting_manager.ts";
import { shelf } from "./shelf.ts";
import { sortBooks } from "./shelf_order.ts";

const FIRST_BOOKS = 30;

/** What the shelf shows, in the reader's order, or those of it that are wanted. Observers follow it. */
export function getShelfAllShowBook(isWanted: (book: BookItemModel) => boolean = () => true) {
  const books = [...shelf.books.values()].filter((book) => !book.isDeleted && isWanted(book));
  try {
    sortBooks(books, Number(SettingManager.getSettingSetSync(SettingKey.sortType)), shelf.lastReadBookId);
  } catch (error) {
    ZqLogger.debug(`the shelf has no order: ${error}`); // an id that is no number leaves them as they are
  }
  return books;
}

/** The first 30 books, joined by commas. */
export const getBookShelfTopIds = () =>
  getShelfAllShowBook()
    .slice(0, FIRST_BOOKS)
    .map(({ bookId }) => bookId)
    .join();
