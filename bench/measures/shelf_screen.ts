/*
 * Gives one reader 3,000 books through the service, waits until the phone shows them, then times
 * the shelf's tab, a filter and long drags in both layouts. It is one session from start to end,
 * and each step relies on the state the last one left: the list is scrolled before the menu turns
 * it into a wall. Taps run at a slowdown of 1, and only the drags are slowed down.
 */
import { measure } from "../measure.ts";
import { tapAndWatch } from "../opening.ts";
import type { Phone } from "../phone.ts";
import { dragThrough } from "../scrolling.ts";

const BOOKS = 3000;
const DISTANCE = 30_000;
const BOOK = "[role=link]";
/** As lists are measured. */
const SLOWDOWN = 4;

/** The service has a long shelf for the reader, and the phone comes to know it. */
async function fillShelf(phone: Phone) {
  // The ids run from 20,000,000 to 20,002,999, one for each book.
  const add = Array.from({ length: BOOKS }, (_, i) => 20_000_000 + i);
  await fetch(`${phone.addresses.module}/dev/bookshelf`, {
    method: "POST",
    body: JSON.stringify({ user: "10001", add }),
    headers: { "content-type": "application/json" },
  });
  await phone.open("/bookshelf");
  const isThere = (height: number) =>
    [...document.querySelectorAll("*")].some(({ scrollHeight }) => scrollHeight > height);
  // Some element has to scroll over more than 150,000 px, 50 for each book, so the first few rows
  // alone do not end the wait.
  await phone.frame.waitForFunction(isThere, BOOKS * 50);
  await phone.page.waitForTimeout(1000); // settings and books of the app's own old shelf
}

async function scroll(phone: Phone) {
  await phone.slowDown(SLOWDOWN);
  const { dropped, longestTask } = await dragThrough(phone, DISTANCE, BOOK);
  // Without this the taps on the menu after the first drag would still run at the drag's slowdown.
  await phone.slowDown();
  return { dropped, longestTask };
}

/** The bookshelf as its reader sees it. */
export default measure({
  slowdown: 1,
  rows: {
    opened: { name: "3,000 books: the shelf's tab, first rows", unit: "ms", atMost: 300 },
    filter: { name: "3,000 books: another filter, first frame", unit: "ms", atMost: 50 },
    all: { name: "3,000 books: all of them again, first frame", unit: "ms", atMost: 50 },
    list: { name: "3,000 books as a list, over 30,000 px: frames dropped", unit: "%", atMost: 2 },
    listTask: { name: "3,000 books as a list, over 30,000 px: longest task", unit: "ms", atMost: 50 },
    wall: { name: "3,000 books as a wall, over 30,000 px: frames dropped", unit: "%", atMost: 2 },
    wallTask: { name: "3,000 books as a wall, over 30,000 px: longest task", unit: "ms", atMost: 50 },
  },
  async module(phone) {
    await fillShelf(phone);
    await phone.openStore();
    // Links that the store already shows do not count: `tapAndWatch` waits for one that was not
    // there before the tap.
    const { firstFrame: opened } = await tapAndWatch(phone, 'role=tab[name="书架"]', BOOK);
    await phone.page.waitForTimeout(3000); // the toast of the synchronisation
    const chip = 'role=button[name="已读完"]';
    const { firstFrame: filter } = await tapAndWatch(phone, chip, "[aria-pressed=true]");
    // The second tap on the same chip takes the filter off again. The frame counts as soon as a
    // book appears that the filtered shelf did not show.
    const { firstFrame: all } = await tapAndWatch(phone, chip, BOOK);
    const list = await scroll(phone);
    await phone.tap('role=img[name="书架选项"]');
    await phone.tap("text=图墙模式");
    await phone.page.waitForTimeout(500); // the menu fades
    const wall = await scroll(phone);
    return {
      ...{ opened, filter, all },
      ...{ list: list.dropped, listTask: list.longestTask, wall: wall.dropped, wallTask: wall.longestTask },
    };
  },
});
