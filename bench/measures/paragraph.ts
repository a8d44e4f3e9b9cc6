/*
 * Opens a paragraph's comments over the reader several times, then chooses a mood in them and at
 * last holds it down. The steps build on each other: the mood is tapped in the sheet that the last
 * opening left there.
 */
import { droppedWhileHeld } from "../holding.ts";
import { measure, median } from "../measure.ts";
import { openAndWatch, tapAndWatch } from "../opening.ts";

const TIMES = 5;
const SHEET = "[role=dialog] [role=tablist]";
const MOOD = 'role=button[name="甜滋滋"]';
/** By then a held mood lets as many pictures fly as it ever does. */
const FULL_SKY = 9000;

export default measure({
  rows: {
    first: { name: "a paragraph's comments over the app's reader: first frame, code to load", unit: "ms" },
    later: { name: "a paragraph's comments over the app's reader: first frame, later on", unit: "ms", atMost: 100 },
    tap: { name: "choosing a mood: longest frame while its pictures fly", unit: "ms", atMost: 32 },
    full: { name: "holding a mood: frames dropped while its pictures rain", unit: "%", atMost: 2 },
  },
  async module(phone) {
    await phone.open("/_main");
    // The callback returns nothing, so no result of open is waited for; the pause below gives the
    // reader its time.
    await phone.host((host) => void host.open("/book/1/1"));
    await phone.page.waitForTimeout(1500);
    const openings = [];
    for (let i = 0; i < TIMES; i++) {
      // Going back before an opening, not after it, keeps the last sheet open for the moods.
      if (i) await phone.back();
      openings.push(await openAndWatch(phone, "/modal/book/1/1/3/x?pageModel=2", SHEET));
      await phone.page.waitForTimeout(1000);
    }
    await phone.tap("text=心情");
    await phone.page.waitForTimeout(1000);
    const { longestFrame } = await tapAndWatch(phone, MOOD, "[data-sky]");

    const full = await droppedWhileHeld(phone, MOOD, FULL_SKY);
    return {
      first: openings[0]!.firstFrame,
      later: median(openings.slice(1).map(({ firstFrame }) => firstFrame)),
      tap: longestFrame,
      full,
    };
  },
});
