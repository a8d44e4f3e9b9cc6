import { api } from "./api.ts";
import { TableBook } from "./db/table_book.ts";
import type { ReadProgressInfoModelDataItem, SerialInfoModelDataItem } from "./models/answers.ts";
import type { BookItemFields } from "./models/book_item.ts";
import { attempt, shelf } from "./shelf.ts";
import { UserManager } from "./user_manager.ts";

/** As many ids as one request names. */
const BATCH = 100;

/** What the service says of a reader's books goes into table and memory, unless another reader has come. */
const updateBooks = (name: string, userId: string, makeChanges: () => (BookItemFields & { bookId: string })[]) =>
  attempt(`BookShelfManager ${name}`, false, () =>
    shelf.inTurn(async () => {
      if (shelf.owner !== userId) return false;
      const changes = makeChanges();
      if (!(await TableBook.updateBookInfoBatch(userId, changes))) return false;
      shelf.follow(userId, changes);
      return true;
    }),
  );

/** Books that have grown have new chapters. Those whose progress is a percentage keep no count. */
const updateBookChapterTotalBatch = (userId: string, items: ReadProgressInfoModelDataItem[]) =>
  updateBooks("updateBookChapterTotal", userId, () =>
    items.flatMap(({ bookId, chapterNum = 0 }) => {
      const { isJingPai, chapterTotal = 0 } = shelf.books.get(bookId!) ?? {};
      return bookId && isJingPai !== 1 && chapterNum > chapterTotal
        ? [{ bookId, chapterTotal: chapterNum, hasNew: 1 }]
        : [];
    }),
  );

const updateBookSerialInfoBatch = (userId: string, items: SerialInfoModelDataItem[]) =>
  updateBooks("updateBookSerialInfo", userId, () =>
    items.flatMap(({ bookId, memberSerialExpiredTime }) => {
      const isKnown = shelf.books.get(bookId!)?.memberSerialExpiredTime === memberSerialExpiredTime;
      return bookId && !isKnown ? [{ bookId, memberSerialExpiredTime }] : [];
    }),
  );

/** Asks the service about books of the reader's, or all of them, so many at a time. It answers only who is logged in. */
const askAboutBooks = (name: string, ask: (userId: string, bookIds: string) => Promise<unknown>, about?: string[]) =>
  attempt(`BookShelfSyncManager ${name}`, undefined, async () => {
    const userId = await shelf.askReader();
    if (!UserManager.checkLogin(userId)) return;
    await shelf.inTurn(() => shelf.ensure(userId));
    const bookIds = about ?? (shelf.owner === userId ? [...shelf.books.keys()].filter(Boolean) : []);
    for (let i = 0; i < bookIds.length && shelf.owner === userId; i += BATCH) {
      const batch = bookIds.slice(i, i + BATCH).join();
      await attempt(`BookShelfSyncManager ${name}`, undefined, () => ask(userId, batch));
    }
  });

/** How many chapters the books have by now. */
export const syncReadProgressAndUnReadNum = (bookIds?: string[]) =>
  askAboutBooks(
    "syncReadProgressAndUnReadNum",
    async (userId, bookIds) => {
      const { data } = await api.readProgressBatchGet(bookIds);
      await updateBookChapterTotalBatch(userId, data.list);
    },
    bookIds,
  );

/** Until when members may read the books for free. */
export const syncSerialInfo = () =>
  askAboutBooks("syncSerialInfo", async (userId, bookIds) => {
    const { data } = await api.memberSerialInfos(bookIds);
    await updateBookSerialInfoBatch(userId, data.items);
  });
