/*
 * Checks on a fake clock that each new call restarts the wait and that only the last action runs.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Debouncer } from "./debounce.ts";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test("runs the last action after the quiet time, unless cancelled", () => {
  const done: string[] = [];
  const debouncer = new Debouncer(250);
  for (const name of ["一", "二", "三"]) {
    debouncer.run(() => done.push(name));
    vi.advanceTimersByTime(100);
  }
  // The third call came at 200 and the clock is at 300, so its action is due at 450: 149 more is
  // just too early.
  vi.advanceTimersByTime(149);
  expect(done).toEqual([]);
  vi.advanceTimersByTime(1);
  expect(done).toEqual(["三"]);
  debouncer.run(() => done.push("四"));
  debouncer.cancel();
  vi.runAllTimers();
  expect(done).toEqual(["三"]);
});
