import { expect, test } from "vitest";
import { AmountUtils } from "./amount_utils.ts";

test("counts are written as the community writes them", () => {
  const texts = [0, 9999, 10_000, 12_500, 100_000, 100_001, 99_999_999, 100_000_000, 100_000_001, 125_000_000];
  expect(texts.map(AmountUtils.valueToNumberString).join(" ")).toBe(
    " 9999 1.0万 1.3万 10.0万 10万 9999万 10000万 1.0亿 1.3亿",
  );
  expect(AmountUtils.valueToNumberStringOfLike(0)).toBe("点赞");
});

test("the time of a post is told from when it is read", () => {
  const now = new Date(2026, 4, 9, 10, 5).getTime();
  const ago = (seconds: number) => AmountUtils.timeIntervalToUpdateTime(now - seconds * 1000, now);
  const hour = 3600;
  expect([-5, 60, 61, 120, 3599, hour].map(ago)).toEqual([
    "刚刚",
    "刚刚",
    "今天10:03",
    "2分钟前",
    "59分钟前",
    "今天09:05",
  ]);
  expect([23.9, 24, 48, 72, 24 * 200].map((hours) => ago(hours * hour))).toEqual([
    "今天10:11",
    "昨天10:05",
    "前天10:05",
    "05月6日",
    "2025年10月21日",
  ]);
});
