/*
 * Tests on which tab StoreTabs opens, which tabs it has and how it follows tab URLs. Membership
 * and the service's plan are mocked, while the last tab and the stored plan go through the real
 * storage code. That needs an IndexedDB, so the import that provides one comes first. Each store
 * is started by open and ended after its test.
 */
import "fake-indexeddb/auto";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { ChangeTabbarSelectedEvent } from "#components/main_tabs/main_tabs.ts";
import { Application } from "#core/application.ts";
import { HiveManager } from "#core/storage/hive_manager.ts";
import { individualization } from "#core/storage/individualization.ts";
import { Storage } from "#core/storage/storage.ts";
import { GetWelfareStatus } from "#pages/welfare/services/get_welfare_status.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { BookStoreMembership } from "../services/book_store_membership.ts";
import { StoreTabs } from "./store_tabs.ts";

const host = connectTestHost();
host.handle("com.kostra.hibridge", () => ({ code: 0 }));
const isShow = vi.spyOn(BookStoreMembership, "isShow");
const status = vi.spyOn(GetWelfareStatus, "getWelfareStatus");
const LAST_TAB = "BOOK_STORE_LAST_TAB";
const LAST_STATE = "BOOK_STORE_LAST_STATE";
/**
 * Stores listen on a shared bus; one left running would react to the requests of later tests.
 */
const ends: (() => void)[] = [];

function open(catName = "") {
  const store = new StoreTabs(catName);
  // Started as a first page, since others do not follow tab URLs.
  ends.push(store.start(true));
  return store;
}
async function opened(catName?: string) {
  const store = open(catName);
  await vi.waitFor(() => expect(store.initialTabName).toBeDefined());
  return store;
}
const request = (catName: string) =>
  Application.eventBus.fire(new ChangeTabbarSelectedEvent("TabbarSelected", `/store?catName=${catName}`));

beforeEach(async () => {
  isShow.mockResolvedValue(true);
  // Tests that need a plan from the service override this failure.
  status.mockRejectedValue(new Error("offline"));
  await Storage.removeItems([LAST_TAB, LAST_STATE]);
});
afterEach(() => {
  for (const end of ends.splice(0)) end();
});

const today = Date.now();
/**
 * The midnight at which today began, in milliseconds. A plan with this time counts as not yet used
 * today.
 */
const yesterday = new Date().setHours(0, 0, 0, 0);
// A state reads as first tab, later tab and time, joined by underscores. With yqTab_caTab, the
// midnight time opens yqTab and the present time caTab; an empty field leaves the choice to the
// last tab. A catName that the store has goes before all of these.
it.each([
  { opens: "recommend", when: "for the first time" },
  { opens: "yqTab", when: "for the first time that day", state: `yqTab_caTab_${yesterday}` },
  { opens: "caTab", when: "again that day", state: `yqTab_caTab_${today}` },
  { opens: "membership", when: "with nothing planned", state: `_caTab_${yesterday}`, last: "membership" },
  { opens: "index", when: "after a tab that is not reopened", state: `yqTab__${today}`, last: "caTab" },
  { opens: "recommend", when: "after a tab that is gone", state: "a_b", last: "short" },
  { opens: "index", when: "with a plan that can't be read", state: "yqTab_caTab_x", last: "membership" },
  { opens: "caTab", when: "for a tab", catName: "caTab", state: `yqTab__${yesterday}` },
  { opens: "index", when: "for no tab of its", catName: "short", state: `index__${yesterday}` },
])("opens on $opens $when", async ({ opens, catName, state, last }) => {
  if (state) await Storage.setItem(LAST_STATE, state);
  if (last) await Storage.setItem(LAST_TAB, last);
  const store = await opened(catName);
  expect(store.initialTabName).toBe(opens);
  // The store does not wait for this write, so the test has to poll for it.
  await vi.waitFor(async () => expect(await Storage.getItem(LAST_TAB)).toBe(opens));
});

it("opens for the first time where the service is about to lead the reader", async () => {
  status.mockResolvedValue({ data: { firstUrl: "/store?catName=yqTab" } } as never);
  expect((await opened()).initialTabName).toBe("yqTab");
});

it("leaves out what the reader does not have, and opens on the first tab in its place", async () => {
  isShow.mockResolvedValue(false);
  const box = await HiveManager.individualizationBox;
  await box.put("recommend", false);
  const store = await opened();
  expect([store.names, store.initialTabName]).toEqual([["index", "yqTab", "caTab"], "index"]);
  // Stands in for the tab bar's report. Without it the store would not know where the reader is
  // when its names change.
  store.didTabChanged("caTab");
  await individualization.choose("recommend", true); // in the settings, over the open store
  expect([store.names?.[0], store.initialTabName]).toEqual(["recommend", "caTab"]);
  store.didTabChanged("recommend");
  // The tab that shows is taken away, so the first remaining one takes its place.
  await individualization.choose("recommend", false);
  expect(store.initialTabName).toBe("index");
  // The cleanup before each test does not reach this box, so the choice would carry over.
  await box.delete("recommend");
});

it("follows tab URLs: while it opens by opening there, afterwards by moving there", async () => {
  let answer!: (isShown: boolean) => void;
  // Holds the membership answer back, so that the store does not know its names while the requests
  // come in.
  isShow.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const store = open();
  request("caTab");
  request("membership");
  await new Promise((done) => setTimeout(done));
  // Now the queued requests are replayed: caTab is taken, and membership, though asked for last,
  // is dropped because the reader lacks it.
  answer(false);
  await vi.waitFor(() => expect(store.initialTabName).toBe("caTab"));
  const moves: number[] = [];
  store.animateTo = (index) => moves.push(index);
  request("membership");
  request("index");
  // Without membership the names are recommend, index, yqTab and caTab, so index is at 1; the
  // request for membership moves nothing.
  await vi.waitFor(() => expect(moves).toEqual([1]));
});

it.each([
  ["/store?catName=yqTab", "/bookshelf", /^yqTab__\d+$/],
  ["", "/store?catName=caTab", /^_caTab_\d+$/],
])("keeps what the service plans for the next openings: %j, then %j", async (firstUrl, otherUrl, kept) => {
  status.mockResolvedValue({ data: { firstUrl, otherUrl } } as never);
  await opened();
  // The plan is loaded after a calm of 1000 ms, which would use up the default timeout of waitFor.
  await vi.waitFor(async () => expect(await Storage.getItem(LAST_STATE)).toMatch(kept), 3000);
});
