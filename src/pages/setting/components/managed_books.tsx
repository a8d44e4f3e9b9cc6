/*
 * Draws a page of books, each with a button that offers to take it off the list. The caller brings
 * the texts, the loading and the cancelling; the outer component sets up the page and its
 * reporting, the inner one keeps the list. After a successful cancel the book is removed from the
 * items at hand, without another load.
 */
import { useRef } from "react";
import type { Book } from "#components/book_item/book.ts";
import { Page } from "#components/page/page.tsx";
import { EmptyWidget } from "#components/scroller/empty.tsx";
import { LazyList, Scroller, ScrollerEmpty, useScrollerList } from "#components/scroller/scroller.tsx";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useOfReader } from "#core/user/reader.ts";
import { isLogin } from "#core/user/user.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { type PageContext, usePageContext } from "#toolkit/page_context.ts";
import { ManagedBook } from "./managed_book.tsx";
import css from "./managed_books.module.css";

interface ManagedBooksProps {
  title: string;
  /** What happens with these books. */
  note: string;
  empty: string;
  /** The page's name in reports. */
  page: string;
  load: (signal: AbortSignal) => Promise<readonly Book[]>;
  /** How a book leaves the list. */
  cancelText: string;
  cancel: (bookId: string) => Promise<unknown>;
}

/** Books for which the app does something by itself, until the reader says no. */
export const ManagedBooks = ({ title, note, page, ...list }: ManagedBooksProps) => (
  <Page title={title}>
    <Reportable data={new ReportableData({ page, pageType: "P" })} isVisibleReporter>
      <div className={css.page}>
        <p className={css.note}>{note}</p>
        <Books {...list} />
      </div>
    </Reportable>
  </Page>
);

function Books({ empty, load, cancelText, cancel }: Omit<ManagedBooksProps, "title" | "note" | "page">) {
  const context = usePageContext();
  const isSomebody = useOfReader(() => isLogin({ needLogin: false }));
  /** Who opens the page is asked to log in at once; who sees it after a log-out has a button for that. */
  const mayAsk = useRef(true);
  const loadAll = async ({ signal }: { signal: AbortSignal }) => {
    // Read and cleared before the first await, so that a later load, such as one after a log-out,
    // finds false and does not ask for a log-in again. It is a ref because this change must not
    // cause a redraw.
    const needLogin = mayAsk.current;
    mayAsk.current = false;
    // Without a log-in load is not called and the list is empty. What load brings counts as the
    // whole list, so there is no next page to ask for.
    return { items: (await isLogin({ needLogin })) ? await load(signal) : [], isLast: true };
  };
  const { frame, items, removeItems } = useScrollerList(loadAll, { idOf: ({ bookId }) => bookId, isOwn: true });

  const remove = async (bookId: string) => {
    try {
      // This has to come before the removal: when it fails, the return leaves the book in its
      // place, and the reader can try again.
      await cancel(bookId);
    } catch {
      return Toast.show(`${cancelText}失败，请稍后再试`);
    }
    removeItems((book) => book.bookId === bookId);
    Toast.show(`${cancelText}成功`);
  };
  const offer = ({ bookId = "" }: Book) => {
    const onTap = (sheet: PageContext) => {
      sheet.close();
      // Needs no catch of its own for a refused cancel, as remove turns that into a toast.
      void remove(bookId);
    };
    void Modal.actionSheet(context, [{ text: cancelText, color: "var(--primary1)", onTap }]);
  };
  // Compared with false, since undefined means that the log-in state is not known yet; until then
  // the caller's own text stands for an empty list.
  return (
    <Scroller {...frame} empty={isSomebody === false ? <EmptyWidget /> : ScrollerEmpty.normal(empty)}>
      <LazyList items={items} itemSize={116}>
        {(book) => <ManagedBook key={book.bookId} book={book} onMore={() => offer(book)} />}
      </LazyList>
    </Scroller>
  );
}
