import { Book } from "#components/book_item/book.ts";
import type { BookItemModel } from "#pages/bookshelf/services/models/book_item.ts";

/** The shelf brings a database along: what the reader sees first does not wait for it. */
export const loadShelf = async () => (await import("#pages/bookshelf/services/book_shelf_manager.ts")).BookShelfManager;

/** The reader's own books whose names hold this text, in the shelf's order. */
export async function findOnShelf(name: string) {
  const shelf = await loadShelf();
  return shelf.getShelfAllShowBook(({ bookName }) => !!bookName?.includes(name));
}

/** A book of the shelf as other pages know books. */
export const toBook = (item: BookItemModel) => Book.fromJson({ ...item.toJson(), readProcess: item.readProcess });
