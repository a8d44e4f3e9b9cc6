/*
 * Checks that tips come one by one, passing over empty texts, seen keys and whatever isn't a text.
 */
import { expect, test } from "vitest";
import { nextTip } from "./tips.ts";

test("each tip shows once, and one at a time", () => {
  const seen = new Set<string>();
  const next = () => nextTip({ a: "", b: "二", c: "三" }, seen);
  expect([next(), next(), next()]).toEqual(["二", "三", undefined]);
  expect([nextTip("abc", seen), nextTip({ d: {} }, seen)]).toEqual([undefined, undefined]);
});
