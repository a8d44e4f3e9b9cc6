import type { BookItemModel } from "#pages/bookshelf/services/models/book_item.ts";
import { api } from "./api.ts";
import { AssociationItem } from "./models.ts";
import { findOnShelf } from "./shelf_books.ts";

/** Kinds of suggestions that the page treats apart. */
export const AssociationType = { onShelf: -1, book: 1, search: 8 } as const;

const MOST_SEARCHES = 3;

const ownBook = ({ bookId, bookName = "" }: BookItemModel) =>
  Object.assign(new AssociationItem(), { id: bookId, name: bookName, desc: "", type: AssociationType.onShelf });

/** The reader's own books, which are ready before the service has answered. */
const ownBooks = async (keyword: string) => (await findOnShelf(keyword)).map(ownBook);

/** A few suggested searches, the reader's own books, and what else the service has found; only books for one who picks one. */
function mergeSuggestions(own: AssociationItem[], found: AssociationItem[], onlyBook: boolean) {
  const ownIds = new Set(own.map(({ id }) => id));
  const isSearch = ({ type }: AssociationItem) => type === AssociationType.search;
  const others = found.filter((item) => {
    if (item.type === AssociationType.book) return !ownIds.has(item.id);
    return !onlyBook && !isSearch(item);
  });
  const searches = onlyBook ? [] : found.filter(isSearch).slice(0, MOST_SEARCHES);
  return [...searches, ...own, ...others];
}

/** What a reader may mean who has typed this. */
export async function suggest(keyword: string, onlyBook: boolean, signal: AbortSignal) {
  const [{ data }, own] = await Promise.all([api.getSearchAssociation(keyword, signal), ownBooks(keyword)]);
  return mergeSuggestions(own, data.items, onlyBook);
}
