import { measure } from "../measure.ts";
import { dragThrough } from "../scrolling.ts";

const DISTANCE = 30_000;

/** The baseline is a plain windowed list of the same rows. */
export default measure({
  rows: {
    paint: { name: "2,000 rows: first paint", unit: "ms", timesBaseline: 1.1 },
    dropped: { name: "2,000 rows: frames dropped over 30,000 px", unit: "%", atMost: 2 },
    longestTask: { name: "2,000 rows: longest task", unit: "ms", atMost: 50 },
    rows: { name: "2,000 rows: most rows in the page", atMost: 60 },
  },
  async module(phone) {
    const paint = await phone.run<number>("comments", "showFramed");
    await phone.open("/velt/demo?section=lists");
    await phone.tap("text=两千条");
    await phone.frame.waitForSelector("article");
    return { paint, ...(await dragThrough(phone, DISTANCE, "article")) };
  },
  async baseline(phone) {
    const paint = await phone.run<number>("comments", "showPlain");
    return { paint, ...(await dragThrough(phone, DISTANCE, "article")) };
  },
});
