import { useRef, useState } from "react";
import { useScrollerList } from "#components/scroller/scroller.tsx";
import { useLatest } from "#core/store/latest.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { type DetailPage, DetailPages, idOf, renewStart } from "./services/detail_pages.ts";
import type { BookListInfo } from "./services/models.ts";

/** The rows of a list's page, and what is known of the list. */
export function useDetail(bookListId: string) {
  const [pages] = useState(() => new DetailPages(bookListId));
  const { frame, items, setItems, first } = useScrollerList<DetailPage>(({ pageIndex }) => pages.load(pageIndex), {
    isTimed: true,
    idOf,
  });
  const latest = useLatest();
  const [newer, setNewer] = useState<{ than?: DetailPage; info: BookListInfo }>();
  const wasLeft = useRef(false);
  const { controller } = frame;

  /** Brings the list up to date without moving what the reader looks at. */
  async function renew() {
    if (!items.length) return void controller.refresh();
    const load = (signal: AbortSignal) => pages.loadBooks(1, signal);
    try {
      await latest.load(load, (start) => {
        setNewer({ than: first, info: start.info });
        setItems((old) => renewStart(old, start));
      });
    } catch (error) {
      ZqLogger.error(`A book list stays as it was: ${error}`);
    }
  }

  return {
    frame,
    items,
    info: newer && newer.than === first ? newer.info : first?.info,
    /** For the `VisibilityWrapper` of the page: what the reader has done elsewhere shows when they come back. */
    sight: {
      onInvisible() {
        wasLeft.current = true;
      },
      onVisible() {
        if (wasLeft.current) void renew();
        wasLeft.current = false;
      },
    },
    removeBook(bookId: string) {
      setItems((old) => old.filter(({ type, data }) => type !== "book" || data.bookId !== bookId));
      void renew(); // the list has room again, and the books below have moved up a page
    },
  };
}
