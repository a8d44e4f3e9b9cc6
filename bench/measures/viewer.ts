/*
 * Opens the same picture five times and goes back after each. The first opening, which also loads
 * code, has a row of its own, and the other two rows are medians of later openings.
 */
import { measure, median } from "../measure.ts";
import { tapAndWatch } from "../opening.ts";

const TIMES = 5;
const PICTURE = 'role=button[name="图片2"]';

export default measure({
  rows: {
    first: { name: "tap on a picture: first frame with it, code to load", unit: "ms", atMost: 100 },
    later: { name: "tap on a picture: first frame with it, later on", unit: "ms", atMost: 100 },
    longestFrame: { name: "tap on a picture: longest frame", unit: "ms", atMost: 32 },
  },
  async module(phone) {
    await phone.open("/velt/demo?section=pictures");
    await phone.frame.waitForSelector(PICTURE);
    // Lets the page settle, so that its own start does not slow the first opening.
    await phone.page.waitForTimeout(1000);
    const openings = [];
    for (let i = 0; i < TIMES; i++) {
      openings.push(await tapAndWatch(phone, PICTURE, "[role=dialog] img"));
      await phone.back();
    }
    return {
      first: openings[0]!.firstFrame,
      later: median(openings.slice(2).map(({ firstFrame }) => firstFrame)),
      longestFrame: median(openings.slice(2).map(({ longestFrame }) => longestFrame)),
    };
  },
});
