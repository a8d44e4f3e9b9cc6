// @vitest-environment happy-dom
import { expect, it, vi } from "vitest";
import { buildSections } from "#components/store_modules/sections.tsx";
import { StoreCategoryModelData, StoreCategoryMoreModelData } from "../services/models/store_category.ts";
import type { CategoryName } from "./configs.ts";
import { newBooks, sectionsOf } from "./sections.tsx";

/**
 * Ids and names are the index as text, so books(2) holds "0" and "1".
 */
const books = (count: number) => Array.from({ length: count }, (_, i) => ({ bookId: `${i}`, bookName: `${i}` }));
/**
 * Gives the props of the built elements in their order, so the tests can check what a module is
 * handed without rendering it.
 */
const build = (tab: CategoryName, json: object, isFirst = true): any[] => {
  const data = StoreCategoryModelData.fromJson(json);
  return buildSections(sectionsOf(tab, data, isFirst), data).map(({ props }) => props);
};

// A row holds a tab, the fields that differ from the defaults below, and the link expected. An
// empty linkUrl counts as none, so the section's default link stands.
it.each<[CategoryName, Record<string, object>, string]>([
  ["caTab", { editorBooks: {} }, "/store/caTab/editorBooks?title=题"],
  ["yqTab", { praiseBooks: {} }, "/store/yqTab/praiseBooks?title=题"],
  ["yqTab", { praiseBooks: { linkUrl: "/tags" } }, "/tags"],
  ["yqTab", { limitFreeBooks: { linkUrl: "" } }, "/tag/-20000"],
  ["yqTab", { limitFreeBooks: {}, jumpExtraInfo: { limitHasFreeBooks: 1 } }, "/store/free?name=yqTab"],
  ["yqTab", { newBooks: {} }, "/store/newbook?name=yqTab"],
  ["caTab", { finishBooks: {} }, "/store/finished?name=caTab"],
  ["yqTab", { themeBooks3: {} }, "/store/yqTab/themeBooks3?title=往期推荐"],
  [
    "yqTab",
    { donateRanks: { items: [{ tagId: 10304, rankId: "Donate", rankPeriod: 3, items: [] }] } },
    "/rank?tagId=-10304&rankId=Donate&periodId=3",
  ],
])("%s: the heading of %j leads to %s", (tab, json, url) => {
  // The first key is taken as the section under test, so jumpExtraInfo has to come after
  // limitFreeBooks in its row.
  const [name, section] = Object.entries(json)[0]!;
  // The row's own fields are spread last: donateRanks replaces the one default book with its rank.
  // Without that book a section would be empty and have no heading to check.
  const [heading] = build(tab, { ...json, [name]: { title: "题", jumpTitle: "更多", items: books(1), ...section } });
  expect(heading.actionUrl).toBe(url);
});

it("leaves out what is empty, and shows the tags of the first page only", () => {
  // Seven tags against a limit of five. Id 0 is falsy, so the first has no link and must come out
  // as "".
  const pureLoveTags = Array.from({ length: 7 }, (_, id) => ({ id, linkUrl: id ? `/tag/${id}` : undefined }));
  const json = { pureLoveTags, topRankInfo: { items: [] }, newBooks: { title: "新书" } };
  // A single module remains, since ranks with an empty list and new books without items add
  // nothing, not even a heading.
  expect(build("caTab", json).map(({ tags }) => tags.map(({ url }: any) => url))).toEqual([
    ["", "/tag/1", "/tag/2", "/tag/3", "/tag/4"],
  ]);
  expect(build("caTab", json, false)).toEqual([]);
});

it("shows no title above an editor's slot that has none", () => {
  const [heading] = build("yqTab", { themeBooks1: { items: books(1) } });
  expect(heading).toMatchObject({ module: "自定义栏目位1", title: "" });
});

it("marks new books that are free, and no others", () => {
  const items = [
    { bookId: "1", isFreeBook: true },
    { bookId: "2", isFreeBook: false, bookIconText: "独家" },
  ];
  // The heading comes first and is passed over. The second book's own "独家" must give way to an
  // empty label.
  const [, module] = build("yqTab", { newBooks: { items } });
  expect(module.items.map(({ bookIconText }: any) => bookIconText)).toEqual(["免费", ""]);
});

it("numbers the books of the further pages through, under one heading, and passes over one that can't be read", () => {
  vi.stubGlobal("reportError", vi.fn());
  const page = (pageIndex: number) => {
    const data = StoreCategoryMoreModelData.fromJson({
      pageIndex,
      pageSize: 20,
      title: "新书",
      items: [...books(2), { bookName: 5 }],
    });
    // A heading has no index, so its title stands in. With ?? the index 0 is kept, where || would
    // lose it.
    return newBooks(data).map(({ props }: any) => props.index ?? props.title);
  };
  // With 20 to a page, page 2 starts at (2 - 1) * 20 = 20, however few books page 1 really showed.
  expect([page(1), page(2)]).toEqual([
    ["新书", 0, 1],
    [20, 21],
  ]);
});
