import { observable, runInAction } from "mobx";
import { BridgeError, type Feature, type NativeContent } from "../page/feature.ts";
import type { Host } from "../page/host.ts";

interface Book {
  bookInfo: { bookId: string; bookName: string; authorName: string; totalChapterCount: number };
  chapterInfo: { chapterName: string; chapterContent: string };
}

/** The book that was read last; until one is read, any. An app knows it without asking. */
let lastBook: Book["bookInfo"] | undefined;

async function load(bookId: string, chapterId = ""): Promise<Book> {
  const answer = await fetch(`/api/v1/book/getBookFirstChapter?${new URLSearchParams({ bookId, chapterId })}`);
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

/** How many have said or felt something at each paragraph, by book and chapter. */
const summaries = observable.map<string, number[]>();

async function loadSummaries(bookId: string, chapterId: string, { account }: Host) {
  const chapter = { bookId, chapterId, reader: account.id, paragraphs: "20" };
  const answer = await fetch(`/api/v1/comment/getParagraphSummaries?${new URLSearchParams(chapter)}`);
  const { data } = await answer.json();
  runInAction(() => summaries.set(`${bookId} ${chapterId}`, data));
}

/** The paragraphs of a chapter. Each that says something has its comments behind a tap on their count. */
function paragraphsOf(content: string, bookId: string, chapterId: string, host: Host) {
  const texts = content.split("\n");
  return () => {
    const counts = (summaries.get(`${bookId} ${chapterId}`) ?? []).slice(0, texts.length);
    const most = Math.max(...counts);
    return texts.map((text, i) => {
      const place = `${bookId}/${chapterId}/${i + 1}/${encodeURIComponent(text)}`;
      const open = () => host.open(`/modal/book/${place}?isHot=${counts[i] === most ? 1 : 0}&isVipChapter=0`);
      return { text, count: counts[i], open: i in counts && /\p{L}/u.test(text) ? open : undefined };
    });
  };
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
  const { bookInfo, chapterInfo } = await load(bookId, chapterId);
  lastBook = bookInfo;
  if (chapterId !== undefined) void tellPlace(bookId, bookInfo.totalChapterCount, host);
  const chapter = String(Number(chapterId) || 1);
  await loadSummaries(bookId, chapter, host);
  const pages = {
    书评: `/book/${bookId}/comments`,
    本章评论: `/book/${bookId}/${chapter}/comment`,
    礼物墙: `/book/${bookId}/comments/giftwall`,
    粉丝榜: `/book/${bookId}/fanslevel`,
    红包: `/modal/redpacket/readingSheet?${new URLSearchParams({ bookId, bookName: bookInfo.bookName })}`,
    红豆: `/modal/redbean/readingSheet?bookId=${bookId}`,
    新建书单: `/booklist/create?bookId=${bookId}`,
    加入书单: `/booklist/313/book/${bookId}/add`, // an app lets readers choose one of theirs
  };
  return {
    title: bookInfo.bookName,
    text: chapterInfo.chapterName,
    paragraphs: paragraphsOf(chapterInfo.chapterContent, bookId, chapter, host),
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
    /** An app's reader counts how long readers stay with the comments, and stops reading aloud. */
    "/reader/startReadParagraph": () => null,
    "/reader/pauseReadParagraph": () => null,
    "/book/lastTimeRead": async (_parameters, { settings }) => {
      if (settings.user === "guest") return {};
      lastBook ??= (await load("1")).bookInfo;
      const { bookId, bookName } = lastBook;
      return { bookId, bookName, isEpubBook: "0" };
    },
  },
  heard: { reloadSummaries: ({ bookId, chapterId }, host) => loadSummaries(bookId, chapterId, host) },
  events: {
    // The book read last gets another cover.
    updateCover: (host) =>
      host.sendEvent("updateCover", { updateMap: JSON.stringify({ [lastBook?.bookId ?? "1"]: `${Date.now()}` }) }),
  },
  screens: { "/book/:bookId": read, "/book/:bookId/:chapterId": read },
} satisfies Feature;
