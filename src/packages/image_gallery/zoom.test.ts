/*
 * Checks both scales on one page of 375 by 812: a 1000 by 750 photo is 281.25 high at full width,
 * so filling the height takes 812 / 281.25 = 2.887.
 */
import { expect, test } from "vitest";
import { calcMaxScale, fitWidthScale } from "./zoom.ts";

const page = { width: 375, height: 812 };

test.each([
  ["a photo", { width: 1000, height: 750 }, 1, 2.887],
  ["a picture as tall as the page", { width: 375, height: 812 }, 1, 2],
  ["a long picture", { width: 1000, height: 5000 }, 2.309, 4.618],
])("%s fills the width, and is enlarged to fill the height at least", (_, picture, fit, max) => {
  expect(fitWidthScale(picture, page)).toBeCloseTo(fit, 3);
  expect(calcMaxScale(picture, page)).toBeCloseTo(max, 3);
});
