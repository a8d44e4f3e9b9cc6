/*
 * Tests Controller with plain objects as tabs, listening on the application's event bus for what
 * it tells the main tab bar. A test moves a tab by setting its offset and calling sync, as the
 * scroll listener of BookStoreTab does.
 */
import { expect, it, vi } from "vitest";
import { GotoTopEvent, GotoTopSettingEvent } from "#components/events/goto_top_event.ts";
import { Application } from "#core/application.ts";
import { Controller } from "./controller.ts";

/**
 * Lets a timer turn pass, so that handlers of events fired before it have run.
 */
const settle = () => new Promise((done) => setTimeout(done));
const tabOf = (name: string, hasTopPicture = false) => ({ name, hasTopPicture, offset: 0, scrollToTop: vi.fn() });

it("offers the way to the top of the active tab only, once it is far from it", async () => {
  const told: boolean[] = [];
  Application.eventBus.on(GotoTopSettingEvent, ({ enable }) => told.push(enable));
  const store = new Controller();
  store.appear();
  const [index, other] = [tabOf("index"), tabOf("caTab")];
  store.attachTab(index);
  const detach = store.attachTab(other);
  store.setActiveTab("caTab");
  const scroll = (tab: typeof index, ...offsets: number[]) => {
    // The loop assigns each number straight to tab.offset before it syncs.
    for (tab.offset of offsets) store.sync(tab);
  };
  // Tells nothing, as caTab is active, but index keeps its 300 for when it becomes active.
  scroll(index, 300);
  scroll(other, 250, 251, 300, 250, 400);
  store.setActiveTab("index");
  Application.eventBus.fire(new GotoTopEvent("GotoCommunityTop"));
  Application.eventBus.fire(new GotoTopEvent("GotoStoreTop"));
  await settle();
  scroll(index, 0);
  store.setActiveTab("caTab");
  detach();
  await settle();
  // In order: appear, then 251, 250 and 400 on caTab. Switching to index at 300 changes nothing;
  // then come its 0, caTab still at 400, and the detached tab, which counts as 0.
  expect(told).toEqual([false, true, false, true, false, true, false]);
  expect([index.scrollToTop.mock.calls.length, other.scrollToTop.mock.calls.length]).toEqual([1, 0]);
});

it("leaves the main tab bar to the store in sight, and takes it back", async () => {
  const [below, above] = [new Controller(), new Controller()];
  const [own, others] = [tabOf("index"), tabOf("index")];
  below.appear();
  below.attachTab(own);
  own.offset = 900;
  below.sync(own);
  below.disappear();
  above.appear();
  above.attachTab(others);
  above.disappear();
  const told: boolean[] = [];
  // Events fired so far must be through before the listener is added, or they would be counted
  // too.
  await settle();
  Application.eventBus.on(GotoTopSettingEvent, ({ enable }) => told.push(enable));
  // Nothing has scrolled since, yet the offer must be repeated, as the other store has told the
  // bar false meanwhile.
  below.appear();
  Application.eventBus.fire(new GotoTopEvent("GotoStoreTop"));
  await settle();
  expect(told).toEqual([true]);
  expect([own.scrollToTop.mock.calls.length, others.scrollToTop.mock.calls.length]).toEqual([1, 0]);
});

it("tells whether the header lies on a picture", () => {
  const store = new Controller();
  const tab = tabOf("index", true);
  store.attachTab(tab);
  // Exactly 50 keeps the last answer: true when coming from 0, false when coming from 51.
  const isOnPicture = [0, 50, 51, 50, 49].map((offset) => {
    tab.offset = offset;
    store.sync(tab);
    return store.isTitleOnPicture;
  });
  expect(isOnPicture).toEqual([true, true, false, false, true]);
  store.attachTab(tabOf("caTab")); // only glimpsed
  expect(store.isTitleOnPicture).toBe(true);
  store.setActiveTab("caTab");
  expect(store.isTitleOnPicture).toBe(false);
});
