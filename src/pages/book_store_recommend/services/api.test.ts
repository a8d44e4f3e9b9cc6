import { expect, test } from "vitest";
import { RecommendModel } from "./models.ts";

test("an answer may lack either part, and a book's tags come as a text or a list", () => {
  const decode = (data: unknown) => RecommendModel.fromJson({ data }).data;
  expect(decode({})).toMatchObject({ headerInfo: { title: "", displayNum: 8, items: [] }, flowInfo: { items: [] } });
  const items = [
    { bookId: "1", tag: ["a", "b"] },
    { bookId: "2", tag: "c" },
  ];
  const { headerInfo } = decode({ headerInfo: { displayNum: 0, items } });
  expect(headerInfo).toMatchObject({ displayNum: 0, items: [{ tags: ["a", "b"] }, { tags: [], tag: "c" }] });
  expect(() => RecommendModel.fromJson({})).toThrow("data");
});
