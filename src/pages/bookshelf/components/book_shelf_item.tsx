/*
 * Draws a book of the shelf in one of two layouts and handles no touch itself; the control at its
 * end comes in from outside. Name, cover and mark are built once and placed in either layout. The
 * words and looks of mark and status come from `markOf` and `statusOf`, which this code only turns
 * into elements.
 */
import type { ReactNode } from "react";
import { BookCover } from "#components/book_cover/book_cover.tsx";
import { TapName } from "#components/link/tap_area.tsx";
import { ShrinkableRow, ShrinkableRowShrinkChild } from "#components/shrinkable_row/shrinkable_row.tsx";
import { CornerTag } from "#components/tag/corner_tag.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import type { BookItemModel } from "../services/models/book_item.ts";
import css from "./book_shelf_item.module.css";
import { markOf, statusOf } from "./book_texts.ts";

interface BookShelfItemProps {
  book: BookItemModel;
  /**
   * Used only to choose the mark on the cover.
   */
  lastReadBookId: string;
  /** A large cover with texts below it, in place of a row. */
  isWallMode: boolean;
  /** A control at the end of the row, or on the cover. */
  trailing: ReactNode;
}

/** How a book of the shelf looks. */
export function BookShelfItem({ book, lastReadBookId, isWallMode, trailing }: BookShelfItemProps) {
  const name = <TapName className={css.name}>{book.bookName}</TapName>;
  const cover = (
    <>
      <BookCover bookId={book.bookId} width={isWallMode ? 104 : 60} shadow={8} />
      <Mark mark={markOf(book, lastReadBookId)} />
    </>
  );
  // The wall has room for name and status only: author and latest chapter appear in the row alone.
  if (isWallMode) {
    return (
      <div className={css.wall}>
        <div className={css.cover}>
          {cover}
          <div className={css.corner}>{trailing}</div>
        </div>
        {name}
        <Status book={book} />
      </div>
    );
  }
  // In a row, a book that is off sale shows its author in place of `Details`, so neither chapter
  // news nor a status appears for it.
  return (
    <div className={css.row}>
      <div className={css.cover}>{cover}</div>
      <div className={css.texts}>
        {name}
        {book.isOffline === 1 ? <span className={css.secondary}>{book.author}</span> : <Details book={book} />}
      </div>
      {trailing}
    </div>
  );
}

const PinnedMark = () => (
  <span className={css.pinned} role="img" aria-label="已置顶">
    <SvgIcon name="resources/icons/icon_tag_top.svg" width={ppx(14)} height={ppx(16)} color="var(--primary1)" />
    <span className={css.arrow}>
      <SvgIcon name="resources/icons/icon_tag_top_arrow.svg" width={ppx(8)} />
    </span>
  </span>
);

/**
 * `markOf` gives either the word "pinned", which gets an icon of its own, or the text to print on
 * a corner tag.
 */
function Mark({ mark }: { mark: ReturnType<typeof markOf> }) {
  if (mark === "pinned") return <PinnedMark />;
  // An empty mark is returned as it is, and React draws nothing for it. An undefined colour leaves
  // the choice to `CornerTag`; only the off-sale text gets a special one.
  return mark && <CornerTag text={mark} color={mark === "已下架" ? "var(--color3)" : undefined} />;
}

function Details({ book }: { book: BookItemModel }) {
  const { bookStatus, latestChapterTimeStr, latestChapterName, author } = book;
  // A finished book has no news, so its chapter and time are ignored. Otherwise time and chapter
  // are joined by a space, and the filter drops a missing one: with a name but no time, the name
  // stands alone without a space before it.
  const news = bookStatus === "完结" ? ["已完结"] : [latestChapterTimeStr, latestChapterName];
  return (
    <>
      <span className={css.secondary}>{news.filter(Boolean).join(" ")}</span>
      <ShrinkableRow>
        {author && (
          <ShrinkableRowShrinkChild>
            <span className={`${css.secondary} ${css.author}`}>{author}</span>
          </ShrinkableRowShrinkChild>
        )}
        <Status book={book} />
      </ShrinkableRow>
    </>
  );
}

function Status({ book }: { book: BookItemModel }) {
  // `look` is the name of a class in the CSS module, so each look that `statusOf` can give needs a
  // class there.
  const { text, look } = statusOf(book);
  return <span className={`${css.secondary} ${css[look]}`}>{text}</span>;
}
