import { measure } from "../measure.ts";

/** From the data to the picture. The baselines are a plain windowed list of the same rows, and markup without a script. */
export default measure({
  rows: {
    list: { name: "first paint of a list of 2,000 rows", unit: "ms", timesBaseline: 1.1 },
    books: { name: "first paint of a layout of 100 books", unit: "ms", atMost: 150 },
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
