/*
 * Follows one poll through fake time, with a load that fails each time, so it also shows that a
 * failure doesn't end the asking.
 */
import { runInAction } from "mobx";
import { expect, test, vi } from "vitest";
import { hibridge } from "#core/channels/channels.ts";
import { lifecycle } from "#toolkit/lifecycle.ts";
import { Poll } from "./poll.ts";

vi.spyOn(hibridge, "addListener").mockReturnValue(() => {});

test("the service is asked when the time has come, but not while the app is in the background", async () => {
  vi.useFakeTimers();
  const chance = vi.spyOn(Math, "random").mockReturnValue(0);
  const load = vi.fn().mockRejectedValue(new Error("There is no network."));
  const asked = async (minutes: number) => {
    load.mockClear();
    await vi.advanceTimersByTimeAsync(minutes * 60_000);
    return load.mock.calls.length;
  };
  const show = (state: "paused" | "resumed") => runInAction(() => lifecycle.set(state));
  const end = new Poll(load, 120_000).start();
  expect(load).toHaveBeenCalledOnce();
  // With a chance of 0 the period is exactly 2 minutes: asked at 2 and 4, next due at 6.
  expect(await asked(5)).toBe(2);
  show("paused");
  show("resumed"); // after a moment
  expect([await asked(0.9), await asked(0.2)]).toEqual([0, 1]);
  show("paused");
  expect(await asked(60)).toBe(0);
  show("resumed");
  chance.mockReturnValue(0.9);
  // Long overdue, it asks at once; the next time is 2 × (1 + 0.9 / 2) = 2.9 minutes later.
  expect([await asked(0), await asked(2.8), await asked(0.2)]).toEqual([1, 0, 1]);
  end();
  expect(await asked(10)).toBe(0);
});
