import { measure, median } from "../measure.ts";
import type { Phone } from "../phone.ts";

const TIMES = 6;
/** Clearly more than half of the screen apart. */
const [LOW, HIGH] = [
  { x: 195, y: 740 },
  { x: 195, y: 140 },
];
/** The pages lie still after a swipe, and those beside them are ready, in milliseconds. */
const STILLNESS = 800;
const PREVIEW = '[aria-label^="预览图 1/"]';

/** Swipes to another preview. Gives the longest time from one frame to the next while the pages move. */
async function swipe(phone: Phone, isUp: boolean) {
  await phone.frame.evaluate((preview) => {
    const pager = document.querySelector(preview)!.closest("section")!.parentElement!;
    let [last, place, longest] = [0, pager.scrollTop, 0];
    const note = (time: number) => {
      if (pager.scrollTop !== place && last) longest = Math.max(longest, time - last);
      [last, place] = [time, pager.scrollTop];
      next = requestAnimationFrame(note);
    };
    let next = requestAnimationFrame(note);
    self.endSwipe = () => {
      cancelAnimationFrame(next);
      return longest;
    };
  }, PREVIEW);
  await (isUp ? phone.drag(LOW, HIGH) : phone.drag(HIGH, LOW));
  await phone.page.waitForTimeout(STILLNESS);
  const longest = await phone.frame.evaluate(() => self.endSwipe());
  if (!longest) throw new Error("The pages do not follow the finger");
  return longest;
}

/** Leafs through the shop's themes, four pictures each; then puts one on, with a list of books on the page below. */
export default measure({
  rows: {
    longestFrame: { name: "swipe to the next theme in the shop: longest frame", unit: "ms", atMost: 32 },
    previews: { name: "swiping themes: most previews in the page", atMost: 3 },
    renders: { name: "theme from the shop: rows below it drawn again by React", atMost: 0 },
  },
  async module(phone) {
    await phone.open("/decorate?tab=theme");
    await phone.frame.waitForSelector("role=button[name=/^海盐汽水/]");
    await phone.tap("role=button[name=/^海盐汽水/]");
    await phone.frame.waitForSelector(PREVIEW);
    await phone.page.waitForTimeout(1500);
    const frames: number[] = [];
    let previews = 0;
    for (let i = 0; i < TIMES; i++) {
      frames.push(await swipe(phone, i < TIMES / 2));
      previews = Math.max(previews, await phone.frame.locator(PREVIEW).count());
    }
    const renders = await phone.run<number>("decoration", "countRendersBelow");
    return { longestFrame: median(frames), previews, renders };
  },
});
