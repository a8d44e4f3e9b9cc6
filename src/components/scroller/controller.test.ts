/*
 * Drives a ScrollerController on a fake clock, without any frame or page drawn. A test makes a
 * list with makeList, calls the controller as a frame would, moves the clock and compares the
 * pages asked for and stored with the statuses shown. The waits are chosen around the 10 ms of an
 * answer and the controller's own pauses, such as the 50 ms before it tops up, so a change to one
 * of those shifts what a test sees.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { lifecycle } from "#toolkit/lifecycle.ts";
import { ScrollerController, type ScrollerLoad, type ScrollerOptions } from "./controller.ts";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());
/**
 * Runs on the fake clock, so it ends only while a test moves that clock with wait; awaited in a
 * test's own body it would hang.
 */
const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));
const wait = (time: number) => vi.advanceTimersByTimeAsync(time);

/** A list whose page answers after 10 ms; `asked` are the pages asked for, `stored` those that still counted. */
function makeList(options: Partial<ScrollerOptions> & { answer?: (load: ScrollerLoad) => Promise<unknown> } = {}) {
  const { answer = async () => {}, ...rest } = options;
  const asked: number[] = [];
  const stored: number[] = [];
  const page: ScrollerOptions = {
    autoload: true,
    async onLoad(load) {
      asked.push(load.pageIndex);
      await pause(10);
      await answer(load);
      // The controller doesn't hold back a late answer itself. It only aborts the signal, and the
      // page has to look at it before it stores.
      if (!load.signal.aborted) stored.push(load.pageIndex);
    },
    ...rest,
  };
  const controller = new ScrollerController();
  // Options have to be there before start, which reads autoload from them.
  controller.update(page);
  return { controller, page, asked, stored };
}

const fail = () => Promise.reject(new Error("no answer"));

test("after page 1 it goes on until the wanted number of pages is there, or the list ends", async () => {
  const { controller, page, asked } = makeList({ minPages: 3 });
  controller.start();
  // Page 1 is there at 10 ms and page 2 is asked for at 60. Page 3 follows at 120 and is there at
  // 130, but the status waits for one more pause, until 180.
  await wait(60);
  expect(asked).toEqual([1, 2]);
  await wait(60);
  expect([asked.length, controller.emptyStatus]).toEqual([3, "loading"]);
  await wait(60);
  expect([asked, controller.emptyStatus]).toEqual([[1, 2, 3], "completed"]);

  controller.update({ ...page, noMore: true }); // what a page stores reaches the frame during the pause
  // Page 1 is loaded whatever noMore says, and sets the counter back from 3 to 1. Only noMore then
  // keeps the top-up from asking for pages 2 and 3 again.
  void controller.onReload();
  await wait(200);
  expect(asked).toEqual([1, 2, 3, 1]);
});

test("whoever wants the next page while it loads shares that load", async () => {
  const { controller, asked } = makeList({ minPages: 2 });
  controller.start();
  // Page 1 has been there since 10 ms and the top-up is due at 60, so the reader's call at 55
  // starts page 2 and the top-up joins it. The second call returns at once, as the footer already
  // says that it loads.
  await wait(55);
  void controller.onLoadMore(); // a short list fills itself
  void controller.onLoadMore();
  await wait(100);
  expect(asked).toEqual([1, 2]);
  expect(controller.pageIndex).toBe(2);
});

test("a page that could not be loaded is asked for again; after a failed pull the list goes on", async () => {
  let isFailing = false;
  const { controller, asked } = makeList({ answer: () => (isFailing ? fail() : Promise.resolve()) });
  const more = async () => {
    void controller.onLoadMore();
    await wait(20);
  };
  controller.start();
  await wait(100);
  await more();
  isFailing = true;
  // The counter stays at 2 when page 3 fails, so the next call asks for 3 again.
  await more();
  expect(controller.footerStatus).toBe("failed");
  isFailing = false;
  await more();
  expect([asked, controller.footerStatus]).toEqual([[1, 2, 3, 3], "idle"]);

  isFailing = true;
  void controller.onReload();
  expect(controller.headerStatus).toBe("refreshing");
  await wait(100);
  expect([controller.headerStatus, controller.emptyStatus]).toEqual(["failed", "failed"]);
  isFailing = false;
  await more();
  await more();
  // The failed pull has left the counter at 3, so the list goes on with 4, and that success also
  // clears the failed status.
  expect(asked.slice(4)).toEqual([1, 4, 5]);
  expect([controller.emptyStatus, controller.isOutdated]).toEqual(["completed", false]);
});

test("an answer that a newer page 1 has overtaken stores nothing and leaves the counter alone", async () => {
  const { controller, stored } = makeList({ answer: ({ pageIndex }) => pause(pageIndex === 2 ? 300 : 0) });
  controller.start();
  await wait(100);
  void controller.onLoadMore();
  // Aborts the signal of page 2, whose answer comes 310 ms after it was asked for and then finds
  // itself out of date.
  void controller.onReload();
  void controller.onLoadMore(); // not before it is known what page 1 holds
  await wait(500);
  expect([stored, controller.pageIndex, controller.footerStatus]).toEqual([[1, 1], 1, "idle"]);
});

test("a retry is seen for a second, however fast it fails; its rows don't wait", async () => {
  const { controller, page } = makeList({ autoload: false, onLoad: fail });
  void controller.onEmptyLoad();
  await wait(990);
  expect(controller.emptyStatus).toBe("loading");
  await wait(20);
  expect([controller.emptyStatus, controller.isOutdated]).toEqual(["failed", true]);
  controller.update({ ...page, onLoad: async () => {} });
  void controller.onEmptyLoad();
  // The new rows count as soon as page 1 is there, though the status goes on saying "loading"
  // until the second is over.
  await wait(1);
  expect(controller.isOutdated).toBe(false);
});

