/*
 * Checks how readCounts sorts the service's counts into numbers and texts.
 */
import { expect, test } from "vitest";
import { readCounts } from "./own_counts.ts";

test("one count that is no number keeps its text, and the others are counted", () => {
  // Types -1 and 5 have no key and the empty text of type 4 is passed over, so three of the six
  // remain.
  const counts = [
    { type: -1, countStr: "1.2万" },
    { type: 1, countStr: "12" },
    { type: 2, countStr: "1.2万" },
    { type: 3, countStr: "0" },
    { type: 4, countStr: "" },
    { type: 5, countStr: "9" },
  ];
  expect(readCounts(counts)).toEqual({ numbers: { bookCnt: 12, roleCnt: 0 }, texts: { chapterCnt: "1.2万" } });
});
