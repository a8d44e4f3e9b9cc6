/*
 * Checks the sizes that pixelsNow gives for several window widths and pixel ratios. The module
 * keeps state between calls, so each test stubs the window's globals first and then imports a new
 * copy.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";

beforeEach(() => vi.resetModules());
afterEach(() => vi.unstubAllGlobals());

/** A fresh module on a screen. */
async function unitsOn(innerWidth: number, devicePixelRatio = 1) {
  vi.stubGlobal("innerWidth", innerWidth);
  vi.stubGlobal("devicePixelRatio", devicePixelRatio);
  return import("./pixels.ts");
}

test.each([
  // width, 16ppx, 40ppx, 0.5ppx, 100rpx
  [320, 13.6, 34, 0.42, 85],
  [360, 15.3, 38, 0.48, 96],
  [375, 16, 40, 0.5, 100],
  [393, 16, 40, 0.5, 100],
  [414, 17.6, 44, 0.55, 110],
  [600, 19.2, 48, 0.6, 160],
  [768, 20.8, 52, 0.65, 200],
  [1024, 22.4, 56, 0.7, 270],
  [3000, 32, 80, 1, 800],
])("on a screen %i wide", async (width, ...sizes) => {
  const { pixelsNow } = await unitsOn(width);
  expect([pixelsNow(16), pixelsNow(40), pixelsNow(0.5), pixelsNow(100, "rpx")]).toEqual(sizes);
});

test.each([
  [3, 0.33],
  [2, 0.5],
  [2.75, 0.36],
  [1.2, 0.83],
  [1, 1],
])("a hairline at %d device pixels is %d", async (ratio, size) => {
  expect((await unitsOn(375, ratio)).pixelsNow(1, "spx")).toBe(size);
});

test("sizes follow the window within bounds, the hairline does not", async () => {
  const { pixelsNow } = await unitsOn(414, 3);
  pixelsNow(1, "spx");
  // Modules are reset only between tests, so this import yields the same copy and merely changes
  // the globals. The sizes follow to width 320, while the hairline keeps the 0.33 of ratio 3.
  await unitsOn(320, 2);
  expect([pixelsNow(16), pixelsNow(1, "spx")]).toEqual([13.6, 0.33]);
  // Widths just outside the bounds are ignored: the size stays at the 13.6 of width 320.
  for (const width of [299, 3001]) {
    vi.stubGlobal("innerWidth", width);
    expect(pixelsNow(16)).toBe(13.6);
  }
});
