/*
 * Tests ShelfView against the test database, with a host that names reader 7 and requests that
 * fail. The helper open() replaces the stored books, has the shelf read them and opens a new view,
 * so a view's own state starts afresh while the reader's settings last from one view to the next.
 * A last table checks how rowsOf splits covers into rows.
 */
import { expect, test, vi } from "vitest";
import { HttpError } from "#core/http/client.ts";
import { dioManager } from "#core/http/dio_manager.ts";
import { Toast } from "#core/modal/toast.tsx";
import { connectTestDatabase } from "#platform/sqlite/test_database.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { rowsOf } from "./components/shelf_books.tsx";
import { TableBook } from "./services/db/table_book.ts";
import { SettingManager } from "./services/setting_manager.ts";
import { readAllBook } from "./services/shelf.ts";
import { Filter } from "./services/shelf_order.ts";
import { ShelfView } from "./shelf_view.ts";

await connectTestDatabase();
const host = connectTestHost();
host.handle("zq_data", () => "7");
host.handle("com.kostra.hibridge", () => ({ code: 0 }));
vi.spyOn(dioManager.client, "send").mockRejectedValue(new HttpError({} as never, "offline"));
const toast = vi.spyOn(Toast, "show").mockImplementation(() => {});

/** The shelf as the screen opens it, with so many books; every third is finished, and the later ones were read later. */
async function open(count: number) {
  await TableBook.clear();
  const books = Array.from({ length: count }, (_, i) => ({
    ...{ bookId: `${i + 1}`, userId: "7", status: 0, bookStatus: i % 3 ? "连载" : "完结" },
    ...{ latestChapterTime: 1000 - i, lastReadTime: i + 1 },
  }));
  await TableBook.replaceBatch(books);
  await readAllBook();
  const view = new ShelfView();
  await view.open();
  return view;
}
const ids = (view: ShelfView) => view.books.map(({ bookId }) => bookId).join(" ");

test("filters show by themselves from 13 books on; what the reader chooses is kept", async () => {
  // The smaller shelf has to come first: opening 13 books stores "1" for the filters, and 12 would
  // then show them too.
  expect((await open(12)).isShowFloatBar).toBe(false);
  const view = await open(13);
  expect(view).toMatchObject({ isShowFloatBar: true, isWallMode: true, isByReading: false });
  // Book 13, read last, leads. The others follow by latestChapterTime, from 1000 for book 1 down
  // to 989 for book 12.
  expect(ids(view)).toBe("13 1 2 3 4 5 6 7 8 9 10 11 12");
  view.toggleSort();
  expect(toast).toHaveBeenLastCalledWith("已按阅读时间排序");
  expect(ids(view)).toBe("13 12 11 10 9 8 7 6 5 4 3 2 1");
  view.toggleLayout();
  view.toggleFilter(Filter.finished);
  // Every third book from the first is finished, and the order by reading stays.
  expect(ids(view)).toBe("13 10 7 4 1");
  view.toggleFloatBar();
  expect(view.books).toHaveLength(13);
  await SettingManager.loadUserSettingFromDB();
  // Hiding the filters has stored "0". As that is not undefined, open() leaves it alone despite 13
  // books.
  expect(await open(13)).toMatchObject({ isShowFloatBar: false, isWallMode: false, isByReading: true });
});

test("everything that is shown can be ticked at once; what is gone, or another reader's, is not ticked any more", async () => {
  const view = await open(4);
  view.manage();
  // Of four books the filter lets 1 and 4 through, so two ticks are all here, but not once the
  // filter is off.
  view.toggleFilter(Filter.finished);
  view.tick("1");
  expect(view.isSelectAll).toBe(false);
  view.tick("4");
  expect(view.isSelectAll).toBe(true);
  view.toggleFilter(Filter.finished);
  expect(view.isSelectAll).toBe(false);
  view.tickAll();
  expect(view.ticked.size).toBe(4);
  await TableBook.deleteBatch("7", ["1", "3"]);
  await readAllBook();
  expect(view.unwanted.toSorted()).toEqual(["2", "4"]);
  // Four ids are still ticked while only 2 and 4 are shown. Both are among them, so isSelectAll
  // holds and this call clears the ticks.
  view.tickAll();
  expect(view.ticked.size).toBe(0);
  view.tick("2");
  view.leave();
  expect(view).toMatchObject({ isManageMode: false, isReady: false });
  expect(view.ticked.size).toBe(0);
});

// The place for the next cover counts as one more: 7 make 8 cells, 6 make 7, and without it 6
// leave no third row.
test.each([
  [7, true, "3 3 2"],
  [6, true, "3 3 1"],
  [6, false, "3 3"],
])("%i covers, with a place for the next one %s, make rows of %s", (count, hasNext, rows) => {
  const books = Array(count).fill({});
  expect(
    rowsOf(books, 3, hasNext)
      .map(({ length }) => length)
      .join(" "),
  ).toBe(rows);
});
