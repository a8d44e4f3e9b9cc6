import { type CSSProperties, type ReactNode, useRef } from "react";
import { asTapName, TapArea } from "#components/link/tap_area.tsx";
import { useVisibility } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import type { Book } from "./book.ts";
import type { BookFields } from "./book_fields.ts";
import { DefaultBookController, useBookController } from "./controller.ts";
import { useBookReports } from "./reportable.tsx";

interface BookItemProps {
  book: Book;
  /** The place in its list, from 0, for reports. */
  index?: number;
  className?: string;
  style?: CSSProperties;
  /** Holds a `BookName`. */
  children: ReactNode;
}

/** What every view of a book stands on: its whole area takes the tap. Below `ReportableBooks` it reports. */
export function BookItem({ book, index, ...area }: BookItemProps) {
  const context = usePageContext();
  const reports = useBookReports(book, index);
  const given = useBookController();
  const { onTap } = reports?.controller ?? given;
  const view = useRef<HTMLDivElement>(null);
  useVisibility(view, reports);
  const item = <TapArea {...area} ref={view} onTap={onTap && (() => onTap(context, book))} />;
  return reports ? <DefaultBookController value={reports.controller}>{item}</DefaultBookController> : item;
}

/** The name in a book's item, by which the book is opened without touch. */
export const BookName = (props: { className?: string; children: ReactNode }) => (
  <span {...(useBookController().onTap && asTapName)} {...props} />
);

/** What the cover in an item shows of its book. */
export const coverOf = (book: Book, { rankTag }: BookFields, listIndex?: number) => ({
  bookId: book.bookId,
  isVipFree: book.isVipFree,
  rankNum: rankTag ? book.placeIn(listIndex) : 0,
  rankName: book.rankName,
});
