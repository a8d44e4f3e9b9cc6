import { dioManager } from "#core/http/dio_manager.ts";
import { isBookInShelf } from "#pages/bookshelf/services/book_changes.ts";
import { BookShelfSyncManager } from "#pages/bookshelf/services/book_shelf_sync_manager.ts";
import { TableBook } from "#pages/bookshelf/services/db/table_book.ts";
import { readAllBook, shelf } from "#pages/bookshelf/services/shelf.ts";
import { Filter, filters, SortType, sortBooks } from "#pages/bookshelf/services/shelf_order.ts";
import { getShelfAllShowBook } from "#pages/bookshelf/services/shown_books.ts";
import { timeOf } from "./time_of.ts";

const READER = "10001";
const FIRST = 20_000_000;

const ids = (count: number, from = 0) => Array.from({ length: count }, (_, i) => String(FIRST + from + i));

/** A reader's shelf of so many books, all of which the service knows. */
export async function fillShelf(count: number) {
  await TableBook.clear();
  const now = Date.now();
  const books = ids(count).map((bookId, i) => ({
    ...{ bookId, userId: READER, type: "", bookName: `长夜有灯 ${i}`, status: 0, currentChapterId: "1" },
    ...{ currentChapterPageOrder: 3, currentChapterPageTotal: 9, currentChapterOrder: i % 90, chapterTotal: 100 },
    ...{
      lastReadTime: now - ((i * 7919) % count) * 60_000,
      categoryId: 1,
      author: "林小满",
      authorId: "700000000804411397",
    },
    ...{
      bookStatus: i % 3 ? "连载" : "完结",
      latestChapterName: "第100章 终章",
      latestChapterTime: now - ((i * 6113) % count) * 90_000,
    },
    ...{
      bookDescription: "那年的雪下得很大。".repeat(8),
      isTop: i % 400 ? 0 : 1,
      opTime: now - i * 90_000,
      createTime: i,
    },
  }));
  await TableBook.replaceBatch(books);
}

async function took(work: () => Promise<unknown>) {
  const start = performance.now();
  await work();
  return performance.now() - start;
}

/** How long a page would wait for its books. To be asked right after a start. */
export async function readShelf() {
  const opened = await took(readAllBook);
  const read = await took(readAllBook);
  const order = await timeOf(() => sortBooks(getShelfAllShowBook(), SortType.reading, shelf.lastReadBookId));
  const filter = await timeOf(() => getShelfAllShowBook(filters[Filter.finished]));
  return { opened, read, order, filter };
}

/** Changes the reader's shelf from another device. */
const changeElsewhere = (changes: object) =>
  fetch("/dev/bookshelf", {
    method: "POST",
    body: JSON.stringify({ user: READER, ...changes }),
    headers: { "content-type": "application/json" },
  });

/** One synchronisation begins no sooner after another, in milliseconds. */
const PAUSE = 5100;
const mayBegin = () => new Promise((done) => setTimeout(done, PAUSE));

const { client } = dioManager;
const send = client.send.bind(client);
let lastRequest = 0;
/** How long the newest synchronisation has waited for the service. */
let network = 0;
client.send = async (request) => {
  const start = performance.now();
  const answer = await send(request);
  lastRequest = performance.now();
  if (request.path?.endsWith("/sync")) network = lastRequest - start;
  return answer;
};

/** The shelf starts by itself some seconds after the page, and asks about all its books. */
async function settle() {
  do await new Promise((done) => setTimeout(done, 500));
  while (!lastRequest || performance.now() < 6000 || performance.now() - lastRequest < 2000);
}

async function longestFrame(work: () => Promise<unknown>) {
  let longest = 0;
  let last = performance.now();
  const watch = (time: number) => {
    longest = Math.max(longest, time - last);
    last = time;
    next = requestAnimationFrame(watch);
  };
  let next = requestAnimationFrame(watch);
  await work();
  await new Promise((done) => setTimeout(done, 200)); // what follows from it may block too
  cancelAnimationFrame(next);
  return longest;
}

/** Takes over so many changes from another device, half of them new books. Times are without the network's. */
export async function synchronise(changes: number) {
  await settle();
  await changeElsewhere({ add: ids(changes / 2) });
  await mayBegin();
  await BookShelfSyncManager.syncBookShelf();
  const added = ids(changes / 2, Math.floor(Math.random() * 1000) * 10_000 + 10_000);
  await changeElsewhere({ top: ids(changes / 2), add: added });
  await mayBegin();
  let all = 0;
  const frame = await longestFrame(async () => {
    all = await took(BookShelfSyncManager.syncBookShelf);
  });
  const isThere = await isBookInShelf(added.at(-1)!);
  if (!isThere || shelf.books.get(ids(1)[0]!)?.isTop !== 1) throw new Error("The changes are missing");
  return { sync: all - network, frame };
}
