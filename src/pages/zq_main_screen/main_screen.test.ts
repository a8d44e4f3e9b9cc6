// @vitest-environment happy-dom
import "fake-indexeddb/auto";
import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import { Application } from "#core/application.ts";
import { hibridge } from "#core/channels/channels.ts";
import { dioManager } from "#core/http/dio_manager.ts";
import { HiveSwitchTabbarKeys as KEYS } from "#core/storage/box_keys.ts";
import { HiveManager } from "#core/storage/hive_manager.ts";
import { KTRouter } from "#packages/ktrouter/router.ts";
import { GetWelfareStatus } from "#pages/welfare/services/get_welfare_status.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { Navigator } from "#toolkit/navigator.ts";
import { DailyFirstTab } from "./daily_first_tab.ts";
import { MainScreenStore } from "./main_screen_store.ts";

/**
 * Each test talks to the store through this one host, whose answers and record live in the
 * variables below.
 */
const host = connectTestHost();
let told: string[];
let teenStatus: unknown;
// Every request but those to /_listen is recorded in told, and all get the current teenStatus as
// their status. A test therefore sets teenStatus first and then makes the store ask.
host.handle("com.kostra.hibridge", (_method, { url }) => {
  if (!url.startsWith("/_listen")) told.push(url);
  return { code: 0, data: { status: teenStatus } };
});
/**
 * The event's name and query travel in the path: PopToRoot?url=/my reaches the listeners of
 * PopToRoot with url set to /my.
 */
const sendEvent = (event: string) => host.call("com.kostra.hibridge", "invoke", { url: `/_event/${event}` });
const root = new Navigator();
void root.push({ content: null });
const navigator = new Navigator({ root });
// This is routes[0] of the inner navigator, the route that PopToRoot pops back to. Both navigators
// are shared by all tests, while dialogs are pushed on root.
void navigator.push({ name: "/_main", content: null });

beforeEach(() => {
  told = [];
  teenStatus = 0;
});

describe("the tabs", () => {
  let store: MainScreenStore;
  let end: () => void;
  const selected: string[] = [];
  beforeEach(async () => {
    selected.length = 0;
    store = new MainScreenStore((tab) => selected.push(tab));
    end = store.start(navigator);
    // The question that start sends is recorded as well. So told is emptied only after its answer
    // has come, or it would stand among the events that a test compares.
    await vi.waitFor(() => expect(store.isTeenMode).toBe(false));
    told = [];
  });
  afterEach(() => end());

  it("tell the host what the reader chooses, not what a URL does", async () => {
    // The second call finds its tab already shown and does nothing. The URL /my?x=1 is matched by
    // its path and keeps its query in the store's url, while /my/setting is no tab's path and
    // changes nothing.
    store.onSelectTabbar(3, true);
    store.onSelectTabbar(3, true);
    store.changeSelectedByUrl("/my?x=1");
    store.changeSelectedByUrl("/my/setting");
    expect([store.currentIndex, store.url, selected]).toEqual([4, "/my?x=1", ["福利", "我的"]]);
    // Choosing tab 3 passes true for isUserAction and is sent with its encoded path. The move to
    // tab 4 came from a URL and sends nothing.
    await vi.waitFor(() => expect(told).toEqual(["/_event/onSelectTabbar?index=3&url=%2Fwelfare"]));
  });

  it("follow the host back to the first page, and no question of another page or tab stays over it", async () => {
    void root.push({ content: null, look: "dialog", opener: navigator.top!.context });
    void navigator.push({ content: null });
    // The top of root is read only in the second round, when it is the dialog just pushed, so the
    // last dialog has another dialog as its opener. With the one opened by the first page, three
    // dialogs now lie on root.
    for (const { top } of [navigator, root]) void root.push({ content: null, look: "dialog", opener: top!.context });
    await sendEvent("PopToRoot?url=/bookshelf");
    expect([store.currentIndex, navigator.routes.length, root.routes.length]).toEqual([1, 1, 1]);
    void navigator.push({ content: null });
    // Without a url the pages are popped all the same, and the tab stays at 1.
    await sendEvent("PopToRoot");
    expect([store.currentIndex, navigator.routes.length]).toEqual([1, 1]);
  });

  it("are fewer in teen mode, however they are chosen", async () => {
    // Tab 2 is for adults, so switching teen mode on falls back to tab 0. The later URL of tab 3
    // is barred too, and since the host has answered by then it is not kept for later.
    store.onSelectTabbar(2);
    teenStatus = 1;
    await sendEvent("TeenModeUpdate");
    await vi.waitFor(() => expect([store.isTeenMode, store.currentIndex]).toEqual([true, 0]));
    await sendEvent("PopToRoot?url=/welfare");
    expect(store.currentIndex).toBe(0);
    // The text "1" is not taken for the number 1: this answer ends teen mode.
    teenStatus = "1";
    await sendEvent("TeenModeUpdate");
    await vi.waitFor(() => expect(store.isTeenMode).toBe(false));
  });
});

