// @vitest-environment happy-dom
import type { ReactElement } from "react";
import { expect, it, vi } from "vitest";
import { StoreIndexModelData } from "../services/models/store_index.ts";
import { buildModules } from "./build_modules.tsx";

/**
 * Unless told otherwise a page is built as a later one, so the sections under test aren't preceded
 * by the icons and the membership bar.
 */
const build = (json: object, isFirst = false) =>
  buildModules(StoreIndexModelData.fromJson(json), isFirst) as ReactElement<any>[];
const book = { bookId: "7", bookName: "山海食单" };
const itemsOf = (json: object, row = 0, isFirst?: boolean) => build(json, isFirst)[row]?.props.items;

/**
 * The free entrance has an empty book id, so the optional one must step in. Only the finished
 * entrance states the member sign, as 0.
 */
const entrances = {
  rankEntrance: { bookId: "1" },
  finishedEntrance: { bookId: "2", isShowMemberSign: 0 },
  serialBookEntrance: { bookId: "3" },
  freeEntrance: { bookId: "" },
  freeOptionEntrance: { bookId: "4" },
};

it("shows entrances with books: the editors', or four that each need their book", () => {
  // 排行 and 免费 are never marked as VIP here, 完结 is unmarked through its 0, and 连载 is marked because
  // its sign is absent.
  const shown = itemsOf(entrances);
  expect(shown.map(({ title, isVip }: any) => [title, isVip])).toEqual([
    ["排行", false],
    ["完结", false],
    ["连载", true],
    ["免费", false],
  ]);
  expect(shown[3]).toMatchObject({ url: "/tag/-20000", bookId: "4" });
  // One missing entrance takes the whole row away, and as no section has data either, the page is
  // empty.
  expect(build({ ...entrances, serialBookEntrance: undefined })).toEqual([]);
  // The editors' entrance wins although all the others have books, and it needs no book itself.
  const topConfig = [{ title: "新人", linkUrl: "/a" }];
  expect(itemsOf({ ...entrances, topConfig })).toEqual([
    expect.objectContaining({ title: "新人", url: "/a", isVip: true }),
  ]);
});

it("begins the first page alone with the entrances with icons and the notices", () => {
  // Seven are configured, two more than the row takes.
  const customConfig = Array.from({ length: 7 }, (_, i) => ({ title: `${i}`, imgUrl: "i", linkUrl: "/" }));
  const latestActList = [{ title: "活动" }];
  expect(itemsOf({ customConfig }, 0, true)).toHaveLength(5);
  expect(itemsOf({}, 0, true)[0]).toMatchObject({ title: "标签", url: "/tags?tagId=2" });
  // The three are the row of icons, the membership bar and the notices. A later page shows none of
  // them, even when the service sends their data.
  expect(build({ customConfig, latestActList }, true)).toHaveLength(3);
  expect(build({ customConfig, latestActList })).toEqual([]);
});

it("heads each section that holds something, with the way to all of it", () => {
  const section = { title: "潮流", jumpTitle: "更多", linkUrl: "", items: [book] };
  const wayTo = (json: object) => build(json)[0]?.props.actionUrl;
  // An empty linkUrl falls back to a path made of the tab, the section's name and its title.
  expect(wayTo({ fashionBooks: section })).toBe("/store/index/fashionBooks?title=潮流");
  expect(wayTo({ fashionBooks: { ...section, linkUrl: "/b" } })).toBe("/b");
  // Roles need both a male and a female list, so one side alone is dropped just like a section
  // without books.
  expect(build({ fashionBooks: { ...section, items: [] }, roles: { roleMale: [{}], roleFemale: [] } })).toEqual([]);
});

it("leaves out a record that can't be read, or a section without any that can, and reports it", () => {
  const report = vi.fn();
  vi.stubGlobal("reportError", report);
  const json = { latestActList: [5], redBooks: { items: [5] }, finishBooks: { items: [5, null, book] } };
  // The first two modules are the icons and the membership bar. What is left must be the heading
  // and books of finishBooks, with nothing from the notices or redBooks.
  const [heading, books, ...others] = build(json, true).slice(2);
  expect([heading!.props.actionUrl, books!.props.items]).toEqual(["/store/finished", [expect.objectContaining(book)]]);
  expect(others).toEqual([]);
  const reported = report.mock.calls.map(([error]) => error.message);
  // Counting only the messages with this beginning keeps other reports out of the number.
  expect(reported.filter((text) => text.startsWith("json must be an object"))).toHaveLength(3);
  expect(() => build({ redBooks: { items: [5] }, newBookReadList: { items: [5] } })).toThrow(); // it is no empty page
});

it("numbers the books at the end after the editors' picks", () => {
  const list = (editorItems: object[]) =>
    build({ newBookReadList: { title: "新书", items: [book, book], editorItems } });
  // The heading and the block of picks carry no index. Two picks take the places 0 and 1, so the
  // rows go on with 2 and 3.
  expect(list([book, book]).map(({ props }) => props.index)).toEqual([undefined, undefined, 2, 3]);
  // Without picks their block is gone as well, and the rows count from 0.
  expect(list([]).map(({ props }) => props.index)).toEqual([undefined, 0, 1]);
});
