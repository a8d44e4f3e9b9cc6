import { type AnimationEvent, type ReactNode, useState } from "react";
import type { Book } from "./book.ts";
import css from "./book_flip_transition.module.css";
import { type BookSlot, DefaultBookController, DefaultBooksController, useBookController } from "./controller.ts";

interface BookFlipTransitionProps {
  /** Finds the book to show in place of one that the reader has waved off. */
  replaceBook: (book: Book) => Promise<Book>;
  /** A layout of books. */
  children: ReactNode;
}

/** Turns a book of a layout over when the reader waves it off: another is on its back, and in the layout's list. */
export const BookFlipTransition = ({ replaceBook, children }: BookFlipTransitionProps) => (
  <DefaultBooksController value={{ itemWrapper: (slot) => <Flip {...slot} replaceBook={replaceBook} /> }}>
    {children}
  </DefaultBooksController>
);

function Flip({ items, index, buildItem, replaceBook }: BookSlot & Pick<BookFlipTransitionProps, "replaceBook">) {
  const controller = useBookController();
  const [turn, setTurn] = useState<{ from: Book; to: Book }>();
  const book = items[index]!;
  const isTurning = turn?.to === book;

  async function onUnlike() {
    const to = await replaceBook(book);
    if (items[index] !== book || to.bookId === book.bookId) return;
    items[index] = to;
    setTurn({ from: book, to });
  }
  const endTurn = ({ target, currentTarget }: AnimationEvent) => target === currentTarget && setTurn(undefined);

  return (
    <DefaultBookController value={{ ...controller, onUnlike }}>
      <div className={css.flip}>
        {isTurning && (
          <div key={turn.from.bookId} className={css.front}>
            {buildItem(turn.from, index)}
          </div>
        )}
        <div key={book.bookId} className={isTurning ? css.back : undefined} onAnimationEnd={endTurn}>
          {buildItem(book, index)}
        </div>
      </div>
    </DefaultBookController>
  );
}
