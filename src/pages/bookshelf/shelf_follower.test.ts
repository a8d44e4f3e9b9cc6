import { expect, test, vi } from "vitest";
import { ChangeTabbarSelectedEvent, zqTabBar } from "#components/main_tabs/main_tabs.ts";
import { Application } from "#core/application.ts";
import { dioManager } from "#core/http/dio_manager.ts";
import { Toast } from "#core/modal/toast.tsx";
import { connectTestDatabase } from "#platform/sqlite/test_database.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { BookShelfManager } from "./services/book_shelf_manager.ts";
import { BookShelfSyncManager } from "./services/book_shelf_sync_manager.ts";
import { BaseInfoModel } from "./services/models/answers.ts";
import { ShelfFollower } from "./shelf_follower.ts";
import { ShelfView } from "./shelf_view.ts";

await connectTestDatabase();
const host = connectTestHost();
let reader = "7";
host.handle("zq_data", () => reader);
host.handle("com.kostra.hibridge", () => ({ code: 0 }));
const send = vi.spyOn(dioManager.client, "send").mockRejectedValue(new Error("offline"));
const toast = vi.spyOn(Toast, "show").mockImplementation(() => {});
const sync = vi.spyOn(BookShelfSyncManager, "syncBookShelf");
const read = vi.spyOn(BookShelfManager, "readAllBook");

test.each([
  ["7", 0, "同步书架成功"],
  ["7", 500, undefined],
  ["0", 0, undefined],
])("after the synchronisation of reader %s with code %i the shelf says %s", async (id, code, text) => {
  reader = id;
  toast.mockClear();
  sync.mockImplementation(async () => BaseInfoModel.of(0, "too soon")); // the one before counts
  BookShelfSyncManager.outcome = Promise.resolve(BaseInfoModel.of(code, ""));
  await new ShelfFollower(new ShelfView()).refresh();
  expect(toast.mock.calls[0]?.[0]).toBe(text);
});

test("changes by the app are read again, additions also synchronised; another tab ends the ticking", async () => {
  reader = "7";
  const view = new ShelfView();
  const follower = new ShelfFollower(view);
  const end = follower.start();
  await follower.refresh();
  sync.mockClear();
  read.mockClear();
  const calls = () => [read.mock.calls.length, sync.mock.calls.length];
  Application.eventBus.fire("another");
  Application.eventBus.fire("bookshelf_refresh");
  await vi.waitFor(() => expect(calls()).toEqual([1, 0]));
  Application.eventBus.fire("bookshelf_refresh_sync");
  await vi.waitFor(() => expect(calls()).toEqual([2, 1]));
  view.manage();
  expect(zqTabBar.isVisible).toBe(false);
  Application.eventBus.fire(new ChangeTabbarSelectedEvent("TabbarSelected", "/store"));
  await vi.waitFor(() => expect(zqTabBar.isVisible).toBe(true));
  end();
});

test("a reader who tries again at once is served as soon as the service may be asked", async () => {
  reader = "7";
  sync.mockRestore();
  vi.useFakeTimers({ toFake: ["Date", "setTimeout"] });
  const requests = () => send.mock.calls.filter(([{ path }]) => path === "/api/v1/bookshelf/sync").length;
  const follower = new ShelfFollower(new ShelfView());
  await follower.refresh();
  expect(requests()).toBe(1);
  const retrying = follower.retry();
  await vi.advanceTimersByTimeAsync(5001);
  await retrying;
  expect(requests()).toBe(2);
  vi.useRealTimers();
});
