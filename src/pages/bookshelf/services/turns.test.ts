/*
 * Runs Turns on a fake clock with work that ends by hand, so both the running turn and the pause
 * can hold back the next.
 */
import { expect, test, vi } from "vitest";
import { Turns } from "./turns.ts";

test("who comes too soon shares one more turn, which begins after the last has ended, and after a pause", async () => {
  vi.useFakeTimers();
  let end = (_: number) => {};
  const work = vi.fn(() => new Promise<number>((done) => (end = done)));
  const turns = new Turns(work);
  const first = turns.take();
  const next = [turns.takeNext(), turns.takeNext()];
  await vi.advanceTimersByTimeAsync(8000);
  expect([work.mock.calls.length, turns.isFree]).toEqual([1, false]);
  end(1);
  expect(await first).toBe(1);
  await vi.advanceTimersByTimeAsync(1);
  expect(work).toHaveBeenCalledTimes(2);
  end(2);
  expect(await Promise.all(next)).toEqual([2, 2]);
  const last = turns.takeNext();
  // The second turn began just now, so 5001 ms are left: 4990 do not suffice, and the 20 after
  // end() pass the limit.
  await vi.advanceTimersByTimeAsync(4990);
  expect([work.mock.calls.length, turns.isFree]).toEqual([2, false]);
  turns.end();
  await vi.advanceTimersByTimeAsync(20);
  expect([await last, work.mock.calls.length]).toEqual([undefined, 2]);
});
