import type { Book } from "#components/book_item/book.ts";
import { DefaultBookController } from "#components/book_item/controller.ts";
import { BooksCol4RecModule } from "#components/store_modules/books_col4_rec_module.tsx";
import { MoreLeftToRightBookItemModule } from "#components/store_modules/more_left_to_right_book_item_module.tsx";
import { Application } from "#core/application.ts";
import { Toast } from "#core/modal/toast.tsx";
import { quickReadUrl } from "#pages/quick_read/services/address.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import type { FeedRow } from "../services/feed_rows.ts";
import { recommendFeed } from "../services/recommend_feed.ts";
import { CommendListHeader } from "./commend_list_header.tsx";
import { CommendRefreshCell } from "./commend_refresh_cell.tsx";
import css from "./feed_row.module.css";
import { PreferenceCard } from "./preference_card.tsx";

const HEADER_FIELDS = { tags: true, rankTag: true, label: true, unlike: true };
const BOOK_FIELDS = {
  bookStatus: true,
  wordsCount: true,
  outlineTags: true,
  rankTag: true,
  unlike: true,
  reason: true,
};
const GRID_FIELDS = { tags: true, rankTag: true, reason: true };

const BOOK = 145;
/** About how high the rows are that are more than a book, in the drawing. */
const SIZES: Partial<Record<FeedRow["kind"], number>> = { header: 390, fourBooks: 200 };

export const sizeOf = ({ kind }: FeedRow) => SIZES[kind] ?? BOOK;

const removeBook = (book: Book) => void recommendFeed.removeFlowItem(book);

async function replaceBook(book: Book) {
  try {
    return (await recommendFeed.removeHeaderItem(book)) ?? book;
  } catch (error) {
    Toast.show("出错了，请稍后重试");
    throw error;
  }
}

/** Draws a row of the feed. `refresh` brings something new, from where the reader is. */
export function drawRow(row: FeedRow, index: number, refresh: (from: "middle" | "bottom") => void) {
  switch (row.kind) {
    case "header":
      return <HeaderRow key="header" title={row.title} items={row.items} />;
    case "book":
      return (
        <MoreLeftToRightBookItemModule
          key={row.book.bookId}
          blockId="commend"
          book={row.book}
          index={index}
          fields={BOOK_FIELDS}
          removeBook={removeBook}
        />
      );
    case "fourBooks":
      return <BooksCol4RecModule key={`four ${row.items[0]!.bookId}`} items={row.items} fields={GRID_FIELDS} />;
    case "preference":
      return <PreferenceCard key="preference" onSubmitted={() => refresh("middle")} />;
    case "record":
      return <CommendRefreshCell key="record" type="record" onTap={() => refresh("middle")} />;
    case "end":
      return <CommendRefreshCell key="end" type="end" onTap={() => refresh("bottom")} />;
  }
}

/** The books that are recommended most; a tapped one opens with its first chapter, beside the others. */
function HeaderRow({ title, items }: { title: string; items: Book[] }) {
  const onTap = (context: PageContext, book: Book) =>
    void Application.router.navigateTo(context, quickReadUrl(book, items));
  return (
    <div className={css.header}>
      <CommendListHeader title={title} />
      <DefaultBookController value={{ onTap }}>
        <BooksCol4RecModule items={items} fields={HEADER_FIELDS} replaceBook={replaceBook} />
      </DefaultBookController>
    </div>
  );
}
