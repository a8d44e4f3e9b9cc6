/*
 * Counts the questions asked, so each number shows whether an answer was reused or fetched anew.
 */
import { expect, test, vi } from "vitest";
import { Ahead } from "./ahead.ts";

test("an answer asked for ahead serves one taker, while it is fresh and not forgotten", async () => {
  vi.useFakeTimers();
  let asked = 0;
  const ahead = new Ahead(async () => ++asked);

  ahead.ask();
  expect(await ahead.take()).toBe(1);
  expect(await ahead.take()).toBe(2);

  ahead.ask();
  vi.advanceTimersByTime(60_000);
  // Question 3 has outlived its 10 seconds, so taking asks a fourth.
  expect(await ahead.take()).toBe(4);

  ahead.ask();
  ahead.forget();
  expect(await ahead.take()).toBe(6);
  vi.useRealTimers();
});
