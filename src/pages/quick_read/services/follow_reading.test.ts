/*
 * Drives `followReading` with a bare event target in place of a list, and with fake timers, so
 * that no rest has to be waited for.
 */
import { expect, test, vi } from "vitest";
import { followReading } from "./follow_reading.ts";

test("offers the way to the top to readers who go back, or have come to the end", () => {
  vi.useFakeTimers();
  const scroller = Object.assign(new EventTarget(), { scrollTop: 0, clientHeight: 800, scrollHeight: 5000 });
  const offer = vi.fn();
  const end = followReading(scroller as unknown as HTMLElement, () => 300, offer);
  /** What is offered after the list has gone through these places and rested. */
  const after = (...places: number[]) => {
    for (const place of places) {
      scroller.scrollTop = place;
      scroller.dispatchEvent(new Event("scroll"));
    }
    vi.advanceTimersByTime(200);
    return offer.mock.lastCall?.[0] ?? false;
  };
  // The text begins at 300. Going back by 40 is too little, by 140 is more than the 100 needed.
  expect([after(10, 2000), after(1990, 1950), after(1940, 1800)]).toEqual([false, false, true]);
  // Reading on from 1810 withdraws the offer; 4200 is the end, since 5000 - 800 - 4200 is 0.
  expect([after(1810, 1900), after(2000, 4200), after(4190, 4000)]).toEqual([false, true, true]);
  expect(after(3900, 300)).toBe(false);
  end();
  expect(after(2000, 1000)).toBe(false);
  vi.useRealTimers();
});
