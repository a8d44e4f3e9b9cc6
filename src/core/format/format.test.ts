import { expect, test } from "vitest";
import { enUS, nice } from "./count.ts";
import { parseImageSize, toEllipsisSafe } from "./text.ts";

test.each([
  [undefined, undefined],
  [-1, undefined],
  [9999, "9999"],
  [12_345, "1.2万"],
  [99_999, "10.0万"],
  [100_000, "10万"],
  [99_999_999, "9999万"],
  [150_000_000, "1.5亿"],
])("the count %s reads %s", (count, text) => {
  expect(nice(count)).toBe(text);
});

test("texts and sizes", () => {
  expect(enUS(1_234_567)).toBe("1,234,567");
  expect(toEllipsisSafe("书😀a")).toBe("书\u200b😀\u200ba");
  expect(parseImageSize("https://x/c_1_120x160.png")).toEqual({ width: 120, height: 160 });
  expect(parseImageSize("cover.png")).toEqual({ width: 0, height: 0 });
});
