/*
 * Times a key press in the editor and in a plain field by the same steps: the page shows one of
 * them, and `type` taps it and presses keys.
 */
import { measure } from "../measure.ts";
import type { Phone } from "../phone.ts";

async function type(phone: Phone) {
  // The selector fits either page, and the tap gives the field the focus that the keys need.
  await phone.tap("textarea, [contenteditable]");
  return { key: await phone.keyTime() };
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
