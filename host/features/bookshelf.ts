import type { Feature } from "../page/feature.ts";
import type { Host } from "../page/host.ts";

/** The app's own list of what is on the shelf. */
const shelf = new Set<string>();

const each = (bookIds = "") => bookIds.split(",").filter(Boolean);

/** The chapter that the reader has open in each of the books that this app kept before the module had a shelf. */
const PLACES: Record<string, number[]> = { "0": [3], "10001": [12, 0, 148, 2], "10002": [7, 30], "10003": [1] };

/** What the app's own shelf held: the service names books for it. */
async function oldShelf({ account }: Host) {
  const books = (PLACES[account.id] ?? []).map(async (chapter, i) => {
    const answer = await fetch(`/api/v1/book/getBookFirstChapter?bookId=old-${account.id}-${i}`);
    const { bookInfo } = (await answer.json()).data;
    const readTime = Date.now() - (i + 1) * 30 * 3_600_000;
    return {
      bookId: bookInfo.bookId,
      userId: account.id,
      bookName: bookInfo.bookName,
      author: bookInfo.authorName,
      bookDescription: bookInfo.description,
      bookStatus: bookInfo.bookStatus,
      isOffline: bookInfo.isOffline,
      status: -1,
      currentChapterId: String(chapter),
      currentChapterOrder: chapter,
      currentChapterPageOrder: 2,
      currentChapterPageTotal: 9,
      chapterTotal: bookInfo.totalChapterCount,
      lastReadTime: readTime,
      opTime: readTime,
      createTime: readTime,
    };
  });
  return Promise.all(books);
}

/** The app's side of the shelf: its own list of ids, and what it kept before the module had a shelf. */
export default {
  paths: {
    "/bookshelf/addBatch": ({ bookIds }) => {
      for (const bookId of each(bookIds)) shelf.add(bookId);
    },
    "/bookshelf/removeBatch": ({ bookIds }) => {
      for (const bookId of each(bookIds)) shelf.delete(bookId);
    },
    "/bookshelf/clear": () => shelf.clear(),
    "/sync/setting": () => ({ hasPreLoad: "0", hasMerger: "0" }),
    "/bookshelf/sync": async (_parameters, host) => ({
      showType: "1",
      sortType: "0",
      lastSyncTime: "0",
      bookList: await oldShelf(host),
      isLast: true,
    }),
    "/bookshelf/minicard": ({ bookId }, host) => void host.open(`/book/${bookId}`),
    "/bookshelf/records": (_parameters, host) => void host.open("/reading-records"),
    "/bookshelf/shortage": (_parameters, host) => void host.open("/shortage"),
  },
  channels: { "app.channel": { "bookshelf.books": async (_data, host) => ({ books: await oldShelf(host) }) } },
  events: { "Membership on the shelf": (host) => host.sendEvent("bookshelfVeltPopup") },
  screens: {
    "/reading-records": () => ({ title: "阅读记录", text: "最近读过的书。" }),
    "/shortage": () => ({ title: "书荒", text: "为你找到的书。" }),
  },
} satisfies Feature;
