import { Application } from "#core/application.ts";
import { api } from "./api.ts";
import { BookShelfCode, Code } from "./bookshelf_code.ts";
import { CloudConfig } from "./cloud_config.ts";
import { TableBook } from "./db/table_book.ts";
import { HostShelf } from "./host_shelf.ts";
import type { ReadProgessInfoModelDataItem, SerialInfoModelDataItem } from "./models/answers.ts";
import { type BookItemFields, Pin, Recommendation, Status } from "./models/book_item.ts";
import { addedBook } from "./new_book.ts";
import { attempt, change, isOnShelf, shelf } from "./shelf.ts";

const MOST_PINNED = 10;
/** A book from an advertisement keeps its mark for 2 hours and 24 minutes, however often it is opened. */
const NEW = 8_640_000;

/** Runs a step on table and memory for the reader who is there now. */
const step = <T>(name: string, onError: T, work: (userId: string) => Promise<T>) =>
  attempt(`BookShelfManager ${name}`, onError, async () => {
    const userId = await shelf.askReader();
    return shelf.inTurn(() => work(userId));
  });

/** Takes changes of rows over into memory, if it holds that reader's books. Gives the records that it has changed. */
function changeMemory(userId: string, changes: BookItemFields[]) {
  const books = changes.flatMap((changes) => {
    const book = shelf.owner === userId && shelf.books.get(changes.bookId!);
    return book ? [change(book, changes)] : [];
  });
  if (books.length) shelf.change(books);
  return books;
}

/** Deleted books leave the host's list; a recommended one was not wanted. */
function forgetDeleted(userId: string, bookIds: string[]) {
  const books = changeMemory(
    userId,
    bookIds.map((bookId) => ({ bookId, status: Status.deleted })),
  );
  const { preloaded, quickRead } = Recommendation;
  for (const { bookId, isRec } of books)
    if (isRec === preloaded || isRec === quickRead) void api.postRecommendNeg(bookId!);
  HostShelf.removeNativeShelfBookIdBatch(books.map(({ bookId }) => bookId!));
}

/** Puts a ready record on the shelf of its reader, unless the book is there. */
export const addBook = (book: BookItemFields) =>
  attempt<number>("BookShelfManager addBook", Code.failed, () =>
    shelf.inTurn(async () => {
      const { bookId, userId = "0" } = book;
      if (!bookId) return Code.done;
      const status = await TableBook.getStatus(userId, bookId);
      if ((status ?? Status.deleted) > Status.deleted) return Code.done;
      await TableBook.replace(book);
      if (shelf.owner !== userId) return Code.done;
      shelf.change([change(book)]);
      HostShelf.syncNativeShelfBookIdBatch([bookId]);
      return Code.done;
    }),
  );

/** Whether the book is on the current reader's shelf. */
export const isBookInShelf = (bookId: string) =>
  attempt("BookShelfManager isBookInShelf", false, async () => {
    const userId = shelf.owner ?? (await shelf.askReader());
    if (shelf.owner === undefined) await shelf.inTurn(() => shelf.ensure(userId));
    return isOnShelf(shelf.books.get(bookId));
  });

/**
 * Puts a book on the shelf. Code 10001: it is there, but the shelf held as many as it should before. Pages that show the
 * shelf hear "bookshelf_refresh_sync".
 */
export const addBookByBookId = (bookId?: string, intelliRecomInfoStr = "", fromAdChannel = 0) =>
  attempt("BookShelfManager addBookByBookId", BookShelfCode.getHiBridageResult(Code.failed), async () => {
    if (!bookId) return BookShelfCode.getHiBridageResult(Code.failed);
    const userId = await shelf.askReader();
    if (await isBookInShelf(bookId)) return BookShelfCode.getHiBridageResult(Code.done);
    const shown = [...shelf.books.values()].filter((book) => !book.isDeleted);
    const isFull = shown.length >= CloudConfig.bookshelfLimit;
    const { code, data } = await api.bookShelfBookInfo(bookId, 1);
    if (code !== 0) return BookShelfCode.getHiBridageResult(code ?? Code.failed, "失败");
    const origin = { bookId, userId, intelliRecomInfoStr, isFromAd: fromAdChannel === 1 };
    const result = await addBook(addedBook(data.bookInfo, origin));
    Application.eventBus.fire("bookshelf_refresh_sync");
    const answer = result === Code.done && isFull ? Code.full : result;
    return BookShelfCode.getHiBridageResult(answer, undefined, { bookName: data.bookInfo.bookName ?? "" });
  });

