import postcss from "postcss";
import { expect, test, vi } from "vitest";
import { pixelsNow } from "./pixels.ts";
import { ppx as plugin } from "./ppx_plugin.ts";

/** Works a CSS length out, in pixels. */
function evaluate(value: string, factor: number) {
  const script = value
    .replaceAll("var(--ppx)", String(factor))
    .replace(/px|calc/g, "")
    .replaceAll("round(down,", "floor(");
  const floor = (exact: number, step: number) => Math.floor(exact / step) * step;
  const clamp = (low: number, exact: number, high: number) => Math.max(low, Math.min(exact, high));
  return new Function("floor", "clamp", `return ${script}`)(floor, clamp);
}

test("a style sheet's sizes are those of the code, within a tenth of a pixel", () => {
  for (const width of [320, 360, 375, 390, 414, 600, 768, 1024]) {
    vi.stubGlobal("innerWidth", width);
    const factor = pixelsNow(1000) / 1000;
    for (const size of [0.5, 1, 4, 12.5, 16, 24, 31, 33, 40, 207]) {
      const { css } = postcss([plugin]).process(`a { width: ${size}ppx; }`, { from: undefined });
      const written = evaluate(/width: (.*);/.exec(css)![1]!, factor);
      expect(Math.abs(written - pixelsNow(size)), `${size}ppx at ${width}`).toBeLessThan(0.11);
    }
  }
});

test("other units and places", () => {
  const { css } = postcss([plugin]).process("a { margin: -4ppx 6rpx; border: 0.5spx solid; }", { from: undefined });
  expect(css).toContain("margin: calc(-1 * round(down, 4 * var(--ppx)");
  expect(css).toContain("calc(6 * var(--rpx))");
  expect(css).toContain("border: calc(0.5 * var(--spx)) solid");
});
