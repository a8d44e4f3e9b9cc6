import { afterAll, expect, test, vi } from "vitest";
import { type BookItemFields, BookItemModel } from "../services/models/book_item.ts";
import { getExpiredTimeStr, markOf, statusOf } from "./book_texts.ts";

const NOW = 1_800_000_000_000;
vi.useFakeTimers({ now: NOW, toFake: ["Date"] });
afterAll(() => void vi.useRealTimers());

test.each([
  [90, "出库还剩2分钟"],
  [3600, "出库还剩60分钟"],
  [3601, "出库还剩2小时"],
  [86_400, "出库还剩24小时"],
  [86_401, "出库还剩2天"],
  [1_296_000, "出库还剩15天"],
  [1_296_001, ""],
  [0, ""],
  [-5, ""],
])("a book that is free for another %i seconds says: %s", (seconds, text) => {
  expect(getExpiredTimeStr(NOW + seconds * 1000)).toBe(text);
});

const begun = { lastReadTime: 1, currentChapterId: "7", unReadChapter: 3, currentChapterOrder: 1, chapterTotal: 5 };
const soon = NOW + 1_800_000;

test.each<[BookItemFields, string, string, string | undefined]>([
  [{}, "未读过", "plain", undefined],
  [{ hasNew: 1 }, "未读过", "plain", undefined],
  [begun, "3章未读", "chip", undefined],
  [{ ...begun, hasNew: 1, isTop: 1 }, "3章未读", "new", "pinned"],
  [{ ...begun, hasNew: 1, isRec: 2, recReason: "" }, "3章未读", "chip", undefined],
  [{ isRec: 1, recReason: "书友都在看" }, "书友都在看", "new", undefined],
  [{ isOffline: 1 }, "", "plain", "已下架"],
  [{ isTop: 1, bookId: "last" }, "未读过", "plain", "上次阅读"],
  [{ isTop: 1, bookId: "last", memberSerialExpiredTime: soon }, "出库还剩30分钟", "plain", "出库"],
])("%j shows %s, %s, under the mark %s", (fields, text, look, mark) => {
  const book = BookItemModel.of({ bookId: "1", ...fields });
  expect(statusOf(book)).toEqual({ text, look });
  expect(markOf(book, "last")).toBe(mark);
});
