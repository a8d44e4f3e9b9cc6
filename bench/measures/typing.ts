import { measure, median } from "../measure.ts";
import type { Phone } from "../phone.ts";

const PRESSES = 15;
/** The first ones also load code. */
const WARM_UP = 5;

async function type(phone: Phone) {
  await phone.tap("textarea, [contenteditable]");
  const times: number[] = [];
  for (let i = 0; i < PRESSES; i++) {
    await phone.run("writing", "awaitKey");
    await phone.page.keyboard.press("a");
    times.push(await phone.run("writing", "keyTime"));
  }
  return { key: median(times.slice(WARM_UP)) };
}

/** The baseline is a plain text field with as many characters. */
export default measure({
  rows: { key: { name: "a key press in 20,000 characters with 1,000 emoji", unit: "ms", atMost: 50 } },
  async module(phone) {
    await phone.run("writing", "showEditor");
    return type(phone);
  },
  async baseline(phone) {
    await phone.run("writing", "showField");
    return type(phone);
  },
});
