import type { ReactNode } from "react";
import { BookCover } from "#components/book_cover/book_cover.tsx";
import css from "./book_info_widget.module.css";

interface BookInfoWidgetProps {
  bookId: string;
  name: string;
  author: string;
  /** At the end of the line. */
  children?: ReactNode;
}

/** The book that moods are about. */
export const BookInfoWidget = ({ bookId, name, author, children }: BookInfoWidgetProps) => (
  <span className={css.book}>
    <BookCover bookId={bookId} width={36} />
    <span className={css.names}>
      <span>{name}</span>
      <span className={css.author}>{author}</span>
    </span>
    {children}
  </span>
);
