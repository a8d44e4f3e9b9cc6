import { expect, test, vi } from "vitest";
import { TabController } from "./tab_controller.ts";

test.each([
  [7, 3, 2],
  [-1, 3, 0],
  [1, 3, 1],
  [0, 0, 0],
])("tab %i of %i begins at %i", (initial, length, index) => {
  expect(new TabController(length, initial).index).toBe(index);
});

test("a swipe selects a tab when it has settled, a tap at once; pages count as shown from their first pixel", () => {
  const tabs = new TabController(5);
  const follower = vi.fn(() => ({ ...tabs.travel, index: tabs.index }));
  tabs.follow(follower);
  tabs.moveTo(0.25);
  expect(follower).toHaveLastReturnedWith({ from: 0, to: 1, fraction: 0.25, index: 0 });
  tabs.settleAt(1);
  expect(follower).toHaveLastReturnedWith({ from: 1, to: 2, fraction: 0, index: 1 });

  tabs.slideTo = vi.fn();
  tabs.animateTo(4);
  expect([tabs.index, tabs.settledIndex, tabs.isChanging]).toEqual([4, 1, true]);
  tabs.moveTo(3.25); // the page that leaves stands right before the one that comes
  expect(follower).toHaveLastReturnedWith({ from: 1, to: 4, fraction: 0.25, index: 4 });
  expect([...tabs.shown]).toEqual([0, 1, 4]);
  tabs.settleAt(4);
  expect([tabs.settledIndex, tabs.isChanging]).toEqual([4, false]);
});

test("the first tab stays as it is while its page is pulled past the edge", () => {
  const tabs = new TabController(2);
  tabs.moveTo(-0.25);
  expect(tabs.travel).toEqual({ from: 0, to: 1, fraction: 0 });
});

test("with fewer tabs than before the last one is selected, else the selected one stays", () => {
  const tabs = new TabController(4, 2);
  tabs.setLength(3);
  expect(tabs.index).toBe(2);
  tabs.setLength(1);
  expect(tabs.index).toBe(0);
});
