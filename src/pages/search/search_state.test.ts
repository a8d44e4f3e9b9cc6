/*
 * Drives SearchState through typing, searching and clearing, with the HTTP client replaced by
 * promises that each test answers by hand. That lets answers arrive late, out of order or not at
 * all. Typing goes through a faked clock, while calls to `input` skip the pause. Requests pile up
 * in one map that is not emptied between tests, so the first test, which compares all its keys,
 * has to run first.
 */
import "fake-indexeddb/auto";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { dioManager } from "#core/http/dio_manager.ts";
import { change, shelf } from "#pages/bookshelf/services/shelf.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { SearchState } from "./search_state.ts";

const host = connectTestHost();
host.handle("app.channel", () => "长夜, 推理 ,,");

/** The requests that wait for the service, by keyword. */
const asked = new Map<string, (items: object[]) => void>();
// Each request stays open until a test calls the function stored under its keyword. Asking for the
// same keyword again replaces that function.
vi.spyOn(dioManager.client, "send").mockImplementation(
  ({ query }: any) =>
    new Promise((answer) =>
      asked.set(query.keyword, (items) => answer({ data: { code: 0, data: { items } } } as never)),
    ),
);

const tag = (name: string) => ({ id: name, name, type: 3 });
/**
 * Shorter than the typing pause of 250, so this lets answers through without setting off a search
 * for text typed just before.
 */
const settle = () => vi.advanceTimersByTimeAsync(50);
const pause = () => vi.advanceTimersByTimeAsync(250);

let state: SearchState;
/**
 * Joins the field's text, the view and the suggestions into one string. With an empty field it
 * begins with a space, as in " start".
 */
const seen = () => {
  const { items = [] } = state.suggestions ?? {};
  const shown = typeof items === "string" ? [items] : items.map(({ name }) => name);
  return [state.text, state.view, ...shown].join(" ");
};

beforeEach(async () => {
  await import("#pages/bookshelf/services/book_shelf_manager.ts"); // else the first search would wait for its code
  shelf.show("reader", new Map());
  // Other timers stay real, so work that doesn't rest on these two functions still goes on by
  // itself.
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  state = new SearchState(false);
});
afterEach(() => {
  state.end();
  vi.useRealTimers();
});

test("suggestions follow the last text, whatever order their answers come in", async () => {
  state.type("c");
  // Composed text changes the field but leaves the pending "c" waiting; "长" then replaces it, so
  // neither "c" nor "chang" is asked for.
  state.type("chang", { isComposing: true });
  state.type("长");
  await pause();
  state.type("长夜");
  await pause();
  expect([...asked.keys()]).toEqual(["长", "长夜"]);
  asked.get("长夜")!([tag("长夜")]);
  await settle();
  asked.get("长")!([tag("长")]);
  await settle();
  expect(seen()).toBe("长夜 suggestions 长夜");
});

test("what was cleared or searched for stays, though answers and the typing pause come after it", async () => {
  state.type("灯");
  await pause();
  state.clear();
  asked.get("灯")!([tag("灯")]);
  await settle();
  expect(seen()).toBe(" start");

  state.type("灯火");
  await pause();
  state.type("灯火通明");
  // Searching drops the pending "灯火通明" but not the open request for "灯火". Its answer is still
  // stored, hidden behind the results.
  state.search("热门");
  await pause();
  asked.get("灯火")!([tag("灯火")]);
  await settle();
  expect(seen()).toBe("热门 results 灯火");
  state.input("热门的");
  expect(state.view).toBe("suggestions");
});

test("a reader hears when there are no suggestions for what they have typed, also after others", async () => {
  state.type("一品");
  await pause();
  asked.get("一品")!([tag("一品")]);
  await settle();
  const ask = vi.spyOn(dioManager.client, "send").mockRejectedValueOnce(new Error("no answer"));
  // The state rethrows a failed request from a promise that nobody awaits, so the error surfaces
  // as an unhandled rejection. The listener has to be in place before the request is made.
  const failure = expect(new Promise((_, fail) => process.once("unhandledRejection", fail))).rejects.toThrow(
    "no answer",
  );
  state.type("红楼");
  await pause();
  await settle();
  await failure;
  expect(seen()).toBe("红楼 suggestions failed");
  ask.mockClear();
  // The same word is asked for again because its last outcome was a failure; had it been a list,
  // no request would follow.
  state.input("红楼");
  expect([seen(), ask.mock.calls.length]).toEqual(["红楼 suggestions loading", 1]);
  state.input("一品红文");
  asked.get("一品红文")!([tag("一品红文")]);
  await settle();
  expect(seen()).toBe("红楼 suggestions 一品红文");
});

test.each([
  [false, "搜1 搜2 搜3 山河旧梦 山河 作者山"],
  [true, "山河旧梦 山河"],
])("own books stand before others, and only books where one is picked: %s", async (onlyBook, names) => {
  const own = change({ bookId: "1", bookName: "山河旧梦", status: 0 });
  shelf.show(
    "7",
    new Map([own, change({ bookId: "2", bookName: "海", status: 0 })].map((book) => [book.bookId!, book])),
  );
  state = new SearchState(onlyBook);
  state.input("山");
  // Book "1" is dropped as the reader's own, but "作者山" stays despite the same id, since only type
  // 1 is compared. "搜4" exceeds the limit of three searches.
  asked.get("山")!([
    { id: "1", name: "山河旧梦", type: 1 },
    { id: "3", name: "山河", type: 1 },
    { id: "1", name: "作者山", type: 2 },
    ...["搜1", "搜2", "搜3", "搜4"].map((name) => ({ id: name, name, type: 8 })),
  ]);
  await settle();
  expect(seen()).toBe(` suggestions ${names}`);
});
