// @vitest-environment happy-dom
import { expect, test } from "vitest";
import { buildSections } from "#components/store_modules/sections.tsx";
import { LoveModelData } from "#pages/book_store/services/models/love.ts";
import { sectionsOf } from "./love_screen.tsx";

const theme = { title: "现言", id: "10001", name: "modernLove", type: "1" };
const books = (count: number) => Array.from({ length: count }, (_, i) => ({ bookId: `${i}`, bookName: `${i}` }));
const build = (json: object): any[] =>
  buildSections(sectionsOf(theme), LoveModelData.fromJson(json)).map(({ props }) => props);

test("an editor's tag leads to its books of this theme, or else to all of the theme", () => {
  const diyRecOne = { recName: "自选", recTagId: 7, recTagName: "甜宠", jumpTitle: "去看", items: books(1) };
  const heading = (json: object) => {
    const [{ title, actionTitle, actionUrl }] = build(json);
    return [title, actionTitle, actionUrl];
  };
  expect(heading({ diyRecOne })).toEqual(["甜宠", "更多", "/tag/7?subTagId=10001"]);
  expect(heading({ diyRecTwo: diyRecOne })).toEqual(["甜宠", "去看", "/tag/7?subTagId=10001"]);
  expect(heading({ diyRecOne: { ...diyRecOne, recTagName: "" } })[2]).toBe("/tag/10001");
});

test("four of the theme's tags stand before the one for all of it, and four of the editors' books", () => {
  const secondCats = Array.from({ length: 6 }, (_, i) => ({ tagId: i + 1, tagName: `${i + 1}` }));
  const [{ tags }, , { items }] = build({ secondCats, editorBooks: { items: books(7) } });
  expect(tags.map(({ name, url }: any) => [name, url]).slice(3)).toEqual([
    ["4", "/tag/4?subTagId=10001"],
    ["全部现言", "/tag/10001"],
  ]);
  expect(items).toHaveLength(4);
});
