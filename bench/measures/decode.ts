/*
 * Sets decode against parse from the same script, with the processor at full speed.
 */
import { measure } from "../measure.ts";

export default measure({
  slowdown: 1,
  rows: { books: { name: "decoding 1,000 books, beside JSON.parse", unit: "ms", atMost: 10 } },
  module: (phone) => phone.run("decoding", "decode"),
  baseline: (phone) => phone.run("decoding", "parse"),
});
