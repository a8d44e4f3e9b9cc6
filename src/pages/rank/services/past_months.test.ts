/*
 * Checks pastMonths on the 31st, a day that shorter months lack.
 */
import { expect, test } from "vitest";
import { pastMonths } from "./past_months.ts";

test("six months lead back from the one before today's, over the turn of the year", () => {
  // Months count from 0, so 2 is March and the list starts with February.
  const months = pastMonths(new Date(2027, 2, 31));
  expect(months.map(({ period }) => period)).toEqual(["202702", "202701", "202612", "202611", "202610", "202609"]);
  expect(months[2]).toEqual({ year: "2026", name: "十二月", period: "202612" });
  expect(pastMonths(new Date(2027, 0, 31))[0]!.period).toBe("202612");
});
