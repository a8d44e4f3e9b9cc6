import { reaction } from "mobx";
import { forgetWithReader } from "#core/user/reader.ts";
import { within } from "#packages/kt_foundation/within.ts";
import { connectivity } from "#platform/connectivity.ts";
import { lifecycle } from "#toolkit/lifecycle.ts";
import { finishAdoption } from "./adoption.ts";
import { api } from "./api.ts";
import { syncReadProgressAndUnReadNum } from "./book_news.ts";
import { TableBook } from "./db/table_book.ts";
import { HostShelf } from "./host_shelf.ts";
import { takeOverHostShelf } from "./host_takeover.ts";
import { BaseInfoModel } from "./models/answers.ts";
import { SettingManager } from "./setting_manager.ts";
import { attempt, pause, shelf } from "./shelf.ts";
import { changesOf, SyncMerge } from "./sync_merge.ts";
import { Turns } from "./turns.ts";
import { UserManager } from "./user_manager.ts";

/** A host that is silent about its own shelf holds up the service's books for so long, in milliseconds. */
const PATIENCE = 5000;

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

const failed = () => BaseInfoModel.of(-20009, "同步书架book错误");

/** A request goes out for whoever is logged in by then: once the reader has left, nothing more of theirs is sent or taken. */
async function synchronise(left: AbortSignal) {
  const userId = await shelf.askReader();
  await within(PATIENCE, takeOverHostShelf());
  await adoption;
  await finishAdoption();
  const sent = await generatePostBooks(userId);
  if (!sent || left.aborted) return failed();
  const lastSyncTime = Number(await SettingManager.getSettingByUser(userId));
  const { code, msg, data } = await api.bookshelfSync(lastSyncTime, sent.syncInfo, left);
  if (code !== 0) return BaseInfoModel.of(code, msg);
  const { bookInfo, bookCount } = data.shelfInfo;
  // Where a new phone can read none of the books, the shelf is not empty.
  if (bookCount && !bookInfo.length && !SettingManager.hasSynced(userId)) return failed();
  await pause(); // a large answer has taken a while to read
  const merged = await shelf.inTurn(async () => {
    if (left.aborted || shelf.owner !== userId) return; // the next synchronisation asks for theirs
    const merge = new SyncMerge(userId, sent.books, shelf.books);
    await merge.processBookInfo(bookInfo);
    await merge.processBookHasNewChapter(data.newBookList, lastSyncTime);
    merge.processDelBookIdList(data.shelfInfo.delBookId);
    const result = await merge.write();
    if (shelf.owner !== userId) return;
    shelf.change(result.changed, result.deleted);
    HostShelf.syncNativeShelfBookIdBatch(result.changed.map(({ bookId }) => bookId!));
    HostShelf.removeNativeShelfBookIdBatch(result.deleted);
    return true;
  });
  // Who has read a book to its end sees that there is more. The first answer names every book: those are asked for anyway.
  const grown = lastSyncTime > 0 ? data.newBookList.flatMap(({ bookId }) => bookId ?? []) : [];
  if (merged && grown.length) void syncReadProgressAndUnReadNum(grown);
  // The service tells of each change once: while it has a book that can't be read, it is asked for the same again.
  const time = bookInfo.length === bookCount ? data.serverTime : lastSyncTime;
  if (merged && time !== undefined) await SettingManager.setSettingByUser(userId, String(time));
  return BaseInfoModel.of(0, "成功");
}

const newTurns = () =>
  new Turns((left) => attempt("BookShelfSyncManager syncBookShelf", undefined, () => synchronise(left)));

/** Those of the present reader. */
let turns = newTurns();
const startAnew = () => {
  turns.end();
  turns = newTurns();
};
forgetWithReader(startAnew);

/** Keeps the shelf in step with the service. Failures are noted; what was not sent goes with the next request. */
export const BookShelfSyncManager = {
  /** What phone and service have agreed on holds no longer: the next synchronisation begins at once. */
  startAnew,

  /** How the present reader's last one ends, if there was any. */
  get latest() {
    return turns.latest;
  },

  /**
   * Sends what the reader has changed, and takes over what has changed elsewhere. When the last time was a moment ago,
   * that is said at once, and it happens as soon as it may.
   */
  async syncBookShelf() {
    if (turns.isFree) return turns.take();
    void turns.takeNext();
    return BaseInfoModel.of(0, "5秒内不允许重复同步");
  },

  /**
   * Done when phone and service agree, or can't. What they have agreed on a moment ago still holds, unless the reader has
   * changed something since.
   */
  async catchUp() {
    if (turns.isFree) return turns.take();
    const recent = await turns.latest;
    return recent?.code === 0 && !shelf.isUnsent ? recent : turns.takeNext();
  },

  /** From now on the shelf catches up when its reader comes back to the app, or the phone to a network. */
  follow: () =>
    reaction(
      () => lifecycle.get() === "resumed" && connectivity() !== "none",
      async (isBack) => {
        if (isBack && UserManager.checkLogin(await shelf.askReader())) await BookShelfSyncManager.catchUp();
      },
    ),

  /** Nothing is synchronised before the reader who has logged in has what is theirs. */
  waitFor(adopting: Promise<unknown>) {
    adoption = adopting;
  },
};
