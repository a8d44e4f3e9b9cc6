import { measure, median } from "../measure.ts";
import { openAndWatch, tapAndWatch } from "../opening.ts";
import type { Phone } from "../phone.ts";

const TIMES = 5;
const SHEET = "[role=dialog] [role=tablist]";
const MOOD = 'role=button[name="甜滋滋"]';
/** By then a held mood lets as many pictures fly as it ever does. */
const FULL_SKY = 9000;

/** The share of frames that come late over two seconds, in percent. */
const droppedFrames = ({ frame }: Phone) =>
  frame.evaluate(async () => {
    const next = () => new Promise<number>(requestAnimationFrame);
    const start = await next();
    let [last, frames] = [start, 0];
    for (; last - start < 2000; frames++) last = await next();
    return Math.max(0, 100 * (1 - frames / Math.round((last - start) / (1000 / 60))));
  });

export default measure({
  rows: {
    first: { name: "a paragraph's comments over the app's reader: first frame, code to load", unit: "ms" },
    later: { name: "a paragraph's comments over the app's reader: first frame, later on", unit: "ms", atMost: 100 },
    tap: { name: "choosing a mood: longest frame while its pictures fly", unit: "ms", atMost: 32 },
    full: { name: "holding a mood: frames dropped while its pictures rain", unit: "%", atMost: 2 },
  },
  async module(phone) {
    await phone.open("/_main");
    await phone.host((host) => void host.open("/book/1/1"));
    await phone.page.waitForTimeout(1500);
    const openings = [];
    for (let i = 0; i < TIMES; i++) {
      if (i) await phone.back();
      openings.push(await openAndWatch(phone, "/modal/book/1/1/3/x?pageModel=2", SHEET));
      await phone.page.waitForTimeout(1000);
    }
    await phone.tap("text=心情");
    await phone.page.waitForTimeout(1000);
    const { longestFrame } = await tapAndWatch(phone, MOOD, "[data-sky]");

    const { x, y } = (await phone.frame.locator(MOOD).boundingBox())!;
    const touch = (type: "touchStart" | "touchEnd", touchPoints: { x: number; y: number }[]) =>
      phone.browser.send("Input.dispatchTouchEvent", { type, touchPoints });
    await touch("touchStart", [{ x: x + 20, y: y + 20 }]);
    await phone.page.waitForTimeout(FULL_SKY);
    const full = await droppedFrames(phone);
    await touch("touchEnd", []);
    return {
      first: openings[0]!.firstFrame,
      later: median(openings.slice(1).map(({ firstFrame }) => firstFrame)),
      tap: longestFrame,
      full,
    };
  },
});
