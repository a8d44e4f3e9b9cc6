/*
 * Exercises the membership tab's two memories against an in-memory IndexedDB: whether the service
 * has ever said yes, and when the tab was last opened by force. Both keys are removed before each
 * test, but the armed flag and the set of watchers live in the module and carry over.
 */
import "fake-indexeddb/auto";
import { beforeEach, expect, it, vi } from "vitest";
import { Storage } from "#core/storage/storage.ts";
import { api } from "./api.ts";
import { BookStoreMembership } from "./book_store_membership.ts";

const { isShow, enableForceEnter, checkForceEnter, watchForceEnter } = BookStoreMembership;
const SHOWN = "BOOK_STORE_SHOW_MEMBER";
const LAST_FORCED = "BOOK_STORE_FORCE_ENTER_MEMBER_TIME";
const WEEK = 604_800_000;

beforeEach(() => Storage.removeItems([SHOWN, LAST_FORCED]));

// The first call meets the rejection and the second stores the yes in the background, so both
// still give false. The later 0 changes nothing, because a stored 1 is returned before the service
// is asked.
it("shows the tab from the opening after the service's first yes on, for good", async () => {
  const ask = vi.spyOn(api, "getStoreMember");
  ask.mockRejectedValueOnce(new Error("offline"));
  ask.mockResolvedValue({ data: { isShow: 1 } } as never);
  expect([await isShow(), await isShow()]).toEqual([false, false]);
  await vi.waitFor(async () => expect(await isShow()).toBe(true));
  ask.mockResolvedValue({ data: { isShow: 0 } } as never);
  expect(await isShow()).toBe(true);
});

it("opens the tab once for each visit to the membership page, and once a week at most", async () => {
  const now = Date.now();
  // A frozen clock keeps the ages exact: at WEEK the tab stays shut, at WEEK + 1 it opens.
  vi.spyOn(Date, "now").mockReturnValue(now);
  const enter = vi.fn();
  const stop = watchForceEnter(enter);
  const check = async (age?: number) => {
    enter.mockClear();
    if (age !== undefined) await Storage.setItem(LAST_FORCED, now - age);
    enableForceEnter();
    // The first call disarms before its first await, so the second returns at once and `enter`
    // runs once.
    await Promise.all([checkForceEnter(), checkForceEnter()]);
    return enter.mock.calls.length;
  };
  expect([await check(), await check(WEEK), await check(WEEK + 1)]).toEqual([1, 0, 1]);
  await Storage.removeItem(LAST_FORCED);
  // Nothing has armed it since the last check, so the count stays at 1 even with no stored time.
  await checkForceEnter();
  expect(enter).toHaveBeenCalledOnce();
  stop();
  // Without a watcher the check still uses up the week: the time is stored though nothing opened.
  expect([await check(), await Storage.getItem(LAST_FORCED)]).toEqual([0, now]);
});
