import "fake-indexeddb/auto";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { connectTestHost } from "#platform/test_host.ts";
import { api } from "./api.ts";
import { FeedCache } from "./feed_cache.ts";
import { toRows } from "./feed_rows.ts";
import { RecommendModel } from "./models.ts";
import { RecommendFeed, type RecommendLoadResult } from "./recommend_feed.ts";

const host = connectTestHost();
let userId: string;
host.handle("zq_data", () => userId);

const books = (ids: string, pinned = "") =>
  ids.split(" ").map((bookId) => ({ bookId, channelCopywriting: pinned.includes(bookId) ? "荐" : "" }));
const range = (name: string, count: number) => Array.from({ length: count }, (_, i) => `${name}${i + 1}`).join(" ");

interface Answer {
  header?: string;
  flow?: string;
  pinned?: string;
  title?: string;
}
const ask = vi.spyOn(api, "getRecommend");
/** What the service answers next. */
const answer = ({ header, flow, pinned, title = "荐" }: Answer) =>
  ask.mockResolvedValueOnce(
    RecommendModel.fromJson({
      data: {
        headerInfo: header && { title, displayNum: 8, items: books(header, pinned) },
        flowInfo: flow && { items: books(flow) },
      },
    }),
  );
const ids = (list: readonly { bookId?: string }[]) => list.map(({ bookId }) => bookId).join(" ");
const shape = ({ headerItems, newGroups, previousGroups }: RecommendLoadResult) =>
  [ids(headerItems), newGroups.map(ids), previousGroups.map(ids)] as const;
/** The parts that the service was asked for. */
const asked = () => ask.mock.calls.splice(0).map(([part]) => part);

let users = 0;
beforeEach(() => {
  userId = String(++users);
  vi.useFakeTimers({ toFake: ["Date"], now: new Date(2026, 4, 1, 12) });
  ask.mockReset().mockRejectedValue(new Error("offline"));
});
afterEach(() => vi.useRealTimers());

/** A feed of 12 books in the header and 20 below it. */
async function begin(pinned?: string) {
  const feed = new RecommendFeed();
  answer({ header: range("h", 12), flow: range("f", 20), pinned });
  const first = await feed.getFirstScreenData();
  expect(asked()).toEqual(["all"]);
  return { feed, first };
}

test("begins with everything, in groups of eight, and goes on with what is due", async () => {
  const { feed, first } = await begin();
  const groups = [range("f", 8), "f9 f10 f11 f12 f13 f14 f15 f16", "f17 f18 f19 f20"];
  expect(shape(first)).toEqual([range("h", 8), groups, []]);

  answer({ flow: "n1 n2" });
  expect(shape(await feed.getMoreData())).toEqual(["h9 h10 h11 h12 h1 h2 h3 h4", ["n1 n2"], groups]);
  expect(asked()).toEqual(["flow"]);
  for (let i = 0; i < 6; i++) {
    answer({ flow: `m${i}` });
    await feed.getMoreData();
  }
  const { newGroups, previousGroups } = await feed.getFirstScreenData(); // nothing is due, but it may ask for the flow
  expect([newGroups.length, previousGroups.length]).toEqual([0, 9]);
});

test("one pinned book leads the header; the others go", async () => {
  const { feed } = await begin("h1 h5 ");
  answer({ flow: "n" });
  expect(shape(await feed.getMoreData())[0]).toMatch(/^h1 /);
  expect(ids((await feed.getMoreData()).headerItems)).not.toContain("h5");
});

test("finds the feed of the last visit on the phone, below what is new", async () => {
  await begin();
  const again = new RecommendFeed();
  vi.setSystemTime(new Date(2026, 4, 1, 12, 29));
  answer({ header: "new", title: "" });
  const result = await again.getFirstScreenData();
  expect(asked()).toEqual(["header"]);
  expect([result.title, ids(result.headerItems), result.previousGroups.length]).toEqual(["荐", "new", 3]);
  expect(await again.shouldUpdateData()).toBe(false);
  vi.setSystemTime(new Date(2026, 4, 1, 12, 59));
  expect(await again.shouldUpdateData()).toBe(true);
});

