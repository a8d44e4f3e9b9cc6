import { dioManager } from "#core/http/dio_manager.ts";
import { BookShelfManager } from "#pages/bookshelf/services/book_shelf_manager.ts";
import { BookShelfSyncManager } from "#pages/bookshelf/services/book_shelf_sync_manager.ts";
import { TableBook } from "#pages/bookshelf/services/db/table_book.ts";
import { Filter, SortType } from "#pages/bookshelf/services/shelf_order.ts";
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
  const opened = await took(BookShelfManager.readAllBook);
  const read = await took(BookShelfManager.readAllBook);
  const order = await timeOf(() => BookShelfManager.sortBookItem(SortType.reading, BookShelfManager.filterBookItem(0)));
  const filter = await timeOf(() => BookShelfManager.filterBookItem(Filter.finished));
  return { opened, read, order, filter };
}

/** Takes over so many changes from another device, half of them new books. Times are without the network's. */
export async function synchronise(changes: number) {
  const add = [...ids(changes / 2), ...ids(changes / 2, 100_000)];
  const body = JSON.stringify({ user: READER, add });
  await fetch("/dev/bookshelf", { method: "POST", body, headers: { "content-type": "application/json" } });
  let network = 0;
  const { client } = dioManager;
  const send = client.send.bind(client);
  client.send = async (request) => {
    const start = performance.now();
    const answer = await send(request);
    if (request.path?.endsWith("/sync")) network = performance.now() - start;
    return answer;
  };
  let frame = 0;
  let last = performance.now();
  const watch = (time: number) => {
    frame = Math.max(frame, time - last);
    last = time;
    next = requestAnimationFrame(watch);
  };
  let next = requestAnimationFrame(watch);
  BookShelfSyncManager.startAnew(Promise.resolve());
  const all = await took(BookShelfSyncManager.syncBookShelf);
  await new Promise((done) => setTimeout(done, 200)); // what follows from it may block too
  cancelAnimationFrame(next);
  const count = BookShelfManager.getShelfAllShowBook().length;
  if (count < changes) throw new Error(`The shelf has only ${count} books`);
  return { sync: all - network, frame };
}
