/*
 * Lists the books of the reader's shelf and hands the tapped one to the caller. Scroller starts
 * the load, which puts the shelf into state only once its books are known; the list is then
 * derived from the shelf on each render. Each shelf entry is turned into a Book, which serves both
 * for drawing the row and as the value given to `onTap`.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { BookCover } from "#components/book_cover/book_cover.tsx";
import type { Book } from "#components/book_item/book.ts";
import texts from "#components/book_item/texts.module.css";
import { LazyList, Scroller, ScrollerEmpty } from "#components/scroller/scroller.tsx";
import { useMonitorPage } from "#core/http/monitor/monitor_page.tsx";
import type { BookItemModel } from "#pages/bookshelf/services/models/book_item.ts";
import { readShelf, toBook } from "../services/shelf_books.ts";
import css from "./bookshelf.module.css";

interface BookshelfProps {
  onTap: (book: Book) => void;
}

/** The reader's own books, for one to be picked. */
export const Bookshelf = observer(function Bookshelf({ onTap }: BookshelfProps) {
  // May be absent, hence the optional call when the load has succeeded.
  const timing = useMonitorPage();
  const [shelf, setShelf] = useState<Awaited<ReturnType<typeof readShelf>>>();
  async function load() {
    const shelf = await readShelf();
    // A shelf that doesn't know its books yet is made to learn them, then checked again. If it
    // still doesn't, the load rejects, so that an unknown shelf is not taken for an empty one.
    if (!shelf.isKnown) await shelf.learnBooks();
    if (!shelf.isKnown) throw new Error("Only the service knows which books there are.");
    setShelf(shelf);
    timing?.report(true);
  }
  // Empty until the load is through, so `isEmpty` is true in the meantime as well.
  const books = shelf?.getShelfAllShowBook() ?? [];
  return (
    <Scroller
      onLoad={load}
      enablePullDown={false}
      enablePullUp={false}
      isEmpty={!books.length}
      empty={ScrollerEmpty.normal("书架空空的哦~")}
      lead={<h2 className={css.heading}>或从书架添加</h2>}
    >
      <div className={css.books}>
        <LazyList items={books} itemSize={96}>
          {(item) => <BookItem key={item.bookId} item={item} onTap={onTap} />}
        </LazyList>
      </div>
    </Scroller>
  );
});

function BookItem({ item, onTap }: BookshelfProps & { item: BookItemModel }) {
  const book = toBook(item);
  // Two lines of small text under the title. Joining turns a missing part into an empty string, so
  // the word "undefined" can't appear.
  const lines = [
    [book.lastUpdateTimeStr, book.lastChapterName],
    [book.authorName, book.readProcess],
  ];
  return (
    <button type="button" className={css.book} onClick={() => onTap(book)}>
      <BookCover bookId={book.bookId} width={60} isTop={book.isTop} tag={book.tag} />
      <span className={css.texts}>
        <span className={texts.text16}>{book.bookName}</span>
        {lines.map((line, i) => (
          <span key={i} className={texts.text12}>
            {line.join(" ")}
          </span>
        ))}
      </span>
    </button>
  );
}
