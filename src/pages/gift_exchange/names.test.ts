import { expect, test } from "vitest";
import { namesOf } from "./names.ts";

test.each([
  [["长安客"], "《长安客》"],
  [["长安客", "青蛇问道"], "《长安客》、《青蛇问道》"],
  [
    ["一二三四五六七八九十", "一二三四五六七八九十一二", "三"],
    "《一二三四五六七八九十》、《一二三四五六七八九十一二...》等",
  ],
])("%j", (names, line) => expect(namesOf(names)).toBe(line));
