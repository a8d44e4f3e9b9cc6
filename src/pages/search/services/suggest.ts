import type { BookItemModel } from "#pages/bookshelf/services/models/book_item.ts";
import { api } from "./api.ts";
import { AssociationItem } from "./models.ts";
import { findOnShelf } from "./shelf_books.ts";

/** Kinds of suggestions that the page treats apart. */
export const AssociationType = { onShelf: -1, book: 1, search: 8 } as const;

const MOST_SEARCHES = 3;

const ownBook = ({ bookId, bookName = "" }: BookItemModel) =>
  Object.assign(new AssociationItem(), { id: bookId, name: bookName, desc: "", type: AssociationType.onShelf });

/** A few suggested searches, the reader's own books, and what else the service has found; only books for one who picks one. */
export function mergeSuggestions(shelf: BookItemModel[], found: AssociationItem[], onlyBook: boolean) {
  const own = new Set(shelf.map(({ bookId }) => bookId));
  const isSearch = ({ type }: AssociationItem) => type === AssociationType.search;
  const others = found.filter((item) => {
    if (item.type === AssociationType.book) return !own.has(item.id);
    return !onlyBook && !isSearch(item);
  });
  const searches = onlyBook ? [] : found.filter(isSearch).slice(0, MOST_SEARCHES);
  return [...searches, ...shelf.map(ownBook), ...others];
}

/** What a reader may mean who has typed this. */
export async function suggest(keyword: string, onlyBook: boolean, signal: AbortSignal) {
  const [{ data }, shelf] = await Promise.all([api.getSearchAssociation(keyword, signal), findOnShelf(keyword)]);
  return mergeSuggestions(shelf, data.items, onlyBook);
}