/** Pins a book (1) or unpins it. Gives 0, or a code: too many are pinned, it is not on the shelf, or an error. */
export const updateBookIsTop = (bookId: string, isTop: number) =>
  step<number>("updateBookIsTop", Code.error, async (userId) => {
    if (isTop === Pin.on && (await TableBook.countPinned(userId)) >= MOST_PINNED) return Code.tooManyPinned;
    const before = await TableBook.getStatus(userId, bookId);
    if (before === undefined || (before ?? 0) <= Status.deleted) return Code.failed;
    // The service has yet to hear of a book that was added: it stays an addition.
    const changes = { opTime: Date.now(), status: before === Status.added ? Status.added : Status.changed };
    await TableBook.updateBookInfo(userId, bookId, { isTop: isTop === Pin.on ? Pin.on : Pin.off, ...changes });
    changeMemory(userId, [{ bookId, isTop, ...changes }]);
    return Code.done;
  });

/** Takes a book off the shelf. Its row goes when the service has confirmed it. */
export const updateBookStatus = (bookId: string) =>
  step("updateBookStatus", false, async (userId) => {
    if (!(await TableBook.updateBookInfo(userId, bookId, { status: Status.deleted }))) return false;
    forgetDeleted(userId, [bookId]);
    return true;
  });

/** Takes books off the shelf, all or none of them. True: it is written. */
export const updateBookListStatus = (bookIds: string[]) =>
  step("updateBookListStatus", false, async (userId) => {
    const changes = bookIds.map((bookId) => ({ bookId, status: Status.deleted }));
    await TableBook.updateBookInfoBatch(userId, changes);
    forgetDeleted(userId, bookIds);
    return true;
  });

/** Where the reader is in a book. Texts that are empty and numbers below 0 leave what is known. */
export const updateBookPosition = (
  bookId: string,
  currentChapterId: string | undefined,
  currentChapterOrder: number,
  currentChapterPageOrder: number,
  currentChapterPageTotal: number,
  chapterTotal: number,
) =>
  step("updateBookPosition", false, async (userId) => {
    const numbers = { currentChapterPageOrder, currentChapterPageTotal, currentChapterOrder, chapterTotal };
    const changes: BookItemFields = {
      ...(currentChapterId && { currentChapterId }),
      ...Object.fromEntries(Object.entries(numbers).filter(([, value]) => value >= 0)),
      lastReadTime: Date.now(),
    };
    if (!(await TableBook.updateBookInfo(userId, bookId, changes))) return false;
    void clearHasNewAndRec(bookId);
    return changeMemory(userId, [{ bookId, ...changes }]).length > 0;
  });

/** The reader has opened the book: its new chapters and its recommendation are no news any more. */
export const clearHasNewAndRec = (bookId: string) =>
  step("clearHasNewAndRec", false, async (userId) => {
    const book = shelf.owner === userId && shelf.books.get(bookId);
    if (!book) return false;
    const { isRec, createTime = 0 } = book;
    const isFresh = isRec === Recommendation.quickRead && createTime > 0 && Date.now() - createTime < NEW;
    const changes = { hasNew: 0, isRec: isFresh ? isRec : Recommendation.seen };
    if (!(await TableBook.updateBookInfo(userId, bookId, changes))) return false;
    changeMemory(userId, [{ bookId, ...changes }]);
    return true;
  });

/** What the service says of a reader's books goes into table and memory, unless another reader has come. */
const updateBooks = (name: string, userId: string, makeChanges: () => (BookItemFields & { bookId: string })[]) =>
  attempt(`BookShelfManager ${name}`, false, () =>
    shelf.inTurn(async () => {
      if (shelf.owner !== userId) return false;
      const changes = makeChanges();
      if (!(await TableBook.updateBookInfoBatch(userId, changes))) return false;
      changeMemory(userId, changes);
      return true;
    }),
  );

/** Books that have grown have new chapters. Those whose progress is a percentage keep no count. */
export const updateBookChapterTotalBatch = (userId: string, items: ReadProgessInfoModelDataItem[]) =>
  updateBooks("updateBookChapterTotal", userId, () =>
    items.flatMap(({ bookId, chapterNum = 0 }) => {
      const { isJingPai, chapterTotal = 0 } = shelf.books.get(bookId!) ?? {};
      return bookId && isJingPai !== 1 && chapterNum > chapterTotal
        ? [{ bookId, chapterTotal: chapterNum, hasNew: 1 }]
        : [];
    }),
  );

export const updateBookSerialInfoBatch = (userId: string, items: SerialInfoModelDataItem[]) =>
  updateBooks("updateBookSerialInfo", userId, () =>
    items.flatMap(({ bookId, memberSerialExpiredTime }) => {
      const isKnown = shelf.books.get(bookId!)?.memberSerialExpiredTime === memberSerialExpiredTime;
      return bookId && !isKnown ? [{ bookId, memberSerialExpiredTime }] : [];
    }),
  );