test("a refresh for another order gives its result, and nobody asks for page 2 before its page 1 is there", async () => {
  const onRefresh = vi.fn(async () => pause(50).then(() => "new"));
  const { controller, page, asked, stored } = makeList({ onRefresh });
  controller.start();
  controller.isPastStart = () => true;
  controller.goToStart = vi.fn();
  const refresh = controller.refresh({ order: 1 });
  // Lets the drawing message that refresh waits for arrive, so that its load has overtaken the
  // first one, still unanswered, before the next page is asked for.
  await wait(1);
  void controller.onLoadMore();
  await wait(200);
  await expect(refresh).resolves.toBe("new");
  expect(onRefresh).toHaveBeenCalledWith({ order: 1 }, expect.objectContaining({ pageIndex: 1 }));
  // The single page asked for is that of start, which was overtaken and stored nothing; onRefresh
  // bypasses onLoad and so leaves no trace in either list.
  expect([asked, stored, controller.pageIndex, controller.emptyStatus]).toEqual([[1], [], 1, "completed"]);
  expect(controller.goToStart).toHaveBeenCalledOnce();

  controller.update({ ...page, onRefresh: undefined, onLoad: fail });
  // The expectation is attached before the clock moves, as the promise fails during that wait and
  // would otherwise have nobody to handle it.
  const failure = expect(controller.refresh()).rejects.toThrow("no answer");
  await wait(1);
  await failure;
  expect([controller.isOutdated, controller.pageIndex]).toEqual([true, 0]);
  controller.update(page);
  // A retry goes through onLoad even where the page has an onRefresh, and 1100 ms outlast the
  // second for which it is shown.
  void controller.onEmptyLoad();
  await wait(1100);
  expect([controller.isOutdated, controller.pageIndex]).toEqual([false, 1]);
});

test("rows of another order don't stay for longer than a moment", async () => {
  const { controller, page } = makeList();
  controller.start();
  await wait(100);
  controller.update({ ...page, onLoad: () => pause(1000) });
  void controller.refresh();
  // Old rows may stay for 300 ms: at 290 they still show, at 310 they are hidden. The new page is
  // there at 1000 and the status settles 50 ms later.
  await wait(290);
  expect([controller.isOutdated, controller.emptyStatus]).toEqual([false, "completed"]);
  await wait(20);
  expect([controller.isOutdated, controller.emptyStatus]).toEqual([true, "loading"]);
  await wait(800);
  expect([controller.isOutdated, controller.emptyStatus]).toEqual([false, "completed"]);
});

test("a list that is loaded anew where it stands brings all its pages, and goes on after them", async () => {
  const loads: (number | undefined)[][] = [];
  const { controller } = makeList({ answer: async ({ pageIndex, pages }) => void loads.push([pageIndex, pages]) });
  controller.start();
  await wait(100);
  // Two turns, for pages 2 and 3.
  for (const _ of "23") {
    void controller.onLoadMore();
    await wait(20);
  }
  void controller.requestRefresh({ needMove: false });
  await wait(100);
  // One load brings all three pages, so the counter stays at 3 and the next page is 4. The header
  // stays idle, as nothing was pulled.
  expect([loads.at(-1), controller.headerStatus]).toEqual([[1, 3], "idle"]);
  void controller.onLoadMore();
  await wait(20);
  expect(loads.at(-1)).toEqual([4, undefined]);
});

test("whoever takes up the app in the morning sees today's list, once they look at it", async () => {
  let answer = async () => {};
  const { controller, asked } = makeList({ answer: () => answer() });
  let look = () => {};
  // Keeps the callback instead of calling it, so that the test decides when the reader sees the
  // list.
  controller.whenSeen = (then) => (look = then);
  const beAway = async (hours: number) => {
    lifecycle.set("paused");
    await wait(hours * 3_600_000);
    lifecycle.set("resumed");
  };
  controller.start();
  await wait(100);
  // One hour is less than the three after which a list is old, so no callback was left and look
  // does nothing.
  await beAway(1);
  look();
  await wait(100);
  expect(asked).toEqual([1]);
  await beAway(9);
  await wait(100);
  expect(asked).toEqual([1]);
  answer = fail; // a phone that wakes up may have no network yet
  look();
  await wait(100);
  expect(asked).toEqual([1, 1]);
  answer = async () => {};
  // No time has to pass here: after a failure the list counts as old at once.
  await beAway(0);
  look();
  await wait(100);
  expect(asked).toEqual([1, 1, 1]);

  for (let page = 2; page <= 11; page++) {
    void controller.onLoadMore();
    await wait(20);
  }
  // Drops the earlier callback, which would find the list old after nine hours and load it. With
  // the counter at 11, above the limit of 10, no new one may be set.
  look = () => {};
  await beAway(9); // so far down, readers would lose their place
  look();
  await wait(100);
  expect(asked.at(-1)).toBe(11);
});

test("the end of the list outlasts the load that brought it", async () => {
  const { controller, page } = makeList();
  controller.start();
  await wait(100);
  void controller.onLoadMore();
  // The end is told while page 2 still loads. That load then sets its own status to idle, which
  // must not hide the end.
  controller.update({ ...page, noMore: true });
  await wait(100);
  expect(controller.footerStatus).toBe("noMore");
  controller.update({ ...page, noMore: false });
  expect(controller.footerStatus).toBe("idle");
});
