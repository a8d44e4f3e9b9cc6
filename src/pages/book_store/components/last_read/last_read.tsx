/*
 * Shows a bar with the book read last and takes it away again by itself. The book is loaded on
 * mounting, and the bar's first appearance starts two timers: one marks it as seen, the other
 * hides it. Every way of hiding it (the time limit, the close button, leaving after it was seen, a
 * change of reader) clears the same `book` state, without which nothing is rendered. A tap on the
 * bar or on its button opens the book through `read`.
 */
import { useEffect, useRef, useState } from "react";
import { BookCover } from "#components/book_cover/book_cover.tsx";
import { Button } from "#components/button/button.tsx";
import { Application } from "#core/application.ts";
import { Toast } from "#core/modal/toast.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useLatest } from "#core/store/latest.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useForgetWithReader } from "#core/user/reader.ts";
import { whoActs } from "#core/user/user.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { device } from "#platform/device.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { type LastBook, lastBook } from "../../services/last_book.ts";
import css from "./last_read.module.css";

/** Once it has been seen for so long, the bar goes when the reader turns away; in milliseconds. */
const SEEN = 1000;
const SHOWN = 10_000;
const SHOWN_ON_IOS = 13_000;

/**
 * An epub needs somebody logged in: a guest gets the message and stays where they are. For other
 * books the check is skipped, as `isEpub` ends the condition early.
 */
async function read(context: PageContext, { bookId, isEpub }: LastBook) {
  if (isEpub && !(await whoActs())) Toast.show("因版权方要求，本书需登录后阅读");
  else await Application.router.navigateTo(context, `/book/${bookId}/0`);
}

/** Offers to go on with the book that was read last, for a few seconds. */
export function LastRead() {
  const context = usePageContext();
  const [book, setBook] = useState<LastBook>();
  const latest = useLatest();
  // Refs, since neither the timers nor the mark should cause a render when they change.
  const timers = useRef<ReturnType<typeof setTimeout>[]>([]);
  const isSeen = useRef(false);
  const hide = () => setBook(undefined);
  useForgetWithReader(hide);

  useEffect(() => {
    void latest.load(() => lastBook.take(), setBook);
    return () => {
      // Read at unmounting, not when the effect runs: the timers are set later, once the bar is
      // visible.
      for (const timer of timers.current) clearTimeout(timer);
    };
  }, [latest]);
  const startTimers = () => {
    // The bar may come into view several times. The list stays filled after the first time, so
    // coming back doesn't start the countdown anew.
    if (timers.current.length) return;
    const limit = device.isAndroid ? SHOWN : SHOWN_ON_IOS;
    timers.current = [setTimeout(() => (isSeen.current = true), SEEN), setTimeout(hide, limit)];
  };

  // Before there is a book the visibility wrapper isn't there either, so the time spent loading
  // doesn't count towards the limit.
  if (!book) return null;
  const reportAs = (element: string) =>
    new ReportableData({ page: "bookstore", element, extend1: { bookId: book.bookId } });
  // Turning away 400 ms after the first appearance leaves the bar in place for the return; turning
  // away after 3 seconds removes it.
  return (
    <VisibilityWrapper onVisible={startTimers} onInvisible={() => isSeen.current && hide()}>
      <Reportable data={reportAs("toast")} isVisibleReporter>
        {(node) => {
          // Shares the node's reporting but names its own element, so that opening, closing and
          // merely seeing the bar are told apart.
          const open = node.copyWith(reportAs("toastenter")).onTap(() => void read(context, book));
          return (
            // biome-ignore lint/a11y: a button can't hold the buttons of the bar
            <div className={css.bar} data-last-read onClick={open}>
              <BookCover bookId={book.bookId} width={36} radius={4} />
              <div className={css.texts}>
                <p className={css.lead}>上次阅读</p>
                <p className={css.name}>{book.bookName}</p>
              </div>
              <div className={css.actions}>
                <button
                  type="button"
                  className={css.close}
                  aria-label="关闭"
                  onClick={(event) => {
                    // Without this the click would bubble up to the bar, whose own handler opens
                    // the book.
                    event.stopPropagation();
                    hide();
                    node.copyWith(reportAs("toastclose")).reportTap();
                  }}
                >
                  <SvgIcon name="resources/icons/icon_last_read_close.svg" width={ppx(8)} />
                </button>
                <Button text="继续阅读" mode="linear" size="min" skin="primary" width={ppx(72)} onTap={open} />
              </div>
            </div>
          );
        }}
      </Reportable>
    </VisibilityWrapper>
  );
}
