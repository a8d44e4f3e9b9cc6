/*
 * Has the page fill boxes with 5,000 entries, moves to the benchmark's own page, and only then
 * takes the figures from openBoxes.
 */
import { measure } from "../measure.ts";

export default measure({
  slowdown: 1,
  rows: {
    small: { name: "opening a box of one entry", unit: "ms", atMost: 5 },
    large: { name: "opening a box of 5,000 entries", unit: "ms", atMost: 100 },
  },
  async module(phone) {
    await phone.run("boxes", "fillBoxes", 5000);
    await phone.openOwnPage();
    return phone.run("boxes", "openBoxes");
  },
});
