import { expect, test, vi } from "vitest";
import { ChangeTabbarSelectedEvent, zqTabBar } from "#components/main_tabs/main_tabs.ts";
import { Application } from "#core/application.ts";
import { HttpError } from "#core/http/client.ts";
import { dioManager } from "#core/http/dio_manager.ts";
import { Toast } from "#core/modal/toast.tsx";
import { forgetReader } from "#core/user/reader.ts";
import { wait } from "#packages/kt_foundation/wait.ts";
import { connectTestDatabase } from "#platform/sqlite/test_database.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { BookShelfSyncManager } from "./services/book_shelf_sync_manager.ts";
import { TableBook } from "./services/db/table_book.ts";
import { TableSetting } from "./services/db/table_setting.ts";
import { BaseInfoModel } from "./services/models/answers.ts";
import { SettingManager } from "./services/setting_manager.ts";
import { readAllBook, shelf } from "./services/shelf.ts";
import { ShelfFollower } from "./shelf_follower.ts";
import { ShelfView } from "./shelf_view.ts";

await connectTestDatabase();
const host = connectTestHost();
let reader = "7";
host.handle("zq_data", () => reader);
const kept = { isLast: true, bookList: [{ bookId: "1", userId: "9" }] };
host.handle("com.kostra.hibridge", (_method, { url }) => ({ code: 0, data: /sync/.test(url) ? kept : undefined }));
/**
 * It never settles, so whatever awaits it hangs like a request without an answer.
 */
const silence = new Promise<never>(() => {});
const send = vi.spyOn(dioManager.client, "send").mockReturnValue(silence);
const toast = vi.spyOn(Toast, "show").mockImplementation(() => {});
const catchUp = vi.spyOn(BookShelfSyncManager, "catchUp");

test("at a start the stored books do not wait for the service", async () => {
  await TableBook.replaceBatch([{ bookId: "5", userId: "7" }]);
  // open() skips its waits only when there are books and shelf.isKnown holds, so the time of a
  // synchronisation is stored beside the book.
  await TableSetting.replace("user_bookshelf_last_sync_time_7", "1");
  catchUp.mockReturnValue(silence);
  const view = new ShelfView();
  void new ShelfFollower(view).open();
  // vi.waitFor gives up after one second by default, well before the 4000 ms of PATIENCE: a shelf
  // that waited for the service would fail here.
  await vi.waitFor(() => expect([view.isReady, view.books.length]).toEqual([true, 1]));
});

// Code 0 counts as agreement and 500 as failure. An unseen shelf says nothing, and for guest "0"
// synchronise() gives undefined, which is neither success nor failure.
test.each([
  ["7", 0, true, "同步书架成功"],
  ["7", 500, true, "书架同步失败，请稍后重试"],
  ["7", 0, false, undefined],
  ["0", 0, true, undefined],
])(
  "after the synchronisation of reader %s with code %i, who sees the shelf (%s) is told %s",
  async (id, code, isSeen, text) => {
    reader = id;
    toast.mockClear();
    catchUp.mockResolvedValue(BaseInfoModel.of(code, ""));
    const follower = new ShelfFollower(new ShelfView());
    follower.isSeen = isSeen;
    await follower.refresh();
    // The success text comes 200 ms after the synchronisation and refresh() does not wait for it,
    // so the test must.
    await wait(250);
    expect(toast.mock.calls[0]?.[0]).toBe(text);
  },
);

test("another tab ends the ticking", async () => {
  const view = new ShelfView();
  const end = new ShelfFollower(view).start();
  view.manage();
  // The MobX reaction runs before manage() returns, so the bar is already hidden.
  expect(zqTabBar.isVisible).toBe(false);
  Application.eventBus.fire(new ChangeTabbarSelectedEvent("TabbarSelected", "/store"));
  await vi.waitFor(() => expect(zqTabBar.isVisible).toBe(true));
  end();
});

test("a silent service does not hold back the books that the app has kept", async () => {
  reader = "9";
  forgetReader();
  catchUp.mockReturnValue(silence);
  const view = new ShelfView();
  // Only setTimeout is faked, so that PATIENCE can pass at once while other clocks go on.
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  void new ShelfFollower(view).open();
  await vi.waitFor(() => expect(view.books).toHaveLength(1));
  // This goes past the 4000 ms of PATIENCE. The book already there then ends the second wait in
  // open(), although catchUp is still silent.
  await vi.advanceTimersByTimeAsync(5000);
  expect(view.isReady).toBe(true);
  vi.useRealTimers();
  // From here on requests fail at once instead of hanging, also for the tests below.
  send.mockRejectedValue(new HttpError({} as never, "offline"));
});

test("a shelf that only the service knows loads until the service has answered, however slow it is", async () => {
  reader = "8";
  forgetReader();
  let answer = (_: undefined) => {};
  catchUp.mockReturnValue(new Promise((done) => (answer = done)));
  const follower = new ShelfFollower(new ShelfView());
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  const opening = follower.open();
  await vi.waitFor(() => expect(catchUp).toHaveBeenCalled());
  // PATIENCE ends after 4000 ms, but without a book open() goes on waiting for the update itself.
  await vi.advanceTimersByTimeAsync(15_000);
  expect(follower.isLoading).toBe(true);
  answer(undefined);
  await opening;
  // An undefined answer is a failed synchronisation: loading ends, yet the shelf stays unknown.
  expect([follower.isLoading, shelf.isKnown]).toEqual([false, false]);
  vi.useRealTimers();
});

test("who sees only some books, as the first synchronisation has failed, is told so", async () => {
  reader = "11";
  forgetReader();
  toast.mockClear();
  catchUp.mockResolvedValue(undefined);
  await TableBook.replaceBatch([{ bookId: "5", userId: "11" }]);
  await new ShelfFollower(new ShelfView()).open();
  await vi.waitFor(() => expect(toast.mock.calls).toEqual([["书架同步失败，请稍后重试"]]));
});

test("a new phone shows its filters also when most books come after the shelf has opened", async () => {
  reader = "12";
  forgetReader();
  catchUp.mockResolvedValue(undefined);
  await TableBook.replaceBatch([{ bookId: "5", userId: "12" }]);
  const view = new ShelfView();
  await new ShelfFollower(view).open();
  expect([view.books.length, view.isShowFloatBar]).toEqual([1, false]);
  await TableBook.replaceBatch(Array.from({ length: 13 }, (_, i) => ({ bookId: `${i + 1}`, userId: "12" })));
  // The 13 books must be read before the shelf becomes known. That moment runs view.open() once
  // more, and with the single old book it would still find too few to show the filters.
  await readAllBook();
  await SettingManager.setSettingByUser("12", "1");
  await vi.waitFor(() => expect(view.isShowFloatBar).toBe(true));
});
