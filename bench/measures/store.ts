import { measure } from "../measure.ts";
import { dragThrough } from "../scrolling.ts";

const DISTANCE = 30_000;

/** The baseline is a plain windowed list of the same sections. */
export default measure({
  rows: {
    dropped: { name: "精选 over 30,000 px: frames dropped", unit: "%", atMost: 5 },
    longestTask: { name: "精选 over 30,000 px: longest task", unit: "ms" },
  },
  async module(phone) {
    await phone.openStore();
    return dragThrough(phone, DISTANCE, "img");
  },
  async baseline(phone) {
    await phone.run("store", "showPlain");
    return dragThrough(phone, DISTANCE, "img");
  },
});