test("another reader gets nothing of the feed, on screen or on the phone", async () => {
  const { feed } = await begin();
  const former = userId;
  userId = `other ${former}`;
  expect(await feed.shouldUpdateData()).toBe(true);
  expect(shape(await feed.getMoreData())).toEqual(["", [], []]); // the service is away
  answer({ header: "o1 o2", flow: "o3" });
  expect(shape(await feed.getMoreData())).toEqual(["o1 o2", ["o3"], []]);
  userId = former;
  answer({ header: "back" });
  answer({ flow: "n" });
  expect(shape(await feed.getMoreData())).toEqual(["back", ["n"], expect.objectContaining({ length: 3 })]);
  await (await FeedCache.open(former)).clear();
  expect((await FeedCache.open(former)).read()).toBeUndefined();
  expect((await FeedCache.open(`other ${former}`)).read()?.title).toBe("荐");
});

test("without an answer it shows what it holds, and says so", async () => {
  const { feed, first } = await begin();
  const { title, headerItems, previousGroups, newGroups, hasFailed } = await feed.getMoreData();
  expect([title, ids(headerItems), newGroups, hasFailed]).toEqual(["荐", range("h", 8), [], true]);
  expect(previousGroups).toEqual(first.newGroups);
});

test("a book that is waved off is replaced, or leaves its group, and does not come back", async () => {
  const { feed, first } = await begin();
  answer({ header: "h1 h2 h13" }); // the service has yet to hear of it
  expect((await feed.removeHeaderItem(first.headerItems[0]!))?.bookId).toBe("h9");
  await feed.removeFlowItem(first.newGroups[2]![0]!);
  expect((await feed.removeHeaderItem(first.headerItems[1]!))?.bookId).toBe("h10");

  // Also while a load is under way.
  let send = (_: RecommendModel) => {};
  ask.mockReset().mockReturnValue(new Promise((done) => (send = done)));
  const loading = feed.getMoreData();
  await vi.waitFor(() => expect(ask).toHaveBeenCalled());
  for (const book of first.newGroups[2]!.slice(1)) await feed.removeFlowItem(book);
  send(RecommendModel.fromJson({ data: {} }));
  const { headerItems, previousGroups } = await loading;
  expect(ids(headerItems)).toBe("h11 h12 h13 h3 h4 h5 h6 h7");
  expect(previousGroups.map(ids)).toEqual([range("f", 8), "f9 f10 f11 f12 f13 f14 f15 f16"]);
});

test("a header that shows all of its books asks for another", async () => {
  const feed = new RecommendFeed();
  answer({ header: "a b", flow: "f" });
  const { headerItems } = await feed.getFirstScreenData();
  await expect(feed.removeHeaderItem(headerItems[0]!)).rejects.toThrow("offline");
  answer({ header: "b c" });
  expect((await feed.removeHeaderItem(headerItems[0]!))?.bookId).toBe("c");
});

test("the rows of a load", () => {
  const group = (count: number) => range("b", count).split(" ") as never[];
  const rows = (newGroups: never[][], previousGroups: never[][]) =>
    toRows({ title: "", headerItems: [], newGroups, previousGroups })
      .map(({ kind }) => kind[0])
      .join("");
  expect(rows([group(8), group(3)], [group(4)])).toBe("hbbbbfpbbbrfe");
  expect(rows([], [group(5), group(1)])).toBe("hrbfpbe");
  expect(rows([], [])).toBe("he");
});

test("what comes for a reader who has logged out meanwhile stays out of the next one's feed", async () => {
  const feed = new RecommendFeed();
  let arrive!: (answer: RecommendModel) => void;
  ask.mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)));
  const former = feed.getFirstScreenData();
  await vi.waitFor(() => expect(ask).toHaveBeenCalled());
  userId = `next after ${userId}`;
  answer({ header: range("h", 12), flow: "f1" });
  const { headerItems } = await feed.getFirstScreenData();
  arrive(RecommendModel.fromJson({ data: { headerInfo: { items: books(range("old", 20)) } } }));
  await former;
  expect(await feed.removeHeaderItem(headerItems[0]!)).toMatchObject({ bookId: "h9" });
  expect(await feed.shouldUpdateData()).toBe(false);
});
