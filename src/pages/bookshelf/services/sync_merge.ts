import type { Row } from "#platform/sqlite/database.ts";
import { type BookChange, TableBook } from "./db/table_book.ts";
import { type BookItemFields, type BookItemModel, Pin, Status } from "./models/book_item.ts";
import type {
  SynchronizeBodyBookItemModel,
  SynchronizeInfoModel,
  SynchronizeResultBookInfoModel,
  SynchronizeResultNewBookModel,
} from "./models/synchronisation.ts";
import { latestChapter } from "./new_book.ts";
import { change, forEachCalmly, isOnShelf } from "./shelf.ts";

export type Books = ReadonlyMap<string, BookItemModel>;

/** The service's words for the pin marks. */
const PINS: Record<number, number> = { [Pin.on]: 100, [Pin.off]: 0 };
const NEVER_PINNED = 200;

/** What the reader has changed since the service last heard of it, from the rows that are marked so. */
export function changesOf(rows: Row[]): SynchronizeInfoModel {
  const itemsWith = (wanted: number) =>
    rows
      .filter(({ status }) => status === wanted)
      .map(
        ({ bookId, opTime, isTop }): SynchronizeBodyBookItemModel => ({
          groupId: -100,
          bookId: String(bookId),
          opTime: opTime as number | null,
          isTop: PINS[Number(isTop)] ?? NEVER_PINNED,
        }),
      );
  return {
    addBooks: itemsWith(Status.added),
    updateBooks: itemsWith(Status.changed),
    delBooks: itemsWith(Status.deleted),
  };
}

function pinOf(isTop?: number) {
  if (isTop === 100) return Pin.on;
  return isTop === 0 ? Pin.off : Pin.never;
}

/** The fields that have a value: what the service leaves out stays as it is. */
const present = (fields: BookItemFields): BookItemFields =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined));

/** The fields found that differ from the book's own; nothing when none does. The service sends much again. */
function differing(book: BookItemFields, found: BookItemFields): BookItemFields | undefined {
  const news = Object.entries(found).filter(([key, value]) => book[key as keyof BookItemFields] !== value);
  return news.length ? Object.fromEntries(news) : undefined;
}

const described = (item: SynchronizeResultBookInfoModel) =>
  present({
    bookName: item.bookName,
    author: item.authorName,
    authorId: item.authorId,
    isVip: item.isVip,
    bookStatus: item.bookStatus,
    categoryId: item.categoryId,
    bookDescription: item.description,
    wholeSale: item.wholeSale,
    isOffline: item.isOffline,
    channelType: item.channelType,
    isPublication: item.isFineLayout,
    isJingPai: item.isPubFineLayout,
    ...latestChapter(item),
  });

/**
 * Works out what an answer of the service changes on a reader's shelf. What the reader has changed since the request was
 * made is theirs: the next request tells of it.
 */
export class SyncMerge {
  readonly #userId: string;
  readonly #sent: Books;
  readonly #now: Books;
  /** The shelf as it will be. */
  readonly #books: Map<string, BookItemModel>;
  readonly #added = new Map<string, BookItemFields>();
  readonly #updated = new Map<string, BookChange>();
  readonly #deleted: string[] = [];

  /** `sent` is the shelf as it was when the request was made, `now` as it is since. */
  constructor(userId: string, sent: Books, now: Books) {
    this.#userId = userId;
    this.#sent = sent;
    this.#now = now;
    this.#books = new Map(now);
  }

  #isAsSent(bookId: string) {
    const [before, now] = [this.#sent.get(bookId), this.#now.get(bookId)];
    return before?.status === now?.status && before?.opTime === now?.opTime;
  }

  /** Books added or changed on another device. */
  processBookInfo(items: SynchronizeResultBookInfoModel[]) {
    return forEachCalmly(items, (item) => {
      const { bookId } = item;
      if (!bookId) return;
      const book = this.#books.get(bookId);
      const isAsSent = this.#isAsSent(bookId);
      const marks = { isTop: pinOf(item.isTop), status: Status.synced };
      if (isOnShelf(book)) this.#update(book!, { ...described(item), ...(isAsSent && marks) });
      else if (isAsSent) this.#add({ bookId, userId: this.#userId, type: "", ...described(item), ...marks });
    });
  }

  /** Books of the shelf that have new chapters, which count as news after the first synchronisation. */
  processBookHasNewChapter(items: SynchronizeResultNewBookModel[], lastSyncTime: number) {
    return forEachCalmly(items, (item) => {
      const book = this.#books.get(item.bookId!);
      if (!book || book.isDeleted) return;
      const changes = present({
        latestChapterId: item.chapterId,
        latestChapterName: item.chapterName,
        latestChapterTime: item.chapterTime,
        isOffline: item.isOffline,
        isPublication: item.isFineLayout,
        isJingPai: item.isPubFineLayout,
      });
      const marks = this.#isAsSent(item.bookId!) ? { status: Status.synced } : {};
      // Who has opened the book since, or while the service was asked, has seen what is new.
      const { lastReadTime = 0, hasNew = 0 } = book;
      const isSeen =
        (this.#sent.get(item.bookId!)?.lastReadTime ?? 0) !== lastReadTime || item.chapterTime! <= lastReadTime;
      this.#update(book, { ...changes, ...marks, ...(!isSeen && { hasNew: lastSyncTime > 0 ? 1 : hasNew }) });
    });
  }

  /** Books deleted on another device, and those deleted here of which the service has heard. */
  processDelBookIdList(bookIds: string[]) {
    for (const bookId of bookIds) if (this.#isAsSent(bookId)) this.#deleted.push(bookId);
  }

  /** Writes everything in one transaction, and gives what has changed. */
  async write() {
    const [added, updated] = [[...this.#added.values()], [...this.#updated.values()]];
    await TableBook.merge(this.#userId, { added, updated, deleted: this.#deleted });
    const ids = new Set([...this.#added.keys(), ...this.#updated.keys()]); // a new book may have new chapters, too
    for (const bookId of this.#deleted) ids.delete(bookId);
    const deleted = this.#deleted.filter((bookId) => this.#now.has(bookId)); // a new phone hears of all there ever were
    return { changed: [...ids].map((bookId) => this.#books.get(bookId)!), deleted };
  }

  #add(book: BookItemFields) {
    const { bookId, latestChapterTime } = book;
    const added = { ...book, opTime: latestChapterTime ?? 0 };
    this.#added.set(bookId!, added);
    this.#books.set(bookId!, change(this.#books.get(bookId!) ?? {}, added));
  }

  #update(book: BookItemModel, found: BookItemFields) {
    const bookId = book.bookId!;
    const changes = differing(book, found);
    if (!changes) return;
    this.#updated.set(bookId, { ...this.#updated.get(bookId), ...changes, bookId });
    this.#books.set(bookId, change(book, changes));
  }
}
