import { measure } from "../measure.ts";

/** The baseline is the same markup without a script. */
export default measure({
  rows: { paint: { name: "layout of 100 books: from the data to the picture", unit: "ms", atMost: 150 } },
  module: (phone) => phone.run("books", "showLayout"),
  baseline: (phone) => phone.run("books", "showMarkup"),
});
