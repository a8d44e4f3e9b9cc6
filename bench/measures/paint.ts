import { measure } from "../measure.ts";

/** From the data to the picture. The baselines are a plain windowed list of the same rows, and markup without a script. */
export default measure({
  rows: {
    list: { name: "a list of 2,000 rows on the screen", unit: "ms", timesBaseline: 1.1 },
    books: { name: "a layout of 100 books on the screen", unit: "ms", atMost: 150 },
  },
  module: async (phone) => ({
    list: await phone.run("comments", "showFramed"),
    books: await phone.run("books", "showLayout"),
  }),
  baseline: async (phone) => ({
    list: await phone.run("comments", "showPlain"),
    books: await phone.run("books", "showMarkup"),
  }),
});
