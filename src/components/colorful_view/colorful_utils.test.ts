import { expect, test } from "vitest";
import { ColorfulUtils, toHexString } from "./colorful_utils.ts";

test("a background is paler and keeps the hue", () => {
  expect(ColorfulUtils.getBackgroundColorFromColor("#ff8080")).toBe("#f2e6e6");
  expect(ColorfulUtils.getBackgroundColorFromColor("#00ff007f")).toBe("#e6f2e67f");
  expect(ColorfulUtils.getBackgroundColorFromColor("#808080")).toBe("#f2e4e4");
});

test("a colour text has its alpha in front", () => {
  expect(toHexString("#ff6188")).toBe("#ff6188");
  expect(toHexString("#ff61887f")).toBe("#7fff6188");
});

test("what is no address has no colour", async () => {
  await expect(ColorfulUtils.getColorFromUrl("resources/imgs/a.png")).rejects.toThrow(
    '"resources/imgs/a.png" is invalid',
  );
});
