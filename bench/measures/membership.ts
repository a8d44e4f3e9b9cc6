/*
 * Drags through the membership's page and through a blank one, and keeps only the share of dropped
 * frames from what dragThrough gives. A target of 1 times the baseline allows no more drops than
 * the blank page has.
 */
import { measure } from "../measure.ts";
import { dragThrough } from "../scrolling.ts";

const DISTANCE = 8000;

/** The baseline is a page with nothing on it. */
export default measure({
  rows: { dropped: { name: "the membership's page over 8,000 px: frames dropped", unit: "%", timesBaseline: 1 } },
  async module(phone) {
    await phone.open("/my/upgraded/membership");
    await phone.frame.waitForSelector("text=立即开通");
    await phone.frame.waitForSelector("text=完本免费", { state: "attached" }); // the books make it long
    // A second of rest, so that work left over from loading weighs less on the drag.
    await phone.page.waitForTimeout(1000);
    const { dropped } = await dragThrough(phone, DISTANCE, "[role=link]");
    return { dropped };
  },
  async baseline(phone) {
    await phone.run("blank", "showScroller");
    const { dropped } = await dragThrough(phone, DISTANCE, "[role=link]");
    return { dropped };
  },
});
