import { runInAction } from "mobx";
import { expect, test, vi } from "vitest";
import { hibridge } from "#core/channels/channels.ts";
import { lifecycle } from "#toolkit/lifecycle.ts";
import { communityBadgeServices } from "./community_badge_services.ts";
import { followNews } from "./follow_news.ts";

vi.spyOn(hibridge, "addListener").mockReturnValue(() => {});

test("news are asked for every two minutes, but not while the app is in the background", async () => {
  vi.useFakeTimers();
  const load = vi.spyOn(communityBadgeServices, "load").mockResolvedValue(true);
  const asked = async (minutes: number) => {
    load.mockClear();
    await vi.advanceTimersByTimeAsync(minutes * 60_000);
    return load.mock.calls.length;
  };
  const show = (state: "paused" | "resumed") => runInAction(() => lifecycle.set(state));
  const end = followNews();
  expect(load).toHaveBeenCalledOnce();
  expect(await asked(5)).toBe(2);
  show("paused");
  expect(await asked(60)).toBe(0);
  show("resumed");
  expect(load).toHaveBeenCalledOnce();
  expect(await asked(3)).toBe(1);
  end();
  expect(await asked(10)).toBe(0);
});
