import { EventBus } from "#packages/event_bus/event_bus.ts";
import type { HiBridgeResult } from "#packages/hibridge/hibridge_result.ts";
import type { KTRouter } from "#packages/ktrouter/router.ts";

/** The reader's bookshelf, as far as books elsewhere need it. */
interface BookShelf {
  /**
   * Code 10001: the book is on the shelf, but the shelf holds more than can be kept for the user elsewhere.
   * Below 0 it is not there, and the reader has been told, unless `fromAdChannel` is 1: the quick read puts a book that
   * it has advertised there by itself.
   */
  addBookByBookId(bookId?: string, intelliRecomInfoStr?: string, fromAdChannel?: number): Promise<HiBridgeResult>;
  /** Tells `booksOnShelf` of all books on the shelf, as far as they are known. Never fails. */
  read(): Promise<void>;
}

/** What every page needs to open others and to tell them of events. Router and bookshelf are set once, at start-up. */
export const Application = {
  router: undefined as unknown as KTRouter,
  bookShelf: undefined as unknown as BookShelf,
  eventBus: new EventBus(),
};
