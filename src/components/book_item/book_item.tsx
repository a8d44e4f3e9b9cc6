import type { CSSProperties, ReactNode } from "react";
import { TapArea, TapName } from "#components/link/tap_area.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import type { Book } from "./book.ts";
import type { BookFields } from "./book_fields.ts";
import { useBookController } from "./controller.tsx";
import { ReportedBook, useBookReports } from "./reportable.tsx";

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
export function BookItem({ index, ...item }: BookItemProps) {
  const more = useBookReports();
  if (!more) return <BookArea {...item} />;
  return (
    <ReportedBook book={item.book} index={index} more={more}>
      <BookArea {...item} />
    </ReportedBook>
  );
}

function BookArea({ book, ...area }: Omit<BookItemProps, "index">) {
  const context = usePageContext();
  const { onTap } = useBookController();
  return <TapArea {...area} onTap={onTap && (() => onTap(context, book))} />;
}

/** The name in a book's item, by which the book is opened without touch. */
export const BookName = (props: { className?: string; children: ReactNode }) =>
  useBookController().onTap ? <TapName {...props} /> : <span {...props} />;

/** What the cover in an item shows of its book. */
export const coverOf = (book: Book, { rankTag }: BookFields, listIndex?: number) => ({
  bookId: book.bookId,
  isVipFree: book.isVipFree,
  rankNum: rankTag ? book.placeIn(listIndex) : 0,
  rankName: book.rankName,
});
