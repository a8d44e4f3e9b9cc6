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

/** Watches the page's frames and tasks until the function that it gives is called. */
export async function watchFrames(frame: Frame): Promise<() => Promise<Drawn>> {
  await frame.evaluate(() => {
    const times: number[] = [];
    const tasks = [0];
    const note = (time: number) => {
      times.push(time);
      next = requestAnimationFrame(note);
    };
    let next = requestAnimationFrame(note);
    const observer = new PerformanceObserver((list) => {
      for (const { duration } of list.getEntries()) tasks.push(duration);
    });
    observer.observe({ type: "longtask" });
    self.endWatch = () => {
      cancelAnimationFrame(next);
      observer.disconnect();
      const wanted = Math.round((times.at(-1)! - times[0]!) / (1000 / 60));
      const gaps = times.slice(1).map((time, i) => time - times[i]!);
      return {
        dropped: (100 * Math.max(0, wanted - gaps.length)) / wanted,
        longestFrame: Math.max(...gaps),
        longestTask: Math.max(...tasks),
      };
    };
  });
  return () => frame.evaluate(() => self.endWatch());
}
