// @vitest-environment happy-dom
import "fake-indexeddb/auto";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { Storage } from "#core/storage/storage.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { api } from "../services/api.ts";
import { StoreMemberModel } from "../services/models/store_member.ts";
import { loadMemberZone } from "./load_member_zone.ts";

const KEY = "BOOK_STORE_MEMBER_CACHED_DATA";
const book = (bookId: string) => ({ bookId, bookName: bookId });
/**
 * Goes through the model's own decoding, as a real answer would. An empty array plays the list
 * that the service left out.
 */
const answer = (...[rank, recommend]: [string[], string[]]) =>
  StoreMemberModel.fromJson({
    data: {
      rankInfo: {
        title: "榜",
        items: [
          { rankName: "一", items: rank.map(book) },
          { rankName: "二", items: [] },
        ],
      },
      recommends: { title: "荐", items: recommend.map(book) },
    },
  });

const host = connectTestHost();
let userId = "7";
host.handle("zq_data", () => userId);

const ask = vi.spyOn(api, "getStoreMember");
/** What was said of the phone's lists, and the books of the first rank and of the recommendations that then show. */
async function load(...lists: [string[], string[]]) {
  ask.mockResolvedValueOnce(answer(...lists));
  const { items = [] } = await loadMemberZone();
  // Headings have neither `ranks` nor `items` among their props, so they add nothing here.
  const shown = items.flatMap(({ props }: any) => props.ranks?.[0].items ?? props.items ?? []);
  return [ask.mock.lastCall![0], ...shown.map(({ bookId }) => bookId)];
}

// Fakes the date alone: timers go on running for the storage that is awaited. Month 4 is May, so
// the clock stands a minute before midnight.
beforeEach(() => vi.useFakeTimers({ toFake: ["Date"], now: new Date(2026, 4, 1, 23, 59) }));
afterEach(async () => {
  vi.useRealTimers();
  await Storage.removeItem(KEY);
});

it("fills in the lists that the phone holds for this reader, until the day ends", async () => {
  expect(await load(["a"], ["b"])).toEqual([0, "a", "b"]);
  expect(await load([], [])).toEqual([1, "a", "b"]);
  // "c" replaces "a" in the record, while "b" is filled in from it once more.
  expect(await load(["c"], [])).toEqual([1, "c", "b"]);
  userId = "8";
  // Reader 7's record isn't used for reader 8, and an answer without lists has nothing to keep.
  expect(await load([], [])).toEqual([0]);
  userId = "7";
  vi.setSystemTime(new Date(2026, 4, 2, 0, 0));
  // A minute later it is another day: "c" no longer fills the empty rank.
  expect(await load([], ["d"])).toEqual([0, "d"]);
  // One list is enough for a record: the flag is 1 with only "d" in it.
  expect(await load([], [])).toEqual([1, "d"]);
});

it("says that it holds nothing while it does, or can't read it", async () => {
  expect(await load([], [])).toEqual([0]);
  expect(await load([], [])).toEqual([0]);
  // Reader and time fit, but a name is a number. The sound list is refused with it: "b" doesn't
  // show.
  const spoilt = { _userId: userId, _time: Date.now(), rank: [{ bookName: 5 }], recommend: [book("b")] };
  for (const stored of ["{", JSON.stringify(spoilt)]) {
    await Storage.setItem(KEY, stored);
    expect(await load(["a"], [])).toEqual([0, "a"]);
  }
});
