import { expect, it, vi } from "vitest";
import { randomList } from "./random_list.ts";

const items = [..."abcdefghij"];
const at = (start: number) => vi.spyOn(Math, "random").mockReturnValue(start);

it("moves four on at every load, around the end, after the items that stay", () => {
  at(7 / 9);
  const load = () => randomList(items, 1, "index_editorBooks").join("");
  expect([load(), load(), load()]).toEqual(["aijbc", "adefg", "ahijb"]);
});

it("gives each key its own place, and short lists whole", () => {
  at(0);
  expect(randomList(items, 0, "one")).toEqual([..."abcd"]);
  expect(randomList(items, 0, "another")).toEqual([..."abcd"]);
  expect(randomList(items.slice(0, 4), 1, "one")).toEqual([..."abcd"]);
  expect(randomList([], 1, "one")).toEqual([]);
});
