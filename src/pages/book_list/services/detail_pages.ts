import type { Book } from "#components/book_item/book.ts";
import { api } from "./api.ts";
import type { BookListInfo, OtherBookList } from "./models.ts";
import { bookListStore, bookStore } from "./stores.ts";

/** A row of a list's page: a book of the list or, below them, another list of the same owner. */
export type BookListDetailItem = { type: "book"; data: Book } | { type: "bookList"; data: OtherBookList };

export interface DetailPage {
  items: BookListDetailItem[];
  isLast?: number;
  /** Comes with books only. */
  info?: BookListInfo;
}

export const idOf = ({ type, data }: BookListDetailItem) => `${type} ${type === "book" ? data.bookId : data.id}`;

/** Shows what a page says, also on the others that show the list. */
export function keepPage(bookListId: string, { items, info }: DetailPage) {
  if (info) bookListStore.learn(bookListId, info);
  bookStore.keep(
    bookListId,
    items.flatMap(({ type, data }) => (type === "book" ? [data] : [])),
  );
}

/** Loads the rows of a list page by page: first its books and then, for its visitors, the owner's other lists. */
export class DetailPages {
  /** The page that brought the last book; 0 until then. */
  #end = 0;
  #ownerId = "";

  constructor(readonly bookListId: string) {}

  async load(pageIndex: number): Promise<DetailPage> {
    if (this.#end && pageIndex > this.#end) return this.#loadOthers(pageIndex);
    const { hasAllBooks, ...page } = await this.loadBooks(pageIndex);
    if (hasAllBooks) this.#end = pageIndex;
    else if (pageIndex >= this.#end) this.#end = 0; // an earlier page may come once more, even after the last
    this.#ownerId = page.info.ownerId ?? "";
    return page;
  }

  async loadBooks(pageIndex: number, signal?: AbortSignal) {
    const { info, list } = (await api.getBookListDetail(this.bookListId, pageIndex, signal)).data;
    return {
      items: list.items.map((data) => ({ type: "book" as const, data })),
      isLast: info.isOwner === 1 ? list.isLast : 0,
      hasAllBooks: list.isLast === 1,
      info,
    };
  }

  async #loadOthers(pageIndex: number) {
    const { data } = await api.getOtherBookList(this.bookListId, this.#ownerId, pageIndex - this.#end);
    return { items: data.items.map((data) => ({ type: "bookList" as const, data })), isLast: data.isLast };
  }
}

/**
 * The rows after the first books have come anew, maybe all there are. Those that the reader had loaded below stay, so that
 * they find their place again.
 */
export function renewStart(
  old: readonly BookListDetailItem[],
  { items, hasAllBooks }: { items: readonly BookListDetailItem[]; hasAllBooks: boolean },
) {
  const fresh = new Set(items.map(idOf));
  const lastKnown = old.findLastIndex((item) => fresh.has(idOf(item)));
  const below = lastKnown < 0 ? [] : old.slice(lastKnown + 1);
  return [...items, ...below.filter(({ type }) => type !== "book" || !hasAllBooks)];
}
