// @vitest-environment happy-dom
import { act } from "react";
import { createRoot } from "react-dom/client";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Countdown } from "./countdown.tsx";
import { remainify } from "./remainify.ts";

beforeEach(() => {
  vi.stubGlobal("IS_REACT_ACT_ENVIRONMENT", true);
  vi.useFakeTimers();
});
afterEach(() => void vi.useRealTimers());

/** Lets the reader see what is on the page, or not. */
let look: (isSeen: boolean) => void;
vi.stubGlobal(
  "IntersectionObserver",
  class {
    targets = new Set<Element>();
    observe = (target: Element) => this.targets.add(target);
    unobserve = (target: Element) => this.targets.delete(target);
    constructor(take: (entries: object[]) => void) {
      const [whole, none] = [new DOMRect(0, 0, 9, 9), new DOMRect()];
      look = (isSeen) =>
        take(
          [...this.targets].map((target) => ({
            target,
            boundingClientRect: whole,
            intersectionRect: isSeen ? whole : none,
          })),
        );
    }
  },
);

test.each([
  [0, "00:00:00"],
  [59, "00:00:59"],
  [3723, "01:02:03"],
  [86_400, "1天 00:00:00"],
  [93_784, "1天 02:03:04"],
  [-0.5, "00:00:00"],
])("%s seconds are written as %s", (seconds, text) => {
  expect(remainify(seconds * 1000).remainStr).toBe(text);
});

test("counts down to zero while it is seen, and starts again only with another time", async () => {
  const box = document.createElement("div");
  const root = createRoot(box);
  const show = (duration: number, since?: number) =>
    act(async () =>
      root.render(<Countdown duration={duration} since={since} builder={(left) => <b>{left / 1000}</b>} />),
    );
  const pass = async (seconds: number) => {
    await act(async () => void vi.advanceTimersByTime(seconds * 1000));
    return box.textContent;
  };
  await show(3000);
  await act(async () => look(true));
  expect([await pass(0), await pass(1)]).toEqual(["3", "2"]);
  await show(3000);
  expect([await pass(1), await pass(1), await pass(5)]).toEqual(["1", "0", "0"]);
  expect(vi.getTimerCount()).toBe(0);
  await show(1500);
  expect([await pass(1), await pass(1)]).toEqual(["0.5", "-0.5"]);
  await show(9000, Date.now() - 4000); // a row that comes back into sight
  expect([await pass(0), await pass(1)]).toEqual(["5", "4"]);
  vi.setSystemTime(Date.now() - 3600_000); // the phone's clock is put right
  expect([await pass(1), await pass(1)]).toEqual(["3", "2"]);
  await act(async () => look(false));
  expect(vi.getTimerCount()).toBe(0);
  expect(await pass(2)).toBe("2");
  await act(async () => look(true));
  expect(await pass(0)).toBe("0");
  await show(9000, Date.now() - 4505); // between two of its seconds
  vi.setSystemTime(Date.now() + 10); // a busy phone is late
  expect([await pass(0), await pass(1), await pass(1)]).toEqual(["5", "4", "3"]);
  await act(async () => root.unmount());
  expect(vi.getTimerCount()).toBe(0);
});
