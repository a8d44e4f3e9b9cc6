/*
 * Times the storage and the computing behind a shelf of 3,000 books. The shelf is filled first,
 * the page is opened after that, and only then do reading and synchronising run on what was
 * stored.
 */
import { measure } from "../measure.ts";

const BOOKS = 3000;
const CHANGES = 1000;

/** The bookshelf's data, without its screen. */
export default measure({
  slowdown: 1,
  rows: {
    opened: { name: "3,000 books: opening the database and reading them", unit: "ms" },
    read: { name: "3,000 books: reading them again", unit: "ms", atMost: 300 },
    order: { name: "3,000 books: another order", unit: "ms", atMost: 50 },
    filter: { name: "3,000 books: a filter", unit: "ms", atMost: 50 },
    sync: { name: "1,000 changes from the service, without the network", unit: "ms", atMost: 500 },
    frame: { name: "1,000 changes from the service: longest frame", unit: "ms", atMost: 50 },
  },
  async module(phone) {
    await phone.run("shelf", "fillShelf", BOOKS);
    // Comes between filling and reading, so that `opened` is timed in a page opened after the
    // books were written.
    await phone.openOwnPage();
    const read = await phone.run<Record<"opened" | "read" | "order" | "filter", number>>("shelf", "readShelf");
    // Runs last, so that its 1,000 changes cannot touch the readings taken before.
    return { ...read, ...(await phone.run<Record<"sync" | "frame", number>>("shelf", "synchronise", CHANGES)) };
  },
});
