/*
 * Drags through a long list in the demo and through a plain one, and hands on what dragThrough
 * finds as the figures. Distance and row selector are the same on both sides, so the figures can
 * be compared.
 */
import { measure } from "../measure.ts";
import { dragThrough } from "../scrolling.ts";

const DISTANCE = 30_000;

/** The baseline is a plain windowed list of the same rows. */
export default measure({
  rows: {
    dropped: { name: "2,000 rows over 30,000 px: frames dropped", unit: "%", atMost: 2 },
    longestTask: { name: "2,000 rows over 30,000 px: longest task", unit: "ms", atMost: 50 },
    rows: { name: "2,000 rows over 30,000 px: most in the page", atMost: 60 },
  },
  async module(phone) {
    await phone.open("/velt/demo?section=lists");
    await phone.tap("text=两千条");
    // The drag needs rows to be there already.
    await phone.frame.waitForSelector("article");
    return dragThrough(phone, DISTANCE, "article");
  },
  async baseline(phone) {
    await phone.run("comments", "showPlain");
    return dragThrough(phone, DISTANCE, "article");
  },
});
