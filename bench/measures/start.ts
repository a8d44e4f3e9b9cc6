import { timeFirstScreen } from "../first_screen.ts";
import { measure } from "../measure.ts";

/** The baseline is a static page with the same markup, styles and pictures. */
export default measure({
  rows: { shown: { name: "first page list to the store with its covers", unit: "ms", timesBaseline: 1.3 } },
  module: async (phone) => ({ shown: await timeFirstScreen(phone, false) }),
  baseline: async (phone) => ({ shown: await timeFirstScreen(phone, true) }),
});
