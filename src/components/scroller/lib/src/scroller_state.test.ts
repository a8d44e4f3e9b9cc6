/*
 * Checks the order of loads in `ScrollerState` without a DOM. `makeFrame` plays the page and
 * records which pages were asked for and which answers still counted; the tests then move a fake
 * clock between the steps and compare these lists and the controller's statuses. The times build
 * on an answer after 10 ms and a pause of 50 ms before each look at whether more pages are wanted.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type ScrollerLoad, ScrollerState, type ScrollerView } from "./scroller_state.ts";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());
const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));
/**
 * The async variant also lets promises settle between timers, without which the next step of a
 * load would never set its own timer.
 */
const wait = (time: number) => vi.advanceTimersByTimeAsync(time);

/** A frame whose page answers after 10 ms; `asked` are the pages asked for, `stored` those that still counted. */
function makeFrame(options: Partial<ScrollerView> & { answer?: (load: ScrollerLoad) => Promise<unknown> } = {}) {
  // `view` is spread last, so a test can replace `autoload` or add `minPages` and `onRefresh`.
  const { answer = async () => {}, ...view } = options;
  const asked: number[] = [];
  const stored: number[] = [];
  const frame = new ScrollerState({
    autoload: true,
    async onLoad(load) {
      asked.push(load.pageIndex);
      await pause(10);
      await answer(load);
      // Does what a page has to do: an answer whose signal is aborted is dropped by the page, not
      // by the frame.
      if (!load.signal?.aborted) stored.push(load.pageIndex);
    },
    ...view,
  });
  return { frame, asked, stored, controller: frame.controller };
}

/**
 * A function, so that each rejection arises when a load awaits it and none is left unhandled.
 */
const fail = () => Promise.reject(new Error("no answer"));

test("after page 1 it goes on until the wanted number of pages is there, or the list ends", async () => {
  const { frame, asked, controller } = makeFrame({ minPages: 3 });
  void frame.start();
  // Page 1 is there at 10 ms and page 2 is asked for at 60. That one ends at 70, so page 3 goes
  // out at 120 and ends at 130; the last pause runs until 180, and only then does "loading" become
  // "completed".
  await wait(60);
  expect(asked).toEqual([1, 2]);
  await wait(60);
  expect([asked.length, controller.emptyStatus]).toEqual([3, "loading"]);
  await wait(60);
  expect([asked, controller.emptyStatus]).toEqual([[1, 2, 3], "completed"]);

  frame.update({ ...frame.view, noMore: true }); // what a page stores reaches the frame during the pause
  void frame.onReload();
  await wait(200);
  expect(asked).toEqual([1, 2, 3, 1]);
});

test("whoever wants the next page while it loads shares that load", async () => {
  const { frame, asked } = makeFrame({ minPages: 2 });
  void frame.start();
  // At 55 ms page 1 is there and the pause runs until 60. The first call asks for page 2, the
  // second returns because the footer is loading, and the top-up at 60 joins the same promise.
  await wait(55);
  void frame.onLoadMore(); // a short list fills itself
  void frame.onLoadMore();
  await wait(100);
  expect(asked).toEqual([1, 2]);
  expect(frame.pageIndex).toBe(2);
});

test("a page that could not be loaded is asked for again; after a failed refresh that is page 1", async () => {
  let isFailing = false;
  const { frame, asked, controller } = makeFrame({ answer: () => (isFailing ? fail() : Promise.resolve()) });
  const more = async () => {
    void frame.onLoadMore();
    await wait(20);
  };
  void frame.start();
  await wait(100);
  await more();
  isFailing = true;
  await more();
  expect(controller.footerStatus).toBe("failed");
  isFailing = false;
  await more();
  // The failure left `pageIndex` at 2, so the next attempt asks for 3 again.
  expect([asked, controller.footerStatus]).toEqual([[1, 2, 3, 3], "idle"]);

  isFailing = true;
  void frame.onReload();
  expect(controller.headerStatus).toBe("refreshing");
  await wait(100);
  expect([controller.headerStatus, controller.emptyStatus]).toEqual(["failed", "failed"]);
  isFailing = false;
  await more();
  await more();
  // The failed refresh leaves `pageIndex` at 0. The next load is thus page 1, which also mends the
  // empty status, and the one after it is page 2.
  expect(asked.slice(4)).toEqual([1, 1, 2]);
  expect(controller.emptyStatus).toBe("completed");
});

test("an answer that a newer page 1 has overtaken stores nothing and leaves the counter alone", async () => {
  const { frame, stored, controller } = makeFrame({ answer: ({ pageIndex }) => pause(pageIndex === 2 ? 300 : 0) });
  void frame.start();
  await wait(100);
  void frame.onLoadMore();
  void frame.onReload();
  void frame.onLoadMore(); // not before it is known what page 1 holds
  await wait(500);
  // Page 2 answers about 300 ms after the reload has aborted its signal. Its late end must neither
  // raise `pageIndex` to 2 nor touch the footer, which the reload has set to "idle".
  expect([stored, frame.pageIndex, controller.footerStatus]).toEqual([[1, 1], 1, "idle"]);
});

test("a retry is seen for a second, however fast it fails", async () => {
  const { frame, controller } = makeFrame({ autoload: false, answer: fail });
  void frame.onEmptyLoad();
  // The load fails after 10 ms, but its result waits for the pause of 1000 ms beside it: still
  // hidden at 990, shown at 1010.
  await wait(990);
  expect(controller.emptyStatus).toBe("loading");
  await wait(20);
  expect(controller.emptyStatus).toBe("failed");
});

test("a refresh by the page gives its result and ends what it has overtaken", async () => {
  const onRefresh = vi.fn(async () => "new");
  const { frame, asked, controller } = makeFrame({ onRefresh });
  void frame.start();
  // Resolves without moving the clock, as `onRefresh` waits for no timer; the page 1 from `start`
  // is still under way and is aborted.
  await expect(frame.refresh()).resolves.toBe("new");
  expect(onRefresh).toHaveBeenCalledWith({}, expect.objectContaining({ pageIndex: 1 }));
  expect([asked, frame.pageIndex, controller.emptyStatus]).toEqual([[1], 1, "completed"]);
});

test("the end of the list outlasts the load that brought it", async () => {
  const { frame, controller } = makeFrame();
  void frame.start();
  await wait(100);
  void frame.onLoadMore();
  // The end arrives while page 2 loads. The load then reports "idle", which must not hide
  // "noMore".
  frame.update({ ...frame.view, noMore: true });
  await wait(100);
  expect(controller.footerStatus).toBe("noMore");
  frame.update({ ...frame.view, noMore: false });
  expect(controller.footerStatus).toBe("idle");
});
