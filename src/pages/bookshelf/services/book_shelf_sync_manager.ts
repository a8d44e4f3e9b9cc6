import { forgetWithReader } from "#core/user/reader.ts";
import { wait } from "#packages/kt_foundation/wait.ts";
import { finishAdoption } from "./adoption.ts";
import { api } from "./api.ts";
import { updateBookChapterTotalBatch, updateBookSerialInfoBatch } from "./book_changes.ts";
import { TableBook } from "./db/table_book.ts";
import { HostShelf } from "./host_shelf.ts";
import { BaseInfoModel } from "./models/answers.ts";
import { SettingManager } from "./setting_manager.ts";
import { attempt, pause, shelf } from "./shelf.ts";
import { changesOf, SyncMerge } from "./sync_merge.ts";
import { UserManager } from "./user_manager.ts";

/** Requests follow each other no faster, in milliseconds: much on the shelf asks for a synchronisation. */
const PAUSE = 5000;
/** As many ids as one request names. */
const BATCH = 100;

let lastOpTime = 0;
/** How long the next one has to wait. A clock that was set back holds nothing up. */
function timeLeft() {
  const time = Date.now() - lastOpTime;
  return time >= 0 && time <= PAUSE ? PAUSE - time + 1 : 0;
}
/** Until this is over nothing is synchronised: a guest's books are on their way to the reader who has logged in. */
let adoption: Promise<unknown> = Promise.resolve();

/** The shelf as it is, and what of it the service has yet to hear; nothing when another reader has come. */
const generatePostBooks = (userId: string) =>
  attempt("BookShelfSyncManager generatePostBooks", undefined, () =>
    shelf.inTurn(async () => {
      if (!(await shelf.ensure(userId))) return;
      return { books: shelf.books, syncInfo: changesOf(await TableBook.getMarkedList(userId)) };
    }),
  );

async function synchronise(userId: string, signal: AbortSignal) {
  await adoption;
  await finishAdoption();
  const sent = await generatePostBooks(userId);
  if (!sent) return BaseInfoModel.of(-20009, "同步书架book错误");
  const lastSyncTime = Number(await SettingManager.getSettingByUser(userId));
  const { code, msg, data } = await api.bookshelfSync(lastSyncTime, sent.syncInfo, signal);
  if (code !== 0) return BaseInfoModel.of(code, msg);
  await pause(); // a large answer has taken a while to read
  const merged = await shelf.inTurn(async () => {
    if (shelf.owner !== userId) return; // another reader has come: the next time theirs is asked for again
    const merge = new SyncMerge(userId, sent.books, shelf.books);
    await merge.processBookInfo(data.shelfInfo.bookInfo);
    await merge.processBookHasNewChapter(data.newBookList, lastSyncTime);
    merge.processDelBookIdList(data.shelfInfo.delBookId);
    const result = await merge.write();
    if (shelf.owner !== userId) return;
    shelf.change(result.changed, result.deleted);
    return result;
  });
  if (!merged) return BaseInfoModel.of(0, "成功");
  if (data.serverTime !== undefined) await SettingManager.setSettingByUser(userId, String(data.serverTime));
  HostShelf.syncNativeShelfBookIdBatch(merged.changed.map(({ bookId }) => bookId!));
  HostShelf.removeNativeShelfBookIdBatch(merged.deleted);
  return BaseInfoModel.of(0, "成功");
}

/** Asks the service about all of the reader's books, so many at a time. Guests' books it does not know. */
const askAboutBooks = (name: string, ask: (userId: string, bookIds: string) => Promise<unknown>) =>
  attempt(`BookShelfSyncManager ${name}`, undefined, async () => {
    const userId = await shelf.askReader();
    if (!UserManager.checkLogin(userId)) return;
    await shelf.inTurn(() => shelf.ensure(userId));
    const bookIds = shelf.owner === userId ? [...shelf.books.keys()].filter(Boolean) : [];
    for (let i = 0; i < bookIds.length && shelf.owner === userId; i += BATCH) {
      const batch = bookIds.slice(i, i + BATCH).join();
      await attempt(`BookShelfSyncManager ${name}`, undefined, () => ask(userId, batch));
    }
  });

/** Keeps the shelf in step with the service. Failures are noted; what was not sent goes with the next request. */
export const BookShelfSyncManager = {
  /** How the last synchronisation ends that was not refused for coming too soon; nothing after an error. */
  outcome: Promise.resolve() as Promise<BaseInfoModel | undefined>,

  /** Sends what the reader has changed, and takes over what has changed elsewhere. */
  async syncBookShelf() {
    if (timeLeft()) return BaseInfoModel.of(0, "5秒内不允许重复同步");
    lastOpTime = Date.now();
    BookShelfSyncManager.outcome = attempt("BookShelfSyncManager syncBookShelf", undefined, async () => {
      const userId = await shelf.askReader();
      // A request goes out for whoever is logged in by then: one reader's books must not reach another's shelf.
      const stop = new AbortController();
      const unfollow = forgetWithReader(() => stop.abort());
      return synchronise(userId, stop.signal).finally(unfollow);
    });
    return BookShelfSyncManager.outcome;
  },

  /** Done when a synchronisation no longer comes too soon. */
  pause: () => wait(timeLeft()),

  /** Another reader has come: the next synchronisation is theirs, and waits until they have what is theirs. */
  startAnew(adopting: Promise<unknown>) {
    lastOpTime = 0;
    adoption = adopting;
  },

  /** How many chapters the books have by now. */
  syncReadProgressAndUnReadNum: () =>
    askAboutBooks("syncReadProgressAndUnReadNum", async (userId, bookIds) => {
      const { data } = await api.readProgressBatchGet(bookIds);
      await updateBookChapterTotalBatch(userId, data.list);
    }),

  /** Until when members may read the books for free. */
  syncSerialInfo: () =>
    askAboutBooks("syncSerialInfo", async (userId, bookIds) => {
      const { data } = await api.memberSerialInfos(bookIds);
      await updateBookSerialInfoBatch(userId, data.items);
    }),
};

HostShelf.onChange = () => void BookShelfSyncManager.syncBookShelf();
