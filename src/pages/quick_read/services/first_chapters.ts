import { one } from "#core/model/decode.ts";
import { HiveManager } from "#core/storage/hive_manager.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { api } from "./api.ts";
import { FirstChapterModel, type FirstChapterModelData } from "./models.ts";

/** How far ahead of the reader, and behind, chapters are fetched. */
const NEAR = 2;

const box = HiveManager.firstChapters;

/** The books whose chapters have come from the service since the module started. */
const fetched = new Set<string>();
/** Those that are on their way, for everybody who asks meanwhile. */
const loading = new Map<string, Promise<FirstChapterModelData>>();

async function load(bookId: string) {
  const stored = (await box.get(bookId, one(FirstChapterModel)))?.data;
  if (stored?.chapterList.length && stored.chapterInfo.chapterContent) return stored; // a chapter that came without its text is fetched again
  const answer = await api.getBookFirstChapter(bookId);
  fetched.add(bookId);
  void box.put(bookId, answer);
  return answer.data;
}

/** A book's first chapters, from the phone when they have been read before. */
export function getChapterContent(bookId: string) {
  const running = loading.get(bookId) ?? load(bookId).finally(() => loading.delete(bookId));
  loading.set(bookId, running);
  return running;
}

/** Fetches the chapters of the books beside one, the nearest first and one at a time. */
export async function preloadChapterContent(index: number, books: readonly { bookId?: string }[]) {
  if (!books[index]) return;
  const places = [-1, 1].flatMap((side) => Array.from({ length: NEAR }, (_, i) => index + side * (i + 1)));
  try {
    for (const place of places) {
      const bookId = books[place]?.bookId;
      if (bookId && !fetched.has(bookId)) await getChapterContent(bookId);
    }
  } catch (error) {
    ZqLogger.error(`A chapter could not be fetched ahead: ${error}`); // the book's page tries again
  }
}
