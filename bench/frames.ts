import type { Frame } from "playwright-core";

/** What a page has drawn over a time. */
export interface Drawn {
  /** The share of frames that came late, in percent. */
  dropped: number;
  /** The longest time from one frame to the next. */
  longestFrame: number;
  /** The longest time in which the page could not answer; 0 when none took 50 ms. */
  longestTask: number;
}

/**
 * Watches the page's frames and tasks while a finger touches it, until the function that it gives is called. What the
 * benchmark itself does between two touches does not count.
 */
export async function watchFrames(frame: Frame): Promise<() => Promise<Drawn>> {
  await frame.evaluate(() => {
    const touches: { start: number; end: number }[] = [];
    const tasks: PerformanceEntry[] = [];
    let last = 0;
    let wanted = 0;
    let drawn = 0;
    let longestFrame = 0;
    const note = (time: number) => {
      next = requestAnimationFrame(note);
      if (last) {
        wanted += Math.round((time - last) / (1000 / 60));
        drawn++;
        longestFrame = Math.max(longestFrame, time - last);
      }
      last = touches.at(-1)?.end === Number.POSITIVE_INFINITY ? time : 0;
    };
    let next = requestAnimationFrame(note);
    const options = { passive: true, capture: true };
    addEventListener(
      "touchstart",
      ({ timeStamp }) => touches.push({ start: timeStamp, end: Number.POSITIVE_INFINITY }),
      options,
    );
    addEventListener("touchend", ({ timeStamp }) => (touches.at(-1)!.end = timeStamp), options);
    const observer = new PerformanceObserver((list) => tasks.push(...list.getEntries()));
    observer.observe({ type: "longtask" });
    self.endWatch = () => {
      cancelAnimationFrame(next);
      observer.disconnect();
      const isTouched = ({ startTime }: PerformanceEntry) =>
        touches.some(({ start, end }) => start <= startTime && startTime <= end);
      return {
        dropped: (100 * Math.max(0, wanted - drawn)) / wanted,
        longestFrame,
        longestTask: Math.max(0, ...tasks.filter(isTouched).map(({ duration }) => duration)),
      };
    };
  });
  return () => frame.evaluate(() => self.endWatch());
}
