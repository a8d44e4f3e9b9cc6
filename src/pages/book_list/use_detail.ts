import { useState } from "react";
import { useScrollerList } from "#components/scroller/scroller.tsx";
import { orTell } from "#core/http/on_error.ts";
import { useLatest } from "#core/store/latest.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { type DetailPage, DetailPages, idOf, keepPage, renewStart } from "./services/detail_pages.ts";
import type { BookListInfo } from "./services/models.ts";
import { bookListStore } from "./services/stores.ts";

/** The rows of a list's page, and what is known of the list: for an `observer`. */
export function useDetail(bookListId: string) {
  const [pages] = useState(() => new DetailPages(bookListId));
  const { frame, items, setItems, removeItems, first } = useScrollerList<DetailPage>(
    ({ pageIndex, signal }) => orTell(pages.load(pageIndex), signal),
    { isTimed: true, idOf, onPage: (page) => keepPage(bookListId, page) },
  );
  const latest = useLatest();
  const { controller } = frame;

  /** Brings the list up to date without moving what the reader looks at. */
  async function renew() {
    if (!items.length) return void controller.refresh();
    const load = (signal: AbortSignal) => pages.loadBooks(1, signal);
    try {
      await latest.load(load, (start) => {
        const { isOwner, bookCount: count = 0 } = start.info;
        const hasGrown = count > (bookListStore.getItem(bookListId)?.bookCount ?? count);
        keepPage(bookListId, start);
        setItems((old) => renewStart(old, start));
        // Owners who had been at the end have put a book there. By its number, as rows may lack some that can't be read.
        if (hasGrown && isOwner === 1 && frame.noMore && !start.hasAllBooks)
          void controller.requestRefresh({ needMove: false });
      });
    } catch (error) {
      ZqLogger.error(`A book list stays as it was: ${error}`);
    }
  }

  return {
    frame,
    items,
    /** With what pages have found out or changed since the list was loaded. */
    info: first && ({ ...first.info, ...bookListStore.getItem(bookListId) } as BookListInfo),
    /** For the `VisibilityWrapper` of the page: what the reader has done elsewhere shows when they come back. */
    sight: { onRevisible: () => void renew() },
    removeBook(bookId: string) {
      removeItems(({ type, data }) => type === "book" && data.bookId === bookId);
      bookListStore.count(bookListId, "bookCount", -1);
      bookListStore.change(bookListId, { isFull: 0 });
      void renew(); // the books below have moved up a page
    },
  };
}
