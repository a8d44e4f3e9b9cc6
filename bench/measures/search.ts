import { measure, median } from "../measure.ts";
import type { Phone } from "../phone.ts";

const BOOKS = 3000;
/** A little longer than readers stop before suggestions are asked for, so that keys come while those are made. */
const PAUSE = 260;
/** By then suggestions have come and gone, in milliseconds. */
const REST = 1200;
/** What readers look for after the first word. */
const WORDS = ["月亮", "山", "春", "雪", "城"];

/** The time from the service's answer until it is on screen. */
async function answerTime(phone: Phone, path: string, selector: string, ask: () => Promise<void>) {
  await phone.run("searching", "awaitAnswer", path, selector);
  await ask();
  return phone.run<number>("searching", "answerTime");
}

/** Every book on the reader's shelf has the word in its name. The baseline is a bare field. */
export default measure({
  rows: {
    key: { name: "search with 3,000 books on the shelf: a key press", unit: "ms", atMost: 50 },
    suggestions: { name: "the same: from the answer to the suggestions", unit: "ms" },
    first: { name: "the same: from the answer to the cards, first search", unit: "ms", atMost: 100 },
    later: { name: "the same: from the answer to the cards, later on", unit: "ms", atMost: 100 },
  },
  async module(phone) {
    await phone.run("searching", "showSearch", BOOKS);
    await phone.tap("input");
    const key = await phone.keyTime(PAUSE);
    const type = (text: string) => () => phone.frame.locator("input").fill(text);
    const suggestions = await answerTime(phone, "/getAssociation", "button mark", type("长夜"));
    const search = () => answerTime(phone, "/getResult", "[role=link] mark", () => phone.page.keyboard.press("Enter"));
    const first = await search();
    const later: number[] = [];
    for (const word of WORDS) {
      await phone.tap("input");
      await type(word)();
      await phone.page.waitForTimeout(REST);
      later.push(await search());
    }
    return { key, suggestions, first, later: median(later) };
  },
  async baseline(phone) {
    await phone.run("searching", "showField");
    await phone.tap("input");
    return { key: await phone.keyTime(PAUSE) };
  },
});
