import { observer } from "mobx-react-lite";
import { Button } from "#components/button/button.tsx";
import { booksOnShelf } from "#core/store/known_books.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import type { Book } from "./book.ts";
import { useBookController } from "./controller.ts";

/** The codes with which a book is on the shelf. */
const ADDED = [0, 10001];

/** Puts a book on the shelf, and opens it once it is there. */
export const ShelfButton = observer(function ShelfButton({ book }: { book: Book }) {
  const context = usePageContext();
  const controller = useBookController();
  const { bookId, isInBookshelf } = book;

  function add() {
    const answer = controller.onAddBookshelf?.(context, book);
    const isAdded = async () => {
      const result = await answer;
      return !result || ADDED.includes(result.code);
    };
    if (bookId) void booksOnShelf.add(bookId, isAdded());
  }

  const tap = () => (isInBookshelf ? controller.onRead?.(context, book) : add());
  return (
    <Button
      size="sm"
      skin="primary"
      mode={isInBookshelf ? "linear" : "outline"}
      text={isInBookshelf ? "阅读" : "加书架"}
      onTap={tap}
    />
  );
});
