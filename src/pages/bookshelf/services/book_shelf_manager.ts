import { when } from "mobx";
import { mergeBookShelf } from "./adoption.ts";
import { addBookByBookId } from "./book_changes.ts";
import { syncReadProgressAndUnReadNum, syncSerialInfo } from "./book_news.ts";
import { serveHost } from "./book_shelf_native_operation.ts";
import { BookShelfSyncManager } from "./book_shelf_sync_manager.ts";
import { TableBook } from "./db/table_book.ts";
import { SettingManager } from "./setting_manager.ts";
import { attempt, readAllBook, shelf } from "./shelf.ts";
import { getBookShelfTopIds, getShelfAllShowBook } from "./shown_books.ts";
import { UserManager } from "./user_manager.ts";

async function askForNews() {
  await syncReadProgressAndUnReadNum();
  await syncSerialInfo();
}

/** Brings the shelf up to date, and reads it. */
async function initBookShelf() {
  if (UserManager.checkLogin(await shelf.askReader())) {
    void BookShelfSyncManager.catchUp();
    await BookShelfSyncManager.latest; // proposals for a new phone begin another one, 5 s later
  }
  await askForNews();
  await readAllBook();
  // On a new phone without a network there were none yet to ask about.
  if (!shelf.isKnown) void when(() => shelf.isKnown).then(askForNews);
}

/**
 * The current reader's shelf for start-up and for other features, which take nothing else of it; the shelf itself imports
 * the functions. Operations never throw; they are done when the change is on the disk.
 */
export const BookShelfManager = {
  addBookByBookId,
  readAllBook,
  getShelfAllShowBook,
  getBookShelfTopIds,
  serveHost,

  get isLoaded() {
    return shelf.isLoaded;
  },

  get isKnown() {
    return shelf.isKnown;
  },

  /** Where only the service knows the books: waits for what it tells, or asks. */
  learnBooks: () => BookShelfSyncManager.catchUp(),

  /** Starts the shelf, once. */
  async init() {
    await serveHost();
    BookShelfSyncManager.follow();
    await initBookShelf();
  },

  /** Takes all shelves from this phone. The reader's comes back from the service. */
  clear: () =>
    attempt("BookShelfManager clear", undefined, async () => {
      BookShelfSyncManager.startAnew();
      await shelf.inTurn(() => TableBook.clear());
      await SettingManager.forgetSyncTimes();
      await readAllBook(); // books that are still in memory would be no news, and get no rows
      await initBookShelf();
    }),

  /** A reader has logged in: what was on the guest's shelf is theirs now. */
  async loginInit() {
    const adoption = mergeBookShelf();
    BookShelfSyncManager.waitFor(adoption);
    await readAllBook(); // the stored books need not wait for the service
    await adoption;
    await initBookShelf();
  },

  async logoutInit() {
    BookShelfSyncManager.waitFor(Promise.resolve());
    await initBookShelf();
  },
};