describe("teen mode", () => {
  // Runs after a failed test too, so that no later test inherits a stopped clock.
  afterEach(() => void vi.useRealTimers());

  it("holds for a host that takes its time to say, and the newest answer counts", async () => {
    vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
    const answers: ((status: number | Error) => void)[] = [];
    const ask = vi.spyOn(hibridge, "ask").mockImplementation(
      () =>
        new Promise((done, fail) => {
          // Each question stays open until the test settles it, in whatever order it likes: a
          // number answers, an Error fails.
          answers.push((status) => (status instanceof Error ? fail(status) : done({ status })));
        }),
    );
    const store = new MainScreenStore(() => {});
    const end = store.start(navigator);
    const seen = [store.isTeenMode];
    vi.advanceTimersByTime(1500);
    seen.push(store.isTeenMode);
    await sendEvent("TeenModeUpdate");
    // The newer question is answered first. The 0 that follows belongs to the older one and must
    // not undo the 1.
    answers[1]!(1);
    answers[0]!(0);
    await answers;
    seen.push(store.isTeenMode);
    await sendEvent("TeenModeUpdate");
    answers[2]!(new Error("busy"));
    await answers;
    seen.push(store.isTeenMode);
    // Unknown at first, taken for on after 1500 ms, on by the newest answer, and still on after
    // the failure, because a host that has answered once keeps its last answer.
    expect(seen).toEqual([undefined, true, true, true]);
    end();
    ask.mockRestore();
  });

  it("ends with the tab that was asked for last before the host has said no, unless the reader has begun", async () => {
    vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
    let answer!: (mode: { status: number }) => void;
    const ask = vi.spyOn(hibridge, "ask").mockImplementation(() => new Promise((done) => (answer = done)));
    const shown: number[] = [];
    const showStore = (store: MainScreenStore) => store.changeSelectedByUrl("/store");
    // In each round tab 3 is asked for, then 1500 ms without an answer lead to tab 0 while
    // /welfare is kept. With nothing in between, the answer 0 leads back to tab 3. A touch drops
    // the kept URL, and so does /store, although tab 0 is already shown.
    for (const begin of [() => {}, () => dispatchEvent(new Event("pointerdown")), showStore]) {
      const store = new MainScreenStore(() => {});
      const end = store.start(navigator);
      store.changeSelectedByUrl("/welfare");
      vi.advanceTimersByTime(1500);
      shown.push(store.currentIndex);
      begin(store);
      answer({ status: 0 });
      await vi.waitFor(() => expect(store.isTeenMode).toBe(false));
      shown.push(store.currentIndex);
      end();
    }
    expect(shown).toEqual([0, 3, 0, 0, 0, 0]);
    ask.mockRestore();
  });
});

