import { measure, median } from "../measure.ts";
import { type Opening, tapAndWatch } from "../opening.ts";

const TIMES = 6;
const NEXT_COVER = "button[style*='scale(1)'] + button";
/** The page that leaves, which stands still without a style. */
const MOVING = "section[style*=translateX]";

/** Turns to the next of several books whose first chapters have 10,000 characters. The baseline opens an empty React view. */
export default measure({
  rows: {
    firstFrame: { name: "quick read, the next book: first frame", unit: "ms", atMost: 50 },
    longestFrame: { name: "quick read, the next book: longest frame", unit: "ms" },
    pages: { name: "quick read: most books in the page", atMost: 3 },
  },
  async module(phone) {
    await phone.run("quick_read", "show");
    await phone.page.waitForTimeout(4500); // the guide has gone
    const turns: Opening[] = [];
    let pages = 0;
    for (let i = 0; i < TIMES; i++) {
      turns.push(await tapAndWatch(phone, NEXT_COVER, MOVING));
      await phone.page.waitForTimeout(500);
      pages = Math.max(pages, await phone.frame.locator("section[data-page]").count());
    }
    return {
      firstFrame: median(turns.map(({ firstFrame }) => firstFrame)),
      longestFrame: median(turns.map(({ longestFrame }) => longestFrame)),
      pages,
    };
  },
  async baseline(phone) {
    await phone.run("blank", "showOpener");
    const openings: Opening[] = [];
    for (let i = 0; i < TIMES; i++) {
      openings.push(await tapAndWatch(phone, "button", "[data-at]"));
      await phone.back();
    }
    return { firstFrame: median(openings.map(({ firstFrame }) => firstFrame)) };
  },
});
