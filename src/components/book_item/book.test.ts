import { describe, expect, it } from "vitest";
import { Book } from "./book.ts";
import { BookFields } from "./book_fields.ts";

describe("a book from the service", () => {
  it.each([
    [
      { tag: ["A", "B"], tags: ["C"] },
      { tags: ["A", "B"], tag: "A B" },
    ],
    [
      { tag: "D", tags: ["C"] },
      { tags: ["C"], tag: "D" },
    ],
    [
      { tag: [], tags: ["C"] },
      { tags: [], tag: "" },
    ],
    [{ tags: ["A", null] }, { tags: ["A"] }],
    [{ authorName: null, author: "X" }, { authorName: "X" }],
    [{ desc: "", description: "Y" }, { description: "" }],
    [{ isTop: 1 }, { isTop: true }],
    [
      { isTop: "1", isMemberSerialBookShow: true },
      { isTop: false, isVipFree: false },
    ],
    [{ isMemberSerialBookShow: 1 }, { isVipFree: true }],
    [{ lastChapterTime: 1700000000000 }, { lastUpdateTimeStr: "1700000000000" }],
    [{ lastUpdateTimeStr: "昨天", updateTime: 1 }, { lastUpdateTimeStr: "昨天" }],
    [{ normalPrice: 12 }, { normalPrice: 12, disPrice: 0, rankNum: -1, tags: [], bookId: undefined }],
  ])("%j", (json, fields) => {
    expect(Book.decode(json)).toMatchObject(fields);
  });

  it("is refused when a value has the wrong kind", () => {
    for (const json of [{ isBuy: "1" }, { bookName: 1 }, { tags: [1] }, { rankNum: 1.5 }, "book"])
      expect(() => Book.decode(json), JSON.stringify(json)).toThrow();
  });

  it("comes back from the JSON that it writes", () => {
    const marks = { isTop: 1, isMemberSerialBookShow: 1 };
    const book = Book.fromJson({ bookId: "1", desc: "a", tag: ["x"], ...marks, lastChapter: "第一章", disPrice: 1.5 });
    expect(Book.decode(JSON.parse(JSON.stringify(book)))).toEqual(book);
    expect(Object.keys(book.toJson())).toHaveLength(35);
  });
});

it("shows as many tags as a line holds, and its description on one", () => {
  const tagsOf = (...tags: string[]) => Book.fromJson({ tags }).displayTags;
  expect(tagsOf("古风", "甜宠文", "先婚后爱", "重")).toEqual(["古风", "甜宠文"]);
  expect(tagsOf("一二三四五六七八九", "一")).toEqual([]);
  expect(tagsOf("一", "二", "三", "四")).toEqual(["一", "二", "三"]);
  const book = Book.fromJson({ desc: "  一 \r\n\r\n  二\n" });
  expect(book.displayDescription).toBe("一 二");
  expect(book.displayRecommend).toBe("一 二");
});

it("knows the parts that a section names", () => {
  expect(BookFields.fromString("authorName, tags ,Unlike,nothing,rankIconKey")).toEqual({
    authorName: true,
    tags: true,
  });
});
