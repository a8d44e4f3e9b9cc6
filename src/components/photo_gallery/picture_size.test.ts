/*
 * Checks that sizes are read from addresses, with none for a missing or zero side, and where a
 * long picture begins.
 */
import { expect, test } from "vitest";
import { isLongImage, stripImageSize } from "./picture_size.ts";

test.each([
  ["/a/b_1024x1774.jpg", { width: 1024, height: 1774 }],
  ["/a/b_1080X1920.png?v=2", { width: 1080, height: 1920 }],
  ["/a/b.jpg", undefined],
  ["/a/b_0x300.jpg", undefined],
])("reads the size of %s", (address, size) => expect(stripImageSize(address)).toEqual(size));

test("a picture is long when it goes 30 pixels beyond the screen", () => {
  const screen = { width: 375, height: 667 };
  expect(isLongImage({ width: 1080, height: 4000 }, screen)).toBe(true);
  expect(isLongImage({ width: 1080, height: 1920 }, screen)).toBe(false);
  // Exactly 30 over: 697 is not more than 667 + 30, so it isn't long yet.
  expect(isLongImage({ width: 375, height: 697 }, screen)).toBe(false);
});
