import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { mergeBookShelf } from "./adoption.ts";
import * as changes from "./book_changes.ts";
import { getBookInfoList, serveHostShelf } from "./book_shelf_native_operation.ts";
import { BookShelfSyncManager } from "./book_shelf_sync_manager.ts";
import { TableBook } from "./db/table_book.ts";
import { ZqMainDatabase } from "./db/zq_main_database.ts";
import { syncNativeDataToVelt, syncNativeSetting } from "./host_takeover.ts";
import type { BookItemModel } from "./models/book_item.ts";
import { preloadBookShelfBook } from "./preload.ts";
import { SettingKey, SettingManager } from "./setting_manager.ts";
import { attempt, shelf } from "./shelf.ts";
import { filters, sortBooks } from "./shelf_order.ts";
import { UserManager } from "./user_manager.ts";

const FIRST_BOOKS = 30;

const { addBookByBookId, isBookInShelf, updateBookIsTop, updateBookStatus, updateBookListStatus } = changes;

/**
 * The current reader's shelf. What it tells at once is observable: a page that shows the shelf follows every change.
 * Operations never throw; they are done when the change is on the disk.
 */
export const BookShelfManager = {
  addBookByBookId,
  isBookInShelf,
  updateBookIsTop,
  updateBookStatus,
  updateBookListStatus,
  preloadBookShelfBook,
  getBookInfoList,
  syncSerialInfo: BookShelfSyncManager.syncSerialInfo,

  get lastReadBookId() {
    return shelf.lastReadBookId;
  },

  /** The rows of the current reader have been read. Until then the shelf looks empty. */
  get isLoaded() {
    return shelf.owner !== undefined;
  },

  /** It is sure which books there are. On a new phone only the service knows: until it has told, none may mean many. */
  get isKnown() {
    const { owner } = shelf;
    return owner !== undefined && (!UserManager.checkLogin(owner) || SettingManager.hasSynced(owner));
  },

  /** Where only the service knows the books: waits for what it tells, or asks. */
  learnBooks: () => BookShelfSyncManager.catchUp(),

  /** Done when no other window has the database. */
  fileIsFree: () => attempt("BookShelfManager fileIsFree", undefined, () => ZqMainDatabase.free()),

  getBookByBookId: (bookId: string) => shelf.books.get(bookId),

  /** Reads the shelf from the database again. */
  readAllBook: () => attempt("BookShelfManager readAllBookFromDb", undefined, () => shelf.read()),

  /** What the shelf shows, in the reader's order, or those of it that are wanted. */
  getShelfAllShowBook(isWanted: (book: BookItemModel) => boolean = () => true) {
    const books = [...shelf.books.values()].filter((book) => !book.isDeleted && isWanted(book));
    BookShelfManager.sortBookItem(Number(SettingManager.getSettingSetSync(SettingKey.sortType)), books);
    return books;
  },

  /** The same, narrowed by a filter; an unknown code leaves it whole. */
  filterBookItem: (code: number) => BookShelfManager.getShelfAllShowBook(filters[code]),

  /** Orders the list in place. */
  sortBookItem(sortType: number, books: BookItemModel[]) {
    try {
      sortBooks(books, sortType, shelf.lastReadBookId);
    } catch (error) {
      ZqLogger.debug(`BookShelfManager sortBookItem error ${error}`); // an id that is no number leaves them as they are
    }
  },

  /** The first 30 books, joined by commas. */
  getBookShelfTopIds: () =>
    BookShelfManager.getShelfAllShowBook()
      .slice(0, FIRST_BOOKS)
      .map(({ bookId }) => bookId)
      .join(),

  /** Starts the shelf, once. */
  async init() {
    await SettingManager.loadUserSettingFromDB();
    await syncNativeSetting();
    await syncNativeDataToVelt();
    serveHostShelf();
    BookShelfSyncManager.follow();
    await BookShelfManager.initBookShelf();
  },

  /** Brings the shelf up to date, and reads it. */
  async initBookShelf() {
    if (UserManager.checkLogin(await shelf.askReader())) await BookShelfSyncManager.catchUp();
    await BookShelfSyncManager.syncReadProgressAndUnReadNum();
    await BookShelfSyncManager.syncSerialInfo();
    await BookShelfManager.readAllBook();
  },

  /** Takes all shelves from this phone. The reader's comes back from the service. */
  clear: () =>
    attempt("BookShelfManager clear", undefined, async () => {
      BookShelfSyncManager.startAnew();
      await shelf.inTurn(() => TableBook.clear());
      await SettingManager.forgetSyncTimes();
      await BookShelfManager.readAllBook(); // books that are still in memory would be no news, and get no rows
      await BookShelfManager.initBookShelf();
    }),

  /** A reader has logged in: what was on the guest's shelf is theirs now. */
  async loginInit() {
    const adoption = mergeBookShelf();
    BookShelfSyncManager.waitFor(adoption);
    await BookShelfManager.readAllBook(); // what is here need not wait for the service
    await adoption;
    await BookShelfManager.initBookShelf();
  },

  async logoutInit() {
    BookShelfSyncManager.waitFor(Promise.resolve());
    await BookShelfManager.initBookShelf();
  },
};
