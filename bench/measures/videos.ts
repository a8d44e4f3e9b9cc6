/*
 * Swipes six times through the app's videos and six times through a list of bare players, with the
 * same function, so that both sides are measured alike.
 */
import { measure } from "../measure.ts";
import { openFlow, swipeOften } from "../swiping.ts";

const TIMES = 6;

/** The baseline is a bare player on each page of a list that snaps. */
export default measure({
  patience: 4,
  rows: {
    start: { name: "swipe to the next video: until it plays", unit: "ms", atMost: 150 },
    longestFrame: { name: "swipe to the next video: longest frame", unit: "ms", atMost: 32 },
    elements: { name: "swiping videos: most players in the page", atMost: 3 },
  },
  async module(phone) {
    await openFlow(phone);
    return { ...(await swipeOften(phone, TIMES)) };
  },
  async baseline(phone) {
    await phone.run("videos", "showBare");
    // Gives the bare list time to start, so that its loading does not fall into the first swipe.
    await phone.page.waitForTimeout(1500);
    return { ...(await swipeOften(phone, TIMES)) };
  },
});
