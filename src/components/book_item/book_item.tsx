import type { CSSProperties, ReactNode } from "react";
import { useReportable } from "#packages/reportable/reportable.tsx";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import type { Book } from "./book.ts";
import type { BookFields } from "./book_fields.ts";
import { BookController, DefaultBookController, useBookController } from "./controller.tsx";
import { bookData, reportingController, useBookReports } from "./reportable.tsx";

interface BookItemProps {
  book: Book;
  /** The place in its list, from 0, for reports. */
  index?: number;
  className?: string;
  style?: CSSProperties;
  children: ReactNode;
}

/** What every view of a book stands on. Its whole area takes the tap, and below `ReportableBooks` it reports. */
export function BookItem({ book, index, children, ...area }: BookItemProps) {
  const context = usePageContext();
  const given = useBookController();
  const node = useReportable();
  const more = useBookReports();
  const tapArea = (controller?: BookController) => (
    // biome-ignore lint/a11y: a button can't hold the buttons of an item
    <div {...area} onClick={controller?.onTap && (() => controller.onTap!(context, book))}>
      {children}
    </div>
  );
  if (!more) return tapArea(given);

  const data = () => bookData(book, index).merge(more);
  const controller = reportingController(given ?? BookController.book, node, data, more);
  return (
    <DefaultBookController controller={controller}>
      <VisibilityWrapper onVisible={() => node?.child(data()).reportVisible()}>{tapArea(controller)}</VisibilityWrapper>
    </DefaultBookController>
  );
}

/** What the cover in an item shows of its book. */
export const coverOf = (book: Book, { rankTag }: BookFields) => ({
  bookId: book.bookId,
  isVipFree: book.isVipFree,
  rankNum: rankTag ? book.displayRank : 0,
  rankName: book.rankName,
});
