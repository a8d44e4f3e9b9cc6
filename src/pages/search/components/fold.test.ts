/*
 * Checks fold as a table of widths, with two lines of 100 and a gap of 8.
 */
import { expect, test } from "vitest";
import { fold } from "./fold.ts";

// In the third case the fourth item ends at 48 + 40 = 88, beyond 100 - 26 - 8 = 66, so it gives
// way and three remain.
test.each([
  ["all fit", [40, 40, 40, 40], 26, { count: 4 }],
  ["the tail follows what leaves it room", [40, 40, 40, 15, 40], 26, { count: 4 }],
  ["the last gives way to the tail", [40, 40, 40, 40, 40], 26, { count: 3 }],
  ["one that fills a line is cut", [40, 90, 40], 26, { count: 2, last: 66 }],
  ["so is one behind a small one", [90, 10, 80, 40], 26, { count: 3, last: 48 }],
  ["one that a long tail would leave no room gives way", [90, 40, 45, 40], 60, { count: 2, last: 32 }],
  ["without a tail nothing gives way", [40, 40, 40, 40, 40], 0, { count: 4 }],
])("two lines of 100: %s", (_, widths, tail, folded) => {
  expect(fold({ widths, tail, gap: 8, room: 100, lines: 2 })).toEqual(folded);
});
