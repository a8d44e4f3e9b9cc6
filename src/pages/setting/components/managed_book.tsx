import { BookCover } from "#components/book_cover/book_cover.tsx";
import type { Book } from "#components/book_item/book.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./managed_book.module.css";

/** A book with its newest chapter, and the way to what can be done with it. */
export const ManagedBook = ({ book, onMore }: { book: Book; onMore: () => void }) => (
  <div className={css.book}>
    <BookCover bookId={book.bookId} width={63} radius={8} />
    <div className={css.texts}>
      <p className={css.name}>{book.bookName}</p>
      <p>
        {book.lastUpdateTimeStr}
        {"   "}
        {book.lastChapterName}
      </p>
      <p>{book.authorName}</p>
    </div>
    <button type="button" className={css.more} aria-label={`${book.bookName}：更多`} onClick={onMore}>
      <SvgIcon name="resources/icons/more.svg" width={ppx(18)} height={ppx(4)} color="var(--color5)" />
    </button>
  </div>
);
