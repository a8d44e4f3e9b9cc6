/*
 * Checks when the badge for a new policy shows, and that seeing the policy clears it and is
 * stored. The badge reads storage once, as its module is evaluated, so each case starts with fresh
 * modules.
 */
import "fake-indexeddb/auto";
import { expect, it, vi } from "vitest";

const SEEN = "privacyPolicyScreenTime";

/** The app starts, with this on the phone. */
async function start(seen?: Date) {
  vi.resetModules();
  const { Storage } = await import("#core/storage/storage.ts");
  // Has to be stored before the badge is imported, as its read begins with the import.
  await Storage.setItem(SEEN, seen);
  const { policyBadge } = await import("./policy_badge.ts");
  return { Storage, policyBadge };
}

it.each([
  { seen: undefined, isNew: true },
  { seen: new Date(2021, 7, 30), isNew: true },
  { seen: new Date(2021, 7, 31), isNew: false },
])("a reader who has seen the policy of $seen has a new one: $isNew", async ({ seen, isNew }) => {
  const { policyBadge } = await start(seen);
  await vi.waitFor(() => expect(policyBadge.isSet).toBe(isNew));
});

it("counts the policy as seen, also when it is the first page that opens", async () => {
  const { Storage, policyBadge } = await start();
  // markSeen waits for that first read itself, so a late answer cannot set the badge again.
  await policyBadge.markSeen();
  expect(policyBadge.isSet).toBe(false);
  expect(await Storage.getItem(SEEN)).toEqual(new Date(2021, 7, 31));
});
