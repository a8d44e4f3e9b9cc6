/*
 * Plays the host to the shelf: handlers answer what the shelf asks, and `call` sends it the host's
 * own requests. The tests share one database and depend on their order. The first takes over two
 * books, the table of requests then pins one and deletes the other, and the last reads what that
 * has left.
 */
import { expect, test, vi } from "vitest";
import { hibridge } from "#core/channels/channels.ts";
import { HttpError } from "#core/http/client.ts";
import { dioManager } from "#core/http/dio_manager.ts";
import { Toast } from "#core/modal/toast.tsx";
import { connectTestDatabase } from "#platform/sqlite/test_database.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { BookShelfManager } from "./book_shelf_manager.ts";
import { TableBook } from "./db/table_book.ts";
import { TableSetting } from "./db/table_setting.ts";
import { syncNativeDataToVelt } from "./host_takeover.ts";
import { preloadBookShelfBook } from "./preload.ts";

const db = await connectTestDatabase();
const host = connectTestHost();
/**
 * The configuration comes without a `bookshelfLimit`, so the default of 1000 stays in force. Every
 * other request fails as if there were no network.
 */
const send = vi.spyOn(dioManager.client, "send").mockImplementation(async (request: any) => {
  if (request.path.endsWith("getAndroidConfig")) return { data: { code: 0, data: { cloudSetting: {} } } } as never;
  throw new HttpError(request, "offline");
});
vi.spyOn(Toast, "show").mockImplementation(() => {});

/**
 * The two times differ on purpose: `bookOfHost` takes the later one as `opTime`, here 5.
 */
const record = (bookId: string, rest = {}) => ({
  bookId,
  userId: "7",
  bookName: "长夜",
  sortTime: 5,
  opTime: 3,
  ...rest,
});
/** The pages of the host's own shelf; a page that is missing fails. */
const pages: unknown[] = [
  {
    showType: "1",
    sortType: "",
    bookList: [record("1"), record("2", { bookId: 2, userId: 7, author: 3 }), record("3", { userId: 2 ** 60 })],
  },
];
const report = vi.fn();
vi.stubGlobal("reportError", report);
host.handle("zq_data", () => "7");
// Pages are looked up by the `pageIndex` in the url, and there is just the one at index 0; asking
// for another gives code -1.
host.handle("com.kostra.hibridge", (_method, { url }) => {
  if (url === "/sync/setting") return { code: 0, data: { hasPreLoad: "1" } };
  if (!url.startsWith("/bookshelf/sync")) return { code: 0 };
  const data = pages[Number(/pageIndex=(\d+)/.exec(url)![1])];
  return data ? { code: 0, data } : { code: -1 };
});

/**
 * The answer is a url-like text, whose `result` parameter holds the JSON.
 */
async function call(url: string) {
  const text: string = await host.call("com.kostra.hibridge", "invoke", { url });
  return JSON.parse(new URLSearchParams(text.split("?")[1]).get("result")!);
}
const settings = () =>
  Object.fromEntries(db.selectArrays("select settingKey, settingValue from setting") as string[][]);

test("takes over what the host kept, page by page, and then answers it", async () => {
  // Nothing is registered for `bookshelf` yet, hence -404.
  expect(await call("/bookshelf/isInShelf?bookId=1")).toMatchObject({ code: -404 });
  const reading = vi.spyOn(TableSetting, "getSettingList").mockRejectedValue(new Error("busy"));
  // The listener has to be there before the call, because the error does not come out of the
  // awaited promise but as an unhandled rejection.
  const reported = new Promise((done) => process.once("unhandledRejection", done));
  await syncNativeDataToVelt(); // whether it is done already can't be known
  expect(String(await reported)).toBe("Error: busy");
  expect(await TableBook.getAllBookList()).toEqual([]);
  reading.mockRestore();
  await preloadBookShelfBook(); // the shelf's page can be there first
  expect(send.mock.calls.map(([{ path }]) => path)).not.toContain("/api/v1/bookshelf/preloadBook");
  hibridge.registerLate("bookshelf", BookShelfManager.serveHost);
  expect(await call("/bookshelf/isInShelf?bookId=1")).toMatchObject({ code: 0 }); // before the shelf starts
  await BookShelfManager.init();
  expect(settings()).toMatchObject({ bookshelf_list_show_type: "1", bookshelf_pre_load_book: "1" });
  expect(settings()).not.toHaveProperty("bookshelf_is_sync_native");
  // Book 2 came with numbers: its ids are read as texts, while its author, being of the wrong
  // kind, becomes empty without costing the book. The description that the host did not send for
  // book 1 is "0", as `FROM_HOST` lists that field.
  expect(BookShelfManager.getShelfAllShowBook()).toMatchObject([
    { bookId: "2", bookName: "长夜", author: "", status: 0 },
    { bookId: "1", opTime: 5, bookDescription: "0", status: 0 },
  ]);
  // 2 ** 60 is beyond the integers that a number holds exactly, so it is refused as an id, whereas
  // the 7 of book 2 is accepted. Without an owner `bookOfHost` fails for book 3 as a whole.
  expect(String(report.mock.calls)).toBe("DecodeError: .userId must be a text, but is a number");
  expect(await TableBook.getAllBookList()).toHaveLength(2); // a book that may be anybody's is nobody's
});

// The rows run in this order on the same shelf: book 1 is pinned and gets chapter 5 at order 4,
// and book 2 is deleted. Book 9 is not on the shelf, so requests that need its row fail.
test.each([
  ["isInShelf", -1, "成功[query为null]"],
  ["isInShelf?bookId=1", 0, "在书架"],
  ["isInShelf?bookId=9", -1, "不在书架"],
  ["setTop", 0, "成功[query为null]"],
  ["setTop?bookId=1", -1, "失败[bookId or isTop 为null]"],
  ["setTop?bookId=1&isTop=abc", -1, '失败TypeError: "abc" is no integer'],
  ["setTop?bookId=1&isTop=1", 0, "置顶成功"],
  ["setTop?bookId=9&isTop=0", -1, "取消置顶失败"],
  ["add?intelliRecomInfoStr=a", -1, "失败[bookId为null]"],
  ["add?bookId=9", -1, "操作失败"],
  ["updateReadProgress?bookId=1&currentChapterId=5&currentChapterOrder=4", 0, "更新成功"],
  ["updateReadProgress?bookId=9", -1, "更新失败"],
  ["delete?bookId=2", 0, "删除成功"],
  ["delete?bookId=9", -1, "删除失败"],
  ["refresh", 0, "成功"],
])("answers the host's /bookshelf/%s with %i %s", async (path, code, msg) => {
  expect(await call(`/bookshelf/${path}`)).toMatchObject({ code, msg });
});

test("hands the host the records of those books that are on the shelf, whole", async () => {
  // Of the three, book 2 was deleted above and book 9 was never there, which leaves one record.
  const { code, data } = await call("/bookshelf/select?bookIds=2,1,9");
  expect([code, data.length, Object.keys(data[0]).length]).toEqual([0, 1, 43]);
  expect(data[0]).toMatchObject({ bookId: "1", isTop: 1, currentChapterId: "5", currentChapterOrder: 4 });
  // `bookForHost` puts an empty value where a field has none. The status alone could stay null,
  // but this book has one.
  expect(Object.values(data[0])).not.toContain(null);
});
