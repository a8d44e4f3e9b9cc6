import type { Book } from "#components/book_item/book.ts";
import { readEach } from "#core/model/decode.ts";
import { isMap } from "#core/model/field.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { QuickReadBook } from "./models.ts";

/** What the page shows of a book before it is opened. */
const toJson = ({ bookId, bookName, authorId, authorName, tags, rankNum, rankName, ...more }: Book) => ({
  bookId,
  bookName,
  authorId,
  authorName,
  tags,
  rankNum,
  rankName,
  intelliRecomInfoStr: more.intelliRecomInfoStr,
  channelCopywriting: more.channelCopywriting,
});

export const toQuickReadBook = (book: Book) => QuickReadBook.fromJson(toJson(book));

/** Opens a book among others. */
export const quickReadUrl = (book: Book, books: readonly Book[]) =>
  `/recommend/quick/read?bookId=${book.bookId}&books=${encodeURIComponent(JSON.stringify(books.map(toJson)))}`;

/** The books that an address names. What can't be read counts as none: the service has others. */
export function readBooks(text: string) {
  if (!text) return [];
  try {
    const books: unknown = JSON.parse(text);
    return Array.isArray(books) ? readEach(books.filter(isMap), (book) => QuickReadBook.decode(book)) : [];
  } catch (error) {
    ZqLogger.error(`The books of an address are no JSON: ${error}`);
    return [];
  }
}
