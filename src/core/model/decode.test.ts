import { expect, expectTypeOf, test, vi } from "vitest";
import { answer, by, extras, flag, id, int, list, model, one, real, text, wholeList } from "./decode.ts";

class Tag extends model({ tagId: id, name: text.or("") }) {}

class Book extends model({
  bookId: id.required,
  bookName: text.or("").from("bookName", "title"),
  score: real,
  isVip: flag,
  words: int,
  tags: list(Tag).or([]),
  aliases: list(text),
  isTop: by((value) => value === 1 || value === true),
}) {
  isRemoved = false;
  get label() {
    return `《${this.bookName}》`;
  }
}

class BookAnswer extends answer(one(Book).required) {}

test("decodes a record with its defaults, other keys, nested models and long ids", () => {
  const book = Book.fromJson({
    bookId: "1234567890123456789",
    bookName: null,
    title: "长夜",
    score: 12,
    words: 3.0,
    tags: [{ tagId: 7, unknown: [] }],
    isTop: 1,
  });
  expectTypeOf(book.bookId).toEqualTypeOf<string>();
  expectTypeOf(book.score).toEqualTypeOf<number | undefined>();
  expect(book).toBeInstanceOf(Book);
  expect(book).toMatchObject({ bookId: "1234567890123456789", score: 12, words: 3, isTop: true, isRemoved: false });
  expect(book.isVip).toBeUndefined();
  expect(book.tags).toEqual([{ tagId: "7", name: "" }]);
  expect(book.label).toBe("《长夜》");
});

test("an id is a text, however it comes", () => {
  expect([7, "7", "9007199254740993123"].map((bookId) => Book.fromJson({ bookId }).bookId)).toEqual([
    "7",
    "7",
    "9007199254740993123",
  ]);
});

test("models do not share a default list", () => {
  Book.fromJson({ bookId: 1 }).tags.push(new Tag());
  expect(Book.fromJson({ bookId: 1 }).tags).toEqual([]);
});

test.each([
  [[], "json must be an object, but is a list"],
  [{ code: 0 }, ".data is missing"],
  [{ code: "0", data: { bookId: 1 } }, ".code must be an integer, but is a text"],
  [{ data: {} }, ".data.bookId is missing"],
  [{ data: { bookId: "12a" } }, ".data.bookId must be an integer, but is a text"],
  [{ data: { bookId: 1, title: 3 } }, ".data.title must be a text, but is a number"],
  [{ data: { bookId: 1, words: 1.5 } }, ".data.words must be an integer, but is a number"],
  [{ data: { bookId: 1, tags: { 0: {} } } }, ".data.tags must be a list, but is an object"],
  [{ data: { bookId: 1, tags: [{ name: false }] } }, ".data.tags[0].name must be a text, but is true or false"],
  [{ data: { bookId: 1, aliases: ["a", null] } }, ".data.aliases[1] is missing"],
])("fails with the field's path: %j", (json, message) => {
  expect(() => BookAnswer.fromJson(json)).toThrow(expect.objectContaining({ name: "DecodeError", message }));
});

test("a broken record costs its own row and is reported, unless the list counts only as a whole", () => {
  const report = vi.fn();
  vi.stubGlobal("reportError", report);
  const tags = [{ name: "古言" }, { name: false }, null, { name: "玄幻" }];
  const names = (found: { name: string }[]) => found.map(({ name }) => name);
  expect(names(Book.fromJson({ bookId: 1, tags }).tags)).toEqual(["古言", "玄幻"]);
  expect(names(Tag.multipleDecode(tags))).toEqual(["古言", "玄幻"]);
  expect(report.mock.calls.map(([{ path }]) => path)).toEqual(["[1].name", "[1].name"]);
  expect(() => wholeList(Tag).read(tags, {})).toThrow("[1].name must be a text");
});

test("records beside the point cost nothing but themselves, even when none can be read", () => {
  vi.stubGlobal("reportError", vi.fn());
  const tags = extras(Tag).required;
  expect(tags.read([{ name: false }], {})).toEqual([]);
  expect(reportError).toHaveBeenCalledOnce();
  expect(tags.read([{ name: false }, null, { name: "玄幻" }], {})).toMatchObject([{ name: "玄幻" }]);
  expect(() => tags.read({}, {})).toThrow("must be a list");
  expect(() => tags.read(undefined, {})).toThrow("is missing");
});

test("decode leaves null and models as they are", () => {
  const tag = Tag.fromJson({ name: "古言" });
  expect(Tag.decode(null)).toBeUndefined();
  expect(Tag.decode(tag)).toBe(tag);
  expect(Tag.multipleDecode([tag, { name: "玄幻" }]).map(({ name }) => name)).toEqual(["古言", "玄幻"]);
  expect(() => Tag.multipleDecode({})).toThrow("must be a list");
});
