import { beforeEach, expect, test, vi } from "vitest";
import { authorStore } from "#components/follow_button/authors.ts";
import { dioManager } from "#core/http/dio_manager.ts";
import { loadWorks, type WorkRow } from "./works.ts";

const figure = { count: "1", unit: "" };
const author = { authorId: "7", isCollect: true, words: figure, days: figure, fans: figure, collectorUsers: figure };
const book = (bookId: string) => ({ bookId, tags: [] });
let works: object;
vi.spyOn(dioManager.client, "send").mockImplementation(
  async ({ path }) => ({ data: { code: 0, data: path.includes("Info") ? { author } : works } }) as never,
);
const named = (row: WorkRow) => ("title" in row ? `${row.title} ${row.total}` : `${row.index} ${row.book.bookId}`);
const load = async (page: number) => {
  const { items, isLast } = await loadWorks("7", page);
  return [items.map(named), isLast];
};
beforeEach(() => authorStore.clear());

test("works in cases come at once, and the author is known to be followed", async () => {
  const item = { bookcaseName: "写完了的", bookCnt: 2, bookItems: [book("1"), book("2")] };
  works = { hasBookcase: 1, bookcaseInfo: { isLast: 0, items: [item] } };
  expect(await load(1)).toEqual([["写完了的 2", "0 1", "1 2"], true]);
  expect(await load(2)).toEqual([[], true]);
  expect(authorStore.getItem("7")?.isFollowed).toBe(true);
});

test("all works stand under their number, and count on from page to page", async () => {
  works = { hasBookcase: 0, allBookInfo: { total: 45, isLast: 0, items: [book("1")] } };
  expect(await load(1)).toEqual([["全部作品 45", "0 1"], 0]);
  expect(await load(2)).toEqual([["20 1"], 0]);
});
