import type { Feature } from "../page/feature.ts";

/** The app's own list of what is on the shelf. */
const shelf = new Set<string>();

export default {
  paths: {
    "/bookshelf/addBatch": ({ bookIds = "" }) => {
      for (const bookId of bookIds.split(",")) shelf.add(bookId);
    },
  },
} satisfies Feature;
