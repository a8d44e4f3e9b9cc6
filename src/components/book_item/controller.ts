import { createContext, type ReactNode, use } from "react";
import { Application } from "#core/application.ts";
import type { HiBridgeResult } from "#packages/hibridge/hibridge_result.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import type { NegType } from "./api.ts";
import type { Book } from "./book.ts";

/** What happens to a book when its item is used. */
export interface BookController {
  onTap?(context: PageContext, book: Book): void;
  /** The cross was tapped: its bubble opens or closes. */
  onUnlikeTap?(context: PageContext, book: Book): void;
  /** The reader has said why not, and the service was told. */
  onUnlike?(context: PageContext, book: Book, type: NegType): void;
  onAddBookshelf?(context: PageContext, book: Book): Promise<HiBridgeResult> | undefined;
  /** The same button, once the book is on the shelf. */
  onRead?(context: PageContext, book: Book): void;
}

const traceOf = ({ intelliRecomInfoStr }: Book) =>
  intelliRecomInfoStr && `?recommandStr=${encodeURI(intelliRecomInfoStr)}`;

const open = (context: PageContext, url: string) => void Application.router.navigateTo(context, url);

/** Opens the book, puts it on the shelf, reads it. */
const book: BookController = {
  onTap: (context, book) => open(context, `/book/${book.bookId}${traceOf(book)}`),
  onAddBookshelf: (_, book) => Application.bookShelf.addBookByBookId(book.bookId, book.intelliRecomInfoStr),
  onRead: (context, book) => open(context, `/book/${book.bookId}/0${traceOf(book)}`),
};

/** Opens the author's page. */
const author: BookController = {
  onTap: (context, book) => open(context, `/author/${book.authorId}`),
};

export const BookController = { book, author };

/** Gives a controller to the book items below. Without one a tap opens the book. */
export const DefaultBookController = createContext<BookController | undefined>(undefined);

export const useBookController = (preset = BookController.book) => use(DefaultBookController) ?? preset;

/** A book's place in a layout. */
export interface BookSlot {
  /** The caller's own list, whose book here may be replaced. */
  items: Book[];
  index: number;
  /** Draws a book as the layout draws those in this place. */
  buildItem(book: Book, index: number): ReactNode;
}

/** What a layout does with its items. */
interface BooksController {
  /** Gives what is to be shown in a book's place. */
  itemWrapper?(slot: BookSlot): ReactNode;
}

/** Gives a controller to the book layouts below. */
export const DefaultBooksController = createContext<BooksController>({});

export const useBooksController = () => use(DefaultBooksController);
