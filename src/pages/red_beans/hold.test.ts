/*
 * Runs Hold on fake timers, which also drive Date.now, so seconds of holding pass at once and each
 * bean's moment is exact.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Hold } from "./hold.ts";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

// Twelve beans: ten at 300 ms steps reach 3000, where the pace is chosen anew as 100, giving 3100
// and 3200. The twelfth returns false, so the remaining time adds none.
test("beans follow each other while the finger stays, then faster, until none is left", async () => {
  const hold = new Hold();
  let left = 12;
  const given: number[] = [];
  const start = Date.now();
  void hold.start(
    async () => true,
    () => {
      given.push(Date.now() - start);
      return --left > 0;
    },
  );
  await vi.advanceTimersByTimeAsync(10_000);
  expect(given.slice(0, 3)).toEqual([300, 600, 900]);
  expect(given.slice(-3)).toEqual([3000, 3100, 3200]);
});

// ask answers true only after 400 ms, but end has already raised the press count, so start returns
// before it sets a timer.
test("a finger that is lifted while the reader is asked about gives nothing", async () => {
  const hold = new Hold();
  const give = vi.fn(() => true);
  void hold.start(() => new Promise((done) => setTimeout(done, 400, true)), give);
  hold.end();
  await vi.advanceTimersByTimeAsync(5000);
  expect(give).not.toHaveBeenCalled();
});