describe("the day's first tab", () => {
  const opened: string[] = [];
  // The spies and the router are set up once for this block, and the box is not emptied between
  // tests. What one test stores the next one finds, which is why later ones delete the date or set
  // it back.
  const status = vi.spyOn(GetWelfareStatus, "getWelfareStatus");
  vi.spyOn(dioManager.reportDevice, "postDeviceInfo").mockResolvedValue({} as never);
  // No routes are registered here, so each URL that is opened ends up in the list.
  Application.router = new KTRouter({ notFoundHandler: (_, url) => opened.push(url) });
  const open = () => new DailyFirstTab(navigator.top!.context).switchTabbarEveryDay();
  const stored = async () => {
    const box = await HiveManager.appBox;
    return [box.get(KEYS.checkOnceSwitchTabbarDateKey), box.get(KEYS.notFirstTimeSwitchTabbarUrlKey)];
  };
  beforeEach(() => {
    opened.length = 0;
    status.mockResolvedValue({ data: { firstUrl: "/store?catName=好", otherUrl: "/welfare" } } as never);
  });

  it("is asked of the service once a day, again after a failure, and then remembered", async () => {
    // Only the first call fails. It must leave neither date nor address behind, as the next call
    // has to ask again.
    status.mockRejectedValueOnce(new Error("offline"));
    const rule = new DailyFirstTab(navigator.top!.context);
    await rule.switchTabbarEveryDay();
    expect([opened, await stored()]).toEqual([[], [undefined, undefined]]);
    await rule.switchTabbarEveryDay();
    await rule.switchTabbarEveryDay();
    // Three calls open one page: the first failed, and the third adds nothing. The added parameter
    // follows an existing query with & and otherwise starts one with ?, as in the stored address
    // below.
    expect(opened).toEqual(["/store?catName=%E5%A5%BD&needPopToRoot=false"]);
    expect(await stored()).toEqual([expect.any(Date), "/welfare?needPopToRoot=false"]);
    await vi.waitFor(() => expect(told).toEqual(["/everyday/checkin", "/everyday/checkin"]));
    // A new instance on the same day opens the stored otherUrl, not firstUrl.
    await open();
    expect(opened[1]).toBe("/welfare?needPopToRoot=false");
  });

  it("keeps nothing of a reader who has gone meanwhile", async () => {
    await (await HiveManager.appBox).delete(KEYS.checkOnceSwitchTabbarDateKey);
    let answer!: (status: never) => void;
    status.mockImplementationOnce(() => new Promise((done) => (answer = done)));
    const rule = new DailyFirstTab(navigator.top!.context);
    const opening = rule.switchTabbarEveryDay();
    // The first question must be out before reloadSecondUrl asks, or that call would take the
    // pending answer. The older answer then arrives last, and /community has to survive it.
    await vi.waitFor(() => expect(answer).toBeDefined());
    status.mockResolvedValue({ data: { otherUrl: "/community" } } as never);
    await rule.reloadSecondUrl();
    answer({ data: { otherUrl: "/welfare" } } as never);
    await opening;
    expect(await stored()).toEqual([expect.any(Date), "/community?needPopToRoot=false"]);
  });

  it("begins anew the next day, but moves nobody who has gone somewhere before the answer", async () => {
    const yesterday = new Date(Date.now() - 86_400_000);
    await (await HiveManager.appBox).put(KEYS.checkOnceSwitchTabbarDateKey, yesterday);
    // An answer without any address leads to the bookshelf.
    status.mockResolvedValue({ data: {} } as never);
    await open();
    expect(opened).toEqual(["/bookshelf"]);
    // The date is set back in each round so that both begin as a new day. A touch or a move by the
    // host keeps the page from opening, yet both values are stored.
    for (const go of [() => dispatchEvent(new Event("pointerdown")), () => sendEvent("PopToRoot?url=/my")]) {
      await (await HiveManager.appBox).put(KEYS.checkOnceSwitchTabbarDateKey, yesterday);
      const rule = new DailyFirstTab(navigator.top!.context);
      const end = rule.start(undefined);
      await go();
      await rule.switchTabbarEveryDay();
      expect([opened, await stored()]).toEqual([["/bookshelf"], [expect.any(Date), expect.anything()]]);
      end();
    }
  });

  it("gives way to the page that the screen was opened for, while it is there", () => {
    vi.useFakeTimers();
    // Ended before its time is up, the first one opens nothing. The second is still there and
    // opens its page within 500 ms.
    const end = new DailyFirstTab(navigator.top!.context).start("/post/5");
    new DailyFirstTab(navigator.top!.context).start("/post/6");
    end();
    vi.advanceTimersByTime(500);
    expect(opened).toEqual(["/post/6"]);
    vi.useRealTimers();
  });
});
