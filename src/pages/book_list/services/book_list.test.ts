import { beforeEach, expect, test, vi } from "vitest";
import { Book } from "#components/book_item/book.ts";
import { api } from "./api.ts";
import { checkList, checkText, WORDS } from "./check_text.ts";
import { Choice } from "./choice.ts";
import { type BookListDetailItem, DetailPages, renewStart } from "./detail_pages.ts";
import { BookListInfoDetailModel, BookListOtherModel } from "./models.ts";
import { versionNumber } from "./share.ts";

beforeEach(() => void vi.restoreAllMocks());

const names = (items: readonly BookListDetailItem[]) =>
  items.map(({ type, data }) => (type === "book" ? data.bookId : `list ${data.id}`)).join(" ");
const rows = (ids: string): BookListDetailItem[] =>
  ids
    .split(" ")
    .filter(Boolean)
    .map((bookId) => ({ type: "book", data: Book.fromJson({ bookId }) }));

/** A list of three books on two pages. */
function serve(isOwner: 0 | 1) {
  vi.spyOn(api, "getBookListDetail").mockImplementation(async (id, pageIndex) =>
    BookListInfoDetailModel.fromJson({
      data: {
        info: { id, isOwner, ownerId: "7", redBean: { count: "1.2", unit: "万" } },
        list: {
          isLast: pageIndex === 2 ? 1 : 0,
          items: pageIndex === 2 ? [{ bookId: "c" }] : [{ bookId: "a" }, { bookId: "b" }],
        },
      },
    }),
  );
  return vi
    .spyOn(api, "getOtherBookList")
    .mockImplementation(async () =>
      BookListOtherModel.fromJson({ data: { isLast: 1, items: [{ id: "9", coverBookIdList: [] }] } }),
    );
}

test("below the books of a list its visitors find the owner's other lists, from their first page", async () => {
  const others = serve(0);
  const pages = new DetailPages("300");
  const loaded = [await pages.load(1), await pages.load(2), await pages.load(3)];
  expect(loaded.map(({ items, isLast }) => [names(items), isLast])).toEqual([
    ["a b", 0],
    ["c", 0],
    ["list 9", 1],
  ]);
  expect(others).toHaveBeenCalledExactlyOnceWith("300", "7", 1);
  expect(loaded[0]!.info?.redBeanStr).toBe("1.2万");
  expect(names((await pages.load(1)).items)).toBe("a b"); // a refresh returns to the books
  expect(names((await pages.load(2)).items)).toBe("c");
  await Promise.all([pages.load(2), pages.load(1)]); // as when the owner has taken books out meanwhile
  expect(names((await pages.load(3)).items)).toBe("list 9");
});

test("for its owner a list ends with its books", async () => {
  serve(1);
  expect((await new DetailPages("300").load(2)).isLast).toBe(1);
});

test.each([
  ["a new book", "a b c d", "n a b", false, "n a b c d"],
  ["a book less", "a b c d", "a c", false, "a c d"],
  ["books that are all there are", "a b c d", "a b", true, "a b"],
  ["no books", "a b", "", true, ""],
])("the start of a list comes anew with %s, and what was loaded below it stays", (_, old, start, hasAllBooks, now) => {
  expect(names(renewStart(rows(old), { items: rows(start), hasAllBooks }))).toBe(now);
});

test("a list's texts are checked as they were typed, what is missing first", () => {
  const about = "五个字就好";
  expect(
    [
      ["", ""],
      ["名字", ""],
      ["名", about],
      ["字".repeat(26), about],
      ["  ", "四个字的"],
      ["名字", "字".repeat(501)],
      ["😀", about],
      ["字".repeat(25), "字".repeat(500)],
    ].map(([name, about]) => checkList(name!, about!)),
  ).toEqual([
    "书单名不能为空",
    "推荐语不能为空",
    "书单名至少2个字哦",
    "书单名最多25个字哦",
    "书推荐语至少5个字哦",
    "推荐语最多500个字哦",
    undefined,
    undefined,
  ]);
  expect([4, 5, 1000, 1001].map((length) => checkText("字".repeat(length), WORDS))).toEqual([
    "推荐语至少5个字哦",
    undefined,
    undefined,
    "推荐语最多1000个字哦",
  ]);
});

test("a list that is unticked under 全选 stays unticked, and lists that come later are ticked", () => {
  const choice = new Choice();
  choice.turnAll(["1", "2"]);
  choice.turn("1");
  choice.load(["3"], false);
  expect(choice.ids).toEqual(["2", "3"]);
  choice.load(["1", "2"], true); // anew, without the second page
  expect(choice.ids).toEqual(["2"]);
  choice.turnAll(["1", "2"]);
  expect([choice.ids, choice.isAll]).toEqual([[], false]);
});

test("a version is a number that grows", () => {
  expect(versionNumber("7.9.12")).toBe(70912);
  expect(() => versionNumber("7.9-beta")).toThrow();
});
