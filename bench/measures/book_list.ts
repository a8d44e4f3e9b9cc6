import { measure, median } from "../measure.ts";
import { tapAndWatch } from "../opening.ts";
import { dragThrough } from "../scrolling.ts";

const DISTANCE = 30_000;
const TIMES = 4;
const ROW = "[role=link]";
/** Stands on a book list's page from its first frame on. */
const TITLE = "h1";
/** Stands below its books once they are there. */
const ADD = "text=加书";

/** A list of 300 books, with a few words about each. The baseline is the plain windowed list that others have. */
export default measure({
  rows: {
    first: { name: "a tapped book list: first frame, code to load", unit: "ms", atMost: 100 },
    later: { name: "a tapped book list: first frame, later on", unit: "ms", atMost: 100 },
    dropped: { name: "300 books with words over 30,000 px: frames dropped", unit: "%", atMost: 2 },
    longestTask: { name: "300 books with words over 30,000 px: longest task", unit: "ms", atMost: 50 },
  },
  async module(phone) {
    await phone.open("/booklistSquare");
    await phone.frame.waitForSelector("h3");
    await phone.page.waitForTimeout(1000);
    const openings = [];
    for (let i = 0; i < TIMES; i++) {
      if (i) await phone.back();
      openings.push((await tapAndWatch(phone, 'h3 >> text="我的三百本"', TITLE)).firstFrame);
      await phone.frame.waitForSelector(ADD);
    }
    const { dropped, longestTask } = await dragThrough(phone, DISTANCE, ROW);
    return { first: openings[0]!, later: median(openings.slice(1)), dropped, longestTask };
  },
  async baseline(phone) {
    await phone.run("comments", "showPlain");
    return dragThrough(phone, DISTANCE, "article");
  },
});
