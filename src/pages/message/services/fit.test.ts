/*
 * Checks each result of fitOf for a square with a side of 110.
 */
import { expect, it } from "vitest";
import { fitOf } from "./fit.ts";

// Of 100x400 one side fits into 110 and the other doesn't, hence "auto".
it.each([
  ["a_300x200.jpg", "cover"],
  ["a_100x80.png", "contain"],
  ["a_100x400.png", "auto"],
  ["a.png", "contain"],
])("%s is fitted by %s", (url, fit) => {
  expect(fitOf(110, url)).toBe(fit);
});
