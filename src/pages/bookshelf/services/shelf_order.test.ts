import { expect, test } from "vitest";
import { type BookItemFields, BookItemModel } from "./models/book_item.ts";
import { Filter, filters, SortType, sortBooks } from "./shelf_order.ts";
import { showTexts } from "./show_texts.ts";

const order = (books: BookItemFields[], sortType: number, last = "0") => {
  const list = books.map((book) => BookItemModel.of(book));
  sortBooks(list, sortType, last);
  return list.map(({ bookId }) => bookId).join(" ");
};

test("the last read book stands first, then the recommended one, the pinned ones and the latest", () => {
  const books = [
    { bookId: "99", latestChapterTime: 50, lastReadTime: 10 },
    { bookId: "100", isTop: 2, opTime: 50 },
    { bookId: "1234567890123456789", opTime: 20 },
    { bookId: "1234567890123456788", opTime: 20 },
    { bookId: "3", isTop: 1, opTime: 5 },
    { bookId: "4", isTop: 1, lastReadTime: 6 },
    { bookId: "5", isRec: 2 },
    { bookId: "6", lastReadTime: 1 },
  ];
  const long = "1234567890123456789 1234567890123456788";
  expect(order(books, SortType.update, "6")).toBe(`6 5 4 3 100 99 ${long}`);
  expect(order(books, SortType.reading)).toBe(`5 4 3 100 ${long} 99 6`);
});

const AT_END = { chapterTotal: 10, currentChapterOrder: 9, currentChapterPageOrder: 4, currentChapterPageTotal: 5 };

test.each<[number, BookItemFields, boolean]>([
  [Filter.finished, { bookStatus: "完结" }, true],
  [Filter.manyUnread, { unReadChapter: 30, lastReadTime: 1 }, true],
  [Filter.manyUnread, { unReadChapter: 29, lastReadTime: 1 }, false],
  [Filter.manyUnread, { unReadChapter: 40, lastReadTime: 0 }, false],
  [Filter.neverRead, {}, true],
  [Filter.readToEnd, AT_END, true],
  [Filter.readToEnd, { ...AT_END, currentChapterPageOrder: 3 }, false],
  [Filter.readToEnd, { chapterTotal: 10, currentChapterOrder: 12 }, true],
])("filter %i keeps %j: %s", (code, book, isKept) => {
  expect(filters[code]!(BookItemModel.of(book))).toBe(isKept);
});

test.each<[BookItemFields, string]>([
  [{ isOffline: 1 }, "已下架"],
  [{ lastReadTime: 0, currentChapterId: "1" }, "未读过"],
  [{ lastReadTime: 1, currentChapterId: "" }, "未读过"],
  [{ ...AT_END, bookStatus: "完结" }, "已读完"],
  [AT_END, "已读最新章节"],
  [{ unReadChapter: 0 }, "已读完"],
  [{ unReadChapter: 7 }, "7章未读"],
  [{ unReadChapter: 7, isJingPai: 1, percentString: "已读30.00%" }, "已读30.00%"],
])("says of %j: %s", (book, text) => {
  expect(BookItemModel.of({ lastReadTime: 1, currentChapterId: "1", ...book }).readProcess).toBe(text);
});

test.each([
  [undefined, undefined, 2, "已读33.33%"],
  [1, 4, 2, "已读41.67%"],
  [3, 4, 1, "已读58.33%"],
  [4, 4, 1, "已读33.33%"],
])("page %s of %s in the second of three chapters leaves %i: %s", (page, pages, unReadChapter, percentString) => {
  const place = { currentChapterPageOrder: page, currentChapterPageTotal: pages };
  const book = { chapterTotal: 3, currentChapterOrder: 1, ...place };
  expect(showTexts(book)).toMatchObject({ unReadChapter, percentString });
});

const HOUR = 3_600_000;

test.each([
  [-1, "刚刚更新"],
  [59_000, "刚刚更新"],
  [HOUR - 1, "59分钟前更新"],
  [24 * HOUR, "24小时前更新"],
  [25 * HOUR, "1天前更新"],
  [30 * 24 * HOUR, "1个月以前更新"],
  [364 * 24 * HOUR, "12个月以前更新"],
  [365 * 24 * HOUR, "很久以前更新"],
])("a chapter of %i ms ago is %s", (age, text) => {
  const now = Date.now();
  expect(showTexts({ latestChapterTime: now - age }, now).latestChapterTimeStr).toBe(text);
});
