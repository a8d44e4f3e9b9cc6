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
 * Watches the page's frames and tasks while a finger moves over it, until the function that it gives is called. What the
 * benchmark itself does between two touches does not count, nor does what the page does while nothing moves.
 */
export async function watchFrames(frame: Frame): Promise<() => Promise<Drawn>> {
  await frame.evaluate(() => {
    const times: number[] = [];
    const tasks: PerformanceEntry[] = [];
    const drags: { start: number; end: number }[] = [];
    const note = (time: number) => {
      times.push(time);
      next = requestAnimationFrame(note);
    };
    let next = requestAnimationFrame(note);
    const options = { passive: true, capture: true };
    addEventListener("touchstart", ({ timeStamp }) => drags.push({ start: timeStamp, end: timeStamp }), options);
    addEventListener("touchmove", ({ timeStamp }) => (drags.at(-1)!.end = timeStamp), options);
    const observer = new PerformanceObserver((list) => tasks.push(...list.getEntries()));
    observer.observe({ type: "longtask" });
    self.endWatch = () => {
      cancelAnimationFrame(next);
      observer.disconnect();
      const isMoving = (time: number) => drags.some(({ start, end }) => start <= time && time < end);
      const frames = times.slice(1).flatMap((time, i) => (isMoving(times[i]!) ? time - times[i]! : []));
      const wanted = frames.reduce((sum, length) => sum + Math.round(length / (1000 / 60)), 0);
      return {
        dropped: (100 * (wanted - frames.length)) / wanted,
        longestFrame: Math.max(...frames),
        longestTask: Math.max(0, ...tasks.filter((task) => isMoving(task.startTime)).map((task) => task.duration)),
      };
    };
  });
  return () => frame.evaluate(() => self.endWatch());
}
