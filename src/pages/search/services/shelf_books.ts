import { Book } from "#components/book_item/book.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import type { BookItemModel } from "#pages/bookshelf/services/models/book_item.ts";
import { until } from "#platform/until.ts";

/** What is found waits no longer for a slow shelf, in milliseconds. */
const PATIENCE = 1000;

/** The shelf with the books that this phone knows: a search may be the first page that the app opens. */
export async function readShelf() {
  const { BookShelfManager } = await import("#pages/bookshelf/services/book_shelf_manager.ts"); // brings a database along
  if (!BookShelfManager.isLoaded) await BookShelfManager.readAllBook();
  return BookShelfManager;
}

/** The shelf for what is found, which says which books are the reader's own. Absent: it takes too long. */
export const shelfInTime = () =>
  until(AbortSignal.timeout(PATIENCE), readShelf()).catch((error) => {
    ZqLogger.debug(`nothing is known of the shelf: ${error}`);
  });

/** The reader's own books whose names hold this text, in the shelf's order. */
export async function findOnShelf(name: string) {
  const shelf = await shelfInTime();
  return shelf?.getShelfAllShowBook(({ bookName }) => !!bookName?.includes(name)) ?? [];
}

/** A book of the shelf as other pages know books. */
export const toBook = (item: BookItemModel) => Book.fromJson({ ...item.toJson(), readProcess: item.readProcess });
