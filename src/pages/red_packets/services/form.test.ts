/*
 * Checks the form's tips, fee and digit clean-up against limits of 2 to 100 shares and a sum of at
 * most 10000 coins, with no share below 10.
 */
import { expect, test } from "vitest";
import { amountTip, countTip, digitsOf, feeText, withAmount, withCount, withFee } from "./form.ts";
import { RedpacketConfig } from "./models.ts";

const config = RedpacketConfig.fromJson({
  ...{ pieceMinCount: 2, pieceMaxCount: 100, pieceMinAmount: 10, pieceMaxAmount: 10_000 },
  ...{ platformFeeRatio: 0, walletInfo: {} },
});

test.each([
  [50, 0, "红包个数最小为2", "单个红包不低于10墨柚币"],
  [50, 10, "", "单个红包不低于10墨柚币 !"],
  [0, 5, "", "单个红包不低于10墨柚币 !"],
  [0, 0, "红包个数最小为2", "红包总金额不低于20墨柚币 !"],
  [20_000, 101, "红包个数不超过100个", "红包总金额不高于10000墨柚币 !"],
])("%i coins in %i shares", (amount, count, wrongCount, shown) => {
  const numbers = withAmount({ count }, amount);
  const counts = countTip(numbers, config);
  const { text, isError } = amountTip(numbers, config);
  expect([counts.isError ? counts.text : "", `${text}${isError ? " !" : ""}`]).toEqual([wrongCount, shown]);
});

// With 0 coins the count of 6 does not reach `shares`, so the least sum, 2 * 10 = 20, is shown.
// With 50 it does, and 50 / 6 is cut to 8, below 10.
test("a new count changes the line under the amount only while there is one", () => {
  const textAfter = (amount: number) => amountTip(withCount(withAmount({}, amount), 6), config).text;
  expect([textAfter(0), textAfter(50)]).toEqual(["红包总金额不低于20墨柚币", "单个红包不低于10墨柚币"]);
});

// In floating point 100 * 1.15 falls just short of 115 and 0.29 * 100 just short of 29, hence 114
// and 28.
test("the fee is cut to whole coins, never rounded", () => {
  expect([withFee(100, 0.15), withFee(100, 0), feeText("月票红包", 0.29)]).toEqual([114, 100, "月票红包手续费28%"]);
});

test.each([
  ["007", "", "7"],
  ["0", "", ""],
  ["1a2 3", "12", "123"],
  ["1234567890123", "", "123456789012"],
  ["1239456789012", "123456789012", "123456789012"],
])("%s becomes %s", (typed, before, kept) => expect(digitsOf(typed, before)).toBe(kept));
