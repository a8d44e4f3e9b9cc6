import { median } from "./measure.ts";
import type { Phone } from "./phone.ts";

/** Clearly more than half of the screen apart, also without the way that a finger goes before the pages follow. */
const LOW = { x: 195, y: 760 };
const HIGH = { x: 195, y: 140 };

/** The browser takes the pages over from the finger, also where the next video has begun under it, in milliseconds. */
const TAKEOVER = 100;

export interface Swiped {
  /** From the finger's lift until the next video plays; none when it has begun under the finger. */
  start: number;
  /** The longest time from one frame to the next, from the touch until the next video plays on a page let go. */
  longestFrame: number;
  /** The most video elements that were in the page. */
  elements: number;
}

/**
 * Waits until the pages lie still and one of them plays. A finger that catches them on their way may only bring them
 * back to the video that plays already: then no other one would ever begin.
 */
const rest = (phone: Phone) =>
  phone.frame.evaluate(async () => {
    const look = () => {
      const videos = [...document.querySelectorAll("video")];
      const isPlaying = videos.some(({ paused, readyState }) => !paused && readyState > 2);
      return isPlaying && videos.map((video) => video.getBoundingClientRect().top).join();
    };
    for (let before = look(), since = 0; since < 300; since += 50) {
      await new Promise((done) => setTimeout(done, 50));
      const now = look();
      if (!now || now !== before) since = -50;
      before = now;
    }
  });

/** Swipes up to the next video, or down to the one before, and waits until it plays. */
async function swipe(phone: Phone, isUp: boolean): Promise<Swiped> {
  await phone.frame.evaluate((takeover) => {
    const videos = () => [...document.querySelectorAll("video")];
    const old = videos().find((video) => !video.paused);
    let lift = 0;
    let play = 0;
    let last = 0;
    const found = { start: 0, longestFrame: 0, elements: 0 };
    self.swiped = new Promise((done) => {
      const options = { capture: true, passive: true };
      const onPlay = ({ target, timeStamp }: Event) => {
        if (target !== old) play ||= timeStamp;
      };
      const look = (time: number) => {
        if (last) found.longestFrame = Math.max(found.longestFrame, time - last);
        last = time;
        found.elements = Math.max(found.elements, videos().length);
        if (!lift || !play || time - lift < takeover) return requestAnimationFrame(look);
        document.removeEventListener("playing", onPlay, true);
        done({ ...found, start: Math.max(0, play - lift) });
      };
      document.addEventListener("playing", onPlay, options);
      addEventListener("touchstart", () => requestAnimationFrame(look), { ...options, once: true });
      addEventListener("touchend", ({ timeStamp }) => (lift = timeStamp), { ...options, once: true });
    });
  }, TAKEOVER);
  await (isUp ? phone.drag(LOW, HIGH) : phone.drag(HIGH, LOW));
  return phone.frame.evaluate(() => self.swiped);
}

/** Swipes through a dozen videos to and fro. */
export async function swipeOften(phone: Phone, times: number): Promise<Swiped> {
  const swipes: Swiped[] = [];
  for (let i = 0; i < times; i++) {
    await rest(phone);
    swipes.push(await swipe(phone, i % 20 < 10));
  }
  return {
    start: median(swipes.map(({ start }) => start)),
    longestFrame: median(swipes.map(({ longestFrame }) => longestFrame)),
    elements: Math.max(...swipes.map(({ elements }) => elements)),
  };
}

/** Opens the flow of the gallery. */
export async function openFlow(phone: Phone) {
  await phone.open("/velt/demo?section=videos");
  await phone.frame.waitForSelector('role=button[name="播放视频"]');
  await phone.tap('role=button[name="播放视频"]');
  await phone.frame.waitForSelector("text=第1个"); // a video of the list may play meanwhile
  await phone.page.waitForTimeout(1000);
}
