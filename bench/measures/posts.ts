/*
 * Opens the same post from its card several times, then drags through the list to which the last
 * step back has led. The baseline only drags, so the opening has no figure beside it and is held
 * to its fixed target.
 */
import { measure, median } from "../measure.ts";
import { tapAndWatch } from "../opening.ts";
import { dragThrough } from "../scrolling.ts";

const DISTANCE = 30_000;
const TIMES = 5;
/** Stands on a post's own page. */
const COMMENTS = "[aria-label=看评论]";
/** There is one in each card. */
const CARD = "button[aria-pressed]";

/** The baseline is a plain windowed list of the same cards. */
export default measure({
  rows: {
    dropped: { name: "300 posts over 30,000 px: frames dropped", unit: "%", atMost: 5 },
    longestTask: { name: "300 posts over 30,000 px: longest task", unit: "ms" },
    rows: { name: "300 posts over 30,000 px: most in the page", atMost: 15 },
    open: { name: "a tapped post: first frame with what its card knew", unit: "ms", atMost: 100 },
  },
  async module(phone) {
    await phone.open("/community");
    await phone.tap('role=tab[name="最新"]');
    await phone.page.waitForTimeout(2000);
    const openings = [];
    for (let i = 0; i < TIMES; i++) {
      openings.push((await tapAndWatch(phone, "text=谁懂啊，真的谁懂啊", COMMENTS)).firstFrame);
      await phone.back();
      // The last post's page must be gone before the next tap, or its button could pass for that
      // of the newly opened one.
      await phone.frame.waitForSelector(COMMENTS, { state: "detached" });
    }
    // The drag gives the first three rows; the median of five openings is the third when sorted.
    return { ...(await dragThrough(phone, DISTANCE, CARD)), open: median(openings) };
  },
  async baseline(phone) {
    await phone.run("posts", "showPlain");
    return dragThrough(phone, DISTANCE, CARD);
  },
});
