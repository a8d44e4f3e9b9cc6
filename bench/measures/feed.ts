import { measure } from "../measure.ts";

/** The baseline is the same markup without a script. */
export default measure({
  rows: { shown: { name: "from the answer to the recommendations on the screen", unit: "ms", timesBaseline: 1.2 } },
  module: async (phone) => ({ shown: await phone.run("feed", "showFeed") }),
  baseline: async (phone) => ({ shown: await phone.run("feed", "showCopy") }),
});
