import type { Feature, NativeContent } from "../page/feature.ts";
import type { Host } from "../page/host.ts";

interface Book {
  bookInfo: { bookId: string; bookName: string; authorName: string };
  chapterInfo: { chapterName: string; chapterContent: string };
}

/** The book that was read last; until one is read, any. An app knows it without asking. */
let lastBook: Book["bookInfo"] | undefined;

async function load(bookId: string): Promise<Book> {
  const answer = await fetch(`/api/v1/book/getBookFirstChapter?bookId=${bookId}`);
  return (await answer.json()).data;
}

async function read({ bookId, chapterId }: Record<string, string>, host: Host): Promise<NativeContent> {
  const { bookInfo, chapterInfo } = await load(bookId!);
  lastBook = bookInfo;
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
    buttons: Object.fromEntries(Object.entries(pages).map(([name, url]) => [name, () => host.open(url)])),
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
