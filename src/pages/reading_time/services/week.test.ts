/*
 * Tests the helpers of week.ts on weeks built with Week.fromJson, so the decoder's defaults apply
 * as well.
 */
import { expect, test } from "vitest";
import { Week } from "./api.ts";
import { claimOf, progressTo, treeOf } from "./week.ts";

/**
 * Up to three rewards, at 10, 30 and 60 minutes.
 */
const week = (totalMins: number, statuses: number[], more = {}) => {
  const listInfo = statuses.map((completeStatus, i) => ({ completeStatus, readMins: [10, 30, 60][i] }));
  return Week.fromJson({ totalMins, listInfo, ...more });
};

// At 20 minutes the second line is (20 - 10) / 20 = 0.5. At 70 the third is (70 - 30) / 30 = 4/3,
// as shares are not capped.
test.each([
  ["none collected", week(20, [0, 0, 0]), [0, 0.5, 0]],
  ["one collected early, one only reached", week(70, [1, 1, 2]), [0, 1, 4 / 3]],
])("the lines between rewards: %s", (_, found, shares) => {
  expect([0, 1, 2].map((place) => progressTo(place, found))).toEqual(shares);
});

test("the tree grows with what has been collected, not with what is only reached", () => {
  expect(treeOf(week(40, [1, 2, 0]))).toBe("/boss/4906_reading_bg_tree_1.png");
  expect(treeOf(Week.fromJson({ listInfo: Array(8).fill({ completeStatus: 1 }) }))).toBeUndefined();
});

test.each([
  [{ status: 0 }, "领取奖励"],
  [{ status: 1, needTime: 15 }, "再读15分钟可领奖哦~"],
  [{ needTime: 15 }, "再读15分钟可领奖哦~"],
])("the button of %j", (more, text) => {
  expect(claimOf(week(0, [1, 1, 0], more))).toEqual({ text, canClaim: text === "领取奖励" });
  // Status 1 is forced because 0 would win over a finished week.
  expect(claimOf(week(0, [1, 1, 1], { ...more, status: 1 })).text).toBe("下周再来哦");
});
