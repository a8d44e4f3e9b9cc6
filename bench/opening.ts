import type { Phone } from "./phone.ts";

/** How long whatever a tap sets off may move, in milliseconds. */
const MOVEMENT = 400;
/** After this time nothing comes any more. */
const LIMIT = 10_000;

export interface Opening {
  /** From the finger's lift to the end of the first frame that shows what it has opened. */
  firstFrame: number;
  /** The longest time from one frame to the next while it moves. */
  longestFrame: number;
}

/** Taps a control, and watches the frames from the first one in which the second selector finds something new. */
export async function tapAndWatch(phone: Phone, control: string, opened: string) {
  await watchOpening(phone, opened);
  await phone.tap(control);
  return phone.frame.evaluate(() => self.opening);
}

/** As `tapAndWatch`, for a page that the app opens. */
export async function openAndWatch(phone: Phone, page: string, opened: string) {
  await watchOpening(phone, opened, page);
  return phone.frame.evaluate(() => self.opening);
}

/** Watches what the next tap opens, or this page, which the app then opens at once. */
const watchOpening = (phone: Phone, opened: string, page?: string) =>
  phone.frame.evaluate(
    ([opened, movement, limit, page]) => {
      const found = () => [...document.querySelectorAll(opened)];
      const before = new Set(found());
      const frame = () => new Promise<number>(requestAnimationFrame);
      // A timer would wait until nothing moves any more.
      const painted = () => scheduler.postTask(() => {}, { priority: "user-blocking" });
      const watch = async ({ timeStamp }: { timeStamp: number }) => {
        let last = await frame();
        while (found().every((view) => before.has(view))) {
          last = await frame();
          if (performance.now() - timeStamp > limit) throw new Error(`The tap has not brought ${opened}`);
        }
        // While the page moves, frames can go before any task. Not awaited here: frames that nobody has asked for
        // meanwhile would seem to be missing.
        const firstFrame = Promise.race([painted(), frame()]).then(() => performance.now() - timeStamp);
        const end = last + movement;
        for (let longestFrame = 0; ; ) {
          const time = await frame();
          longestFrame = Math.max(longestFrame, time - last);
          last = time;
          if (time > end) return { firstFrame: await firstFrame, longestFrame };
        }
      };
      self.opening = new Promise((done) => {
        if (page) done(watch({ timeStamp: performance.now() }));
        else addEventListener("touchend", (event) => done(watch(event)), { capture: true, once: true });
      });
      if (page) void (parent as typeof self).host.open(page);
    },
    [opened, MOVEMENT, LIMIT, page] as const,
  );
