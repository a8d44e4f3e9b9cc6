/*
 * Drives `RowWindow` with plain numbers: each `follow` tells it where the screen is, and `drawn`
 * then reads the range it has left. A window begins with rows 0 to 7, as 800 pixels hold eight
 * rows of 100.
 */
import { beforeEach, expect, test } from "vitest";
import { RowWindow } from "./row_window.ts";

const COUNT = 100;
const SCREEN = 800;
let rows: RowWindow;
const drawn = () => [rows.start, rows.end];
const follow = (top: number, reach = 300) => rows.follow(top, top + SCREEN, COUNT, reach);
beforeEach(() => {
  rows = new RowWindow(100, 0, SCREEN);
});

test("rows come ahead of the screen one by one, and leave far behind it", () => {
  expect([follow(0, 0), drawn()]).toEqual(["late", [0, 9]]); // the ninth begins where the screen ends
  expect([follow(0), drawn()]).toEqual(["changed", [0, 10]]);
  while (follow(0) !== "same");
  expect(drawn()).toEqual([0, 12]);
  for (let top = 0; top <= 4000; top += 50) expect(follow(top)).not.toBe("late");
  // At 4000 the rows ahead end at `rowAt(5100)` + 1 = 52, and those behind begin at `rowAt(4000 -
  // 1800)` = 22.
  expect(drawn()).toEqual([22, 52]);
});

test("a jump draws what is in sight, and only that", () => {
  expect([follow(5000), drawn()]).toEqual(["late", [50, 59]]);
  expect([follow(0), drawn()]).toEqual(["late", [0, 9]]);
  expect([follow(1e6), drawn()]).toEqual(["late", [99, 100]]); // far below the list
  expect(follow(1e6)).toBe("same");
});

test("rows are as high as they were measured", () => {
  expect(rows.measure(0, 1000)).toBe(900);
  expect(rows.measure(0, 990)).toBe(-10);
  expect(rows.height(0, 3)).toBe(1190);
  follow(990, 0);
  expect(rows.start).toBe(0);
  follow(5000, 0);
  // 990 + 40 × 100 = 4990, so row 41 is the one across 5000.
  expect(rows.start).toBe(41);
});

test("the first rows stay, and are drawn wherever the screen is", () => {
  rows = new RowWindow(100, 10, SCREEN);
  expect(rows.stayed).toBe(8);
  follow(6000);
  expect(rows.stayed).toBe(10);
  expect(rows.stay(COUNT)).toBe(false);
});
