import { type ReactNode, useReducer, useRef } from "react";
import type { Book } from "./book.ts";
import { DefaultBookController, useBookController } from "./controller.ts";

interface BookSlideTransitionProps {
  book: Book;
  /** Told at once, before the item goes. */
  removeBook?: (book: Book) => void;
  /** The book's item. */
  children: ReactNode;
}

/** Lets a book's item shrink away when the reader waves it off. It stays away. */
export function BookSlideTransition({ book, removeBook, children }: BookSlideTransitionProps) {
  const controller = useBookController();
  const box = useRef<HTMLDivElement>(null);
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  async function onUnlike() {
    removeBook?.(book);
    const { style, offsetHeight } = box.current!;
    style.overflow = "hidden";
    // The row stays closed until React has taken it away, or it would show once more.
    await box.current!.animate({ height: [`${offsetHeight}px`, "0px"] }, { duration: 300, fill: "forwards" }).finished;
    book.isRemoved = true;
    redraw();
  }

  if (book.isRemoved) return null;
  return (
    <div ref={box}>
      <DefaultBookController value={{ ...controller, onUnlike }}>{children}</DefaultBookController>
    </div>
  );
}
