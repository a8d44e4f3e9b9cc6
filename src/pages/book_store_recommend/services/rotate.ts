import type { Book } from "#components/book_item/book.ts";

/** The service wants it to be seen first. */
export const isPinned = (book: Book) => !!book.channelCopywriting;

/** Each book once, without those that can't be opened. */
export function deduplicate(books: readonly Book[]) {
  const known = new Set<string>();
  return books.filter(({ bookId }) => bookId && !known.has(bookId) && known.add(bookId));
}

/** Lets the books that have been shown go to the end. A pinned one leads; there is only one of them. */
export function rotate(books: readonly Book[], shown: number) {
  const all = deduplicate(books);
  const leading = all.filter(isPinned).slice(0, 1);
  const others = all.filter((book) => !isPinned(book));
  const taken = Math.max(0, shown - leading.length);
  return [...leading, ...others.slice(taken), ...others.slice(0, taken)];
}
