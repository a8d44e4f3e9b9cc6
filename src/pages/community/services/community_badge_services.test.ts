/*
 * Checks how the badge, the square's counts and its red dot follow the service's figures. The host
 * and the HTTP client are replaced, while storage runs on an in-memory IndexedDB, so what a reader
 * has seen outlasts `forgetReader`. Tests steer through `userId` and `counts`, and compare the
 * triple from `shown`.
 */
import "fake-indexeddb/auto";
import { beforeEach, expect, test, vi } from "vitest";
import { dioManager } from "#core/http/dio_manager.ts";
import { forgetReader } from "#core/user/reader.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { communityBadgeServices as services } from "./community_badge_services.ts";
import { messageNotifier } from "./message_notifier.ts";

let userId: string;
/**
 * Left undefined, it makes the request fail.
 */
let counts: Record<string, number> | undefined;
const host = connectTestHost();
const told = vi.fn((method: string, _data: unknown) => method === "login.isLogin" && userId !== "0");
host.handle("app.channel", told);
host.handle("zq_data", () => userId);
vi.spyOn(dioManager.client, "send").mockImplementation(async () => {
  if (!counts) throw new Error("offline");
  return { data: { code: 0, data: counts } } as never;
});

const load = (replyCount: number, fansCount: number, likeCount: number, firstPostNum: number) => {
  counts = { replyCount, fansCount, likeCount, firstPostNum };
  return services.load();
};
const shown = () => [services.badge, messageNotifier.counts.replyCount, messageNotifier.showRedDot];

let reader = 0;
beforeEach(async () => {
  // A fresh id finds no stored counts from an earlier test, so this first load becomes what the
  // reader has seen: 1, 0, 5 and 7.
  forgetReader();
  userId = String(++reader);
  await load(1, 0, 5, 7);
});

test("counts what has come since the reader has looked, on every visit", async () => {
  expect(shown()).toEqual([0, 0, false]);
  // Replies give 3 - 1 = 2. Likes fell from 5 to 2, which lowers the seen count to 2, so the next
  // load adds 5 - 2 = 3 and the badge reaches 5.
  await load(3, 0, 2, 7);
  expect(shown()).toEqual([2, 2, false]);
  await load(3, 0, 5, 7); // likes that were taken back and come anew are new
  expect(shown()).toEqual([5, 2, false]);
  forgetReader();
  expect(shown()).toEqual([0, 0, false]);
  await load(3, 0, 5, 7);
  expect(shown()).toEqual([5, 2, false]);
});

test("what the reader opens is no longer new, and the app hears of it", async () => {
  await load(2, 0, 5, 9);
  messageNotifier.read("replyCount");
  // With the replies read, just the post number differs, 9 against 7, which gives -1 and the dot.
  expect(shown()).toEqual([-1, 0, true]);
  messageNotifier.readPosts(9);
  expect(shown()).toEqual([0, 0, false]);
  const unread = { isReadReply: false, isReadFans: false, isReadLike: false, firstPostNum: 0 };
  await vi.waitFor(() =>
    expect(told.mock.calls.filter(([method]) => method === "notifyCommunityMessage").map(([, data]) => data)).toEqual([
      { ...unread, isReadReply: true },
      { ...unread, firstPostNum: 9 },
    ]),
  );
});

test("nobody sees the news of the reader before, also when their own can't be loaded", async () => {
  await load(600, 2000, 600, 7);
  // Fans would give 2000 but are capped at 999.
  expect(services.badge).toBe(599 + 999 + 595);
  forgetReader();
  userId = "77";
  counts = undefined;
  await expect(services.load()).rejects.toThrow("offline");
  expect(shown()).toEqual([0, 0, false]);
  // The fake host answers that "0" is not logged in, so no counts are kept.
  userId = "0";
  await load(9, 9, 9, 9);
  expect(shown()).toEqual([0, 0, false]);
});
