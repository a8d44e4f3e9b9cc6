import { BridgeError, type Feature, type NativeContent } from "../page/feature.ts";
import type { Host } from "../page/host.ts";

interface Book {
  bookInfo: { bookId: string; bookName: string; authorName: string; totalChapterCount: number };
  chapterInfo: { chapterName: string; chapterContent: string };
}

/** The book that was read last; until one is read, any. An app knows it without asking. */
let lastBook: Book["bookInfo"] | undefined;

async function load(bookId: string): Promise<Book> {
  const answer = await fetch(`/api/v1/book/getBookFirstChapter?bookId=${bookId}`);
  return (await answer.json()).data;
}

/** How many chapters of each book have been opened: every opening shows the next. */
const chapters = new Map<string, number>();

/** Asks something of the module's shelf. Gives whether it did it: some books are not on the shelf. */
async function ask(
  host: Host,
  path: "setTop" | "delete" | "add" | "updateReadProgress",
  query: Record<string, string>,
) {
  try {
    await host.callPath(`/bookshelf/${path}?${new URLSearchParams(query)}`);
    return true;
  } catch (error) {
    if (error instanceof BridgeError) return false;
    throw error;
  }
}

/** An app's reader tells the module's shelf where the reader is. */
function tellPlace(bookId: string, chapterTotal: number, host: Host) {
  const chapter = chapters.get(bookId) ?? 0;
  chapters.set(bookId, Math.min(chapter + 1, chapterTotal - 1));
  return ask(host, "updateReadProgress", {
    bookId,
    currentChapterId: `${bookId}${chapter}`,
    currentChapterOrder: String(chapter),
    currentChapterPageOrder: "0",
    currentChapterPageTotal: "9",
    chapterTotal: String(chapterTotal),
  });
}

async function read({ bookId = "", chapterId }: Record<string, string>, host: Host): Promise<NativeContent> {
  const { bookInfo, chapterInfo } = await load(bookId);
  lastBook = bookInfo;
  if (chapterId !== undefined) void tellPlace(bookId, bookInfo.totalChapterCount, host);
  const pages = {
    书评: `/book/${bookId}/comments`,
    本章评论: `/book/${bookId}/${Number(chapterId) || 1}/comment`,
    礼物墙: `/book/${bookId}/comments/giftwall`,
    段评: `/modal/book/${bookId}/${Number(chapterId) || 1}/1/${encodeURIComponent(chapterInfo.chapterName)}`,
    粉丝榜: `/book/${bookId}/fanslevel`,
  };
  return {
    title: bookInfo.bookName,
    text: `${chapterInfo.chapterName}\n\n${chapterInfo.chapterContent}`,
    buttons: {
      ...Object.fromEntries(Object.entries(pages).map(([name, url]) => [name, () => host.open(url)])),
      加入书架: () => ask(host, "add", { bookId }),
      移出书架: () => ask(host, "delete", { bookId }),
      置顶: () => ask(host, "setTop", { bookId, isTop: "1" }),
      取消置顶: () => ask(host, "setTop", { bookId, isTop: "0" }),
    },
  };
}

/** The reader, with what it leads to. */
export default {
  paths: {
    "/book/lastTimeRead": async (_parameters, { settings }) => {
      if (settings.user === "guest") return {};
      lastBook ??= (await load("1")).bookInfo;
      const { bookId, bookName } = lastBook;
      return { bookId, bookName, isEpubBook: "0" };
    },
  },
  events: {
    // The book read last gets another cover.
    updateCover: (host) =>
      host.sendEvent("updateCover", { updateMap: JSON.stringify({ [lastBook?.bookId ?? "1"]: `${Date.now()}` }) }),
  },
  screens: { "/book/:bookId": read, "/book/:bookId/:chapterId": read },
} satisfies Feature;
