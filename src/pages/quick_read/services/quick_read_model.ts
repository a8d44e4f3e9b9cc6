import { action, makeObservable, observable, observableRef } from "mobx";
import { createContext, use } from "react";
import type { Book } from "#components/book_item/book.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { Latest } from "#core/store/latest.ts";
import type { Color } from "#core/theme/string_color.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { toQuickReadBook } from "./address.ts";
import { addBookIfNeeded } from "./advertised.ts";
import { api } from "./api.ts";
import type { QuickReadBook } from "./models.ts";
import { Pager } from "./pager.ts";

/** A page: a book, the offer of more books, or the hot lists. */
export type QuickReadItem = QuickReadBook | "more" | "hot";

export const bookOf = (item: QuickReadItem | undefined) => (typeof item === "object" ? item : undefined);

export const keyOf = (item: QuickReadItem) => (typeof item === "object" ? item.bookId : item);

const LIST_NAME = "墨柚必读金榜";
const FULL = 12;

/** Each book once, the opened one first, and what comes after them. */
export function arrange(books: readonly QuickReadBook[], opened = ""): QuickReadItem[] {
  const first = books.filter(({ bookId }) => bookId === opened);
  const byId = new Map<string, QuickReadBook>();
  for (const book of [...first, ...books]) if (book.bookId && !byId.has(book.bookId)) byId.set(book.bookId, book);
  return [...byId.values(), "more", "hot"];
}

/** What the views of one quick-read page share. */
export class QuickReadModel {
  items: readonly QuickReadItem[] = [];
  pager = new Pager(0);
  hasFailed = false;
  /** The title, and where its books come from, for reports. */
  listName = LIST_NAME;
  /** A pale colour of the cover that is shown. */
  color?: Color;
  /** How often all books have been changed for others: the page then begins anew, also for reports. */
  changes = 0;
  /** The books of the hot lists that have been loaded, by the list's name. */
  readonly rankBooks = new Map<string, readonly Book[]>();
  readonly #latest = new Latest();

  constructor() {
    makeObservable(this, {
      items: observableRef,
      pager: observableRef,
      hasFailed: observable,
      listName: observable,
      color: observable,
      changes: observable,
      setFailed: action,
      setColor: action,
      setBooks: action,
      openRank: action,
    });
  }

  setFailed(hasFailed: boolean) {
    this.hasFailed = hasFailed;
    if (hasFailed) this.listName = LIST_NAME;
  }

  setColor(color: Color) {
    this.color = color;
  }

  /** Begins anew with these books, filled up by the service. */
  async load(given: readonly QuickReadBook[] = [], opened?: string) {
    this.setFailed(false);
    const { pager } = this;
    const from = pager.index;
    const missing = Math.max(0, FULL - given.length);
    if (!missing) return this.setBooks(arrange(given, opened));
    try {
      await this.#latest.load(
        (signal) => api.getBookList(missing, signal),
        ({ data }) => {
          if (this.pager !== pager || pager.index !== from) return; // the reader has turned to something else meanwhile
          const books = data?.newWelfareListInfo?.items ?? [];
          void addBookIfNeeded(books);
          this.setBooks(arrange([...given, ...books], opened));
        },
      );
    } catch (error) {
      ZqLogger.error(`No books for the quick read: ${error}`);
      if (this.items.length)
        defaultOnError(error); // the books that the reader has leafed through stay
      else this.setFailed(true);
    }
  }

  setBooks(items: readonly QuickReadItem[]) {
    if (this.items.length) this.changes++;
    this.#show(items);
  }

  #show(items: readonly QuickReadItem[], listName = LIST_NAME, from = 0) {
    this.items = items;
    this.listName = listName;
    this.pager = new Pager(items.length, from);
  }

  /** Shows the books of a hot list, from the list on, which stays the last page. */
  openRank(name: string, books: readonly Book[], index: number) {
    const items = arrange(books.map(toQuickReadBook));
    const opened = items.findIndex((item) => bookOf(item)?.bookId === books[index]?.bookId);
    if (opened < 0) return;
    this.#show(items, name ? `${LIST_NAME}-${name}` : LIST_NAME, items.length - 1);
    this.pager.slideTo(opened);
  }

  end() {
    this.#latest.cancel();
    this.pager.hold();
  }
}

export const CurrentQuickRead = createContext<QuickReadModel | null>(null);

/** The page around this component. */
export const useQuickRead = () => use(CurrentQuickRead)!;
