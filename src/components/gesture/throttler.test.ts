import { expect, test, vi } from "vitest";
import { Throttler } from "./throttler.ts";

test("taps count from the last one that went through", () => {
  const time = vi.spyOn(performance, "now");
  const throttler = new Throttler(1000);
  const ran: number[] = [];
  for (const now of [0, 400, 900, 1000, 1200, 2199, 2201]) {
    time.mockReturnValue(now);
    throttler.run(() => ran.push(now));
  }
  expect(ran).toEqual([0, 1200, 2201]);
});
