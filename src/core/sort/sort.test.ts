import { expect, test } from "vitest";
import { MultipleSort } from "./sort.ts";

test("sorts by the first comparison that tells two apart", () => {
  const books = ["b1", "a2", "b0", "a1"];
  MultipleSort.sortByMultipleCompare(books, []);
  expect(books).toEqual(["b1", "a2", "b0", "a1"]);
  const isPinned = (name: string) => Number(name.startsWith("b"));
  MultipleSort.sortByMultipleCompare(books, [
    (a, b) => isPinned(b) - isPinned(a),
    (a, b) => Number(a[1]) - Number(b[1]),
  ]);
  expect(books).toEqual(["b0", "b1", "a1", "a2"]);
});
