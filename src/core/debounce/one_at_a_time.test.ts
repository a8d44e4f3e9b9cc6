/*
 * Checks that a run under way blocks the next one, and that a failure frees the way again.
 */
import { expect, test, vi } from "vitest";
import { OneAtATime } from "./one_at_a_time.ts";

test("a second tap does nothing until the first is done with, however that ends", async () => {
  const taps = new OneAtATime();
  let fail = (_: Error) => {};
  const answer = new Promise<void>((_, reject) => {
    fail = reject;
  });
  const send = vi.fn(() => answer);
  const sent = taps.run(send);
  await taps.run(send);
  expect([send.mock.calls.length, taps.isRunning]).toEqual([1, true]);
  fail(new Error("offline"));
  await expect(sent).rejects.toThrow("offline");
  // `answer` is already rejected, so this run fails as well, but `send` is called a second time.
  await expect(taps.run(send)).rejects.toThrow("offline");
  expect(send).toHaveBeenCalledTimes(2);
});
