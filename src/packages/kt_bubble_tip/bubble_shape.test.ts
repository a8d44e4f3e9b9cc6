/*
 * Checks where a bubble lands on a 390 by 900 screen, and fragments of the path drawn for its
 * outline.
 */
import { expect, test } from "vitest";
import { bubbleOutline, placeBubble } from "./bubble_shape.ts";

const screen = { width: 390, height: 900 };
const size = { width: 100, height: 56 };
const target = (left: number, top: number) => ({ left, top, width: 40, bottom: top + 20 }) as DOMRect;

// Above starts past a top of 900 * 2 / 3 = 600. At the right edge the centred left is 310, which
// overshoots by 310 + 100 + 6 - 390 = 26, so left becomes 284 and the arrow 50 + 26 = 76.
test.each([
  ["below, in the middle", target(170, 540), { isAbove: false, left: 140, top: 565, arrowX: 50 }],
  ["above, low on the screen", target(170, 630), { isAbove: true, left: 140, top: 569, arrowX: 50 }],
  ["at the right edge", target(340, 100), { isAbove: false, left: 284, top: 125, arrowX: 76 }],
  ["at the left edge", target(10, 100), { isAbove: false, left: 6, top: 125, arrowX: 24 }],
])("stands %s", (_, box, place) => {
  expect(placeBubble(box, size, 5, screen)).toEqual(place);
});

// The radius of 40 is cut to (26 - 6) / 2 = 10, half the height without the arrow.
test("the corners of a low bubble are round, and its arrow points either way", () => {
  expect(bubbleOutline({ width: 100, height: 26 }, 40, 50, false)).toContain("A10 10 0 0 1 100 16");
  expect(bubbleOutline({ width: 100, height: 26 }, 4, 50, false)).toContain(" 50 0C");
  expect(bubbleOutline({ width: 100, height: 26 }, 4, 50, true)).toContain(" 50 26C");
});
