/*
 * Checks that a month gets its 1 only at the first row that names it.
 */
import { expect, test } from "vitest";
import { monthStarts } from "./months.ts";

test("each month has one heading, wherever its rows stand", () => {
  const months = [undefined, "2月", "2月", undefined, "1月", "2月"].map((timeMonthStr) => ({ timeMonthStr }));
  expect(monthStarts(months)).toEqual([0, 1, 0, 0, 1, 0]);
});
