/*
 * Checks, on fake time, how long a list that has come is held back for what stands above it.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { wait } from "#packages/kt_foundation/wait.ts";
import { afterAbove } from "./after_above.ts";

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

// The patience of 500 ms counts from the list's own arrival, so the last case shows at 100 + 500 =
// 600.
it.each([
  { above: 50, list: 100, shownAt: 100 },
  { above: 300, list: 100, shownAt: 300 },
  { above: 9000, list: 100, shownAt: 600 },
])(
  "a list of $list ms shows after $shownAt, as what stands above it takes $above",
  async ({ above, list, shownAt }) => {
    const start = Date.now();
    const shown = afterAbove(
      wait(above),
      wait(list).then(() => "rows"),
    ).then((rows) => [rows, Date.now() - start]);
    await vi.runAllTimersAsync();
    expect(await shown).toEqual(["rows", shownAt]);
  },
);
