// @vitest-environment happy-dom
import { expect, it } from "vitest";
import { Module, type ModuleOptions, type ModuleType } from "./module.tsx";

/**
 * `build` returns an element that nothing has rendered yet, so its props show just what the
 * builder decoded.
 */
const propsOf = <Type extends ModuleType>(type: Type, options: ModuleOptions<Type>) =>
  Module.build(type, options).props as any;

const books = (count: number) => Array.from({ length: count }, (_, i) => ({ bookId: `${i}`, bookName: `第${i}本` }));

// Twelve books go in: 8 proves a cut, while 12 proves only that these layouts don't cut sooner.
it.each([
  ["ranks_tabify_col2", 8],
  ["ranks_tabify_col4", 8],
  ["ranks_tabify_simple", 12],
  ["ranks_expanded", 12],
] as const)("%s shows %i of a rank's twelve books", (type, count) => {
  const [rank] = propsOf(type, { items: [{ rankName: "人气榜", rankId: 7, items: books(12) }] }).ranks;
  expect(rank.items).toHaveLength(count);
  // The id went in as the number 7 and comes out as text, which is what links are made of.
  expect(rank.rankId).toBe("7");
});

it("lets only some layouts be told what to show of a book", () => {
  const fieldsOf = (type: "books_col2" | "books_col4", fields?: string) =>
    propsOf(type, { items: books(1), fields }).fields;
  // The space after the comma must not become part of the second name.
  expect(fieldsOf("books_col4", "tags, rankTag")).toEqual({ tags: true, rankTag: true });
  expect(fieldsOf("books_col4")).toBeUndefined();
  // This layout is made with `readsFields: false`, so the names are dropped even when given.
  expect(fieldsOf("books_col2", "tags")).toBeUndefined();
});

it("gives the rows of an endless list their books' names, so that they outlast a reload", () => {
  const [book] = books(1);
  // The key joins `module` and the book's id, "0" here; the index 3 has no part in it.
  expect(Module.build("more_ltr_book", { module: "新书", book, index: 3 }).key).toBe("新书_0");
  expect(Module.build("more_ltr_book", { book, index: 3 }).key).toBeNull();
});

it("takes a character's voice only from a plain yes", () => {
  const roles = [true, 1, "true", undefined].map((hasVoice) => ({ roleName: "裴晏", hasVoice }));
  // 1 and "true" are not converted, yet they don't make the build fail either.
  const { maleRoles } = propsOf("roles", { maleRoles: roles, femaleRoles: [] });
  expect(maleRoles.map((role: { hasVoice: boolean }) => role.hasVoice)).toEqual([true, false, false, false]);
});

// In turn: no list at all, a book with a number for its name, and a rank without its required
// `items`.
it.each<[ModuleType, unknown]>([
  ["books_col4", { items: undefined }],
  ["books_col4", { items: [{ bookName: 12 }] }],
  ["ranks_expanded", { items: [{ rankName: "没有书" }] }],
])("fails to build %s from %j", (type, options) => {
  expect(() => Module.build(type, options as never)).toThrow();
});
