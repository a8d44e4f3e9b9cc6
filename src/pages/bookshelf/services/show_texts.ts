import { type BookItemFields, isOnLastPage } from "./models/book_item.ts";

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24;
const MONTH = 30;
const YEAR = 365;

/** How long ago the newest chapter came. */
function latestChapterTimeStr(time: number, now: number) {
  if (time < 0) return "很久以前更新";
  const seconds = Math.floor((now - time) / 1000);
  const hours = Math.floor(seconds / HOUR);
  const days = hours / DAY;
  if (hours > DAY && days >= YEAR) return "很久以前更新";
  if (hours > DAY && days >= MONTH) return `${Math.floor(days / MONTH)}个月以前更新`;
  if (hours > DAY) return `${Math.floor(days)}天前更新`;
  if (hours >= 1) return `${hours}小时前更新`;
  const minutes = Math.floor(seconds / MINUTE);
  return minutes >= 1 ? `${minutes}分钟前更新` : "刚刚更新";
}

/** The share of the book that lies before the reader's page, in percent. */
function percentOf(book: BookItemFields) {
  const { chapterTotal: total, currentChapterOrder: chapter } = book;
  const { currentChapterPageOrder: page = 0, currentChapterPageTotal: pages = 0 } = book;
  const part = pages > 0 && page < pages ? page / pages : 0;
  return ((chapter! + part) * 100) / total!;
}

/** What the shelf shows of a book as it is now: its progress and how new it is. */
export function showTexts(book: BookItemFields, now = Date.now()): BookItemFields {
  const { chapterTotal = 0, currentChapterOrder = chapterTotal, latestChapterTime = 0 } = book;
  const isWithin = chapterTotal > 0 && currentChapterOrder < chapterTotal;
  const left = chapterTotal - currentChapterOrder - (isOnLastPage(book) ? 1 : 0);
  return {
    unReadChapter: isWithin ? left : book.unReadChapter,
    percentString: `已读${(isWithin ? percentOf(book) : 0).toFixed(2)}%`,
    latestChapterTimeStr: latestChapterTimeStr(latestChapterTime, now),
  };
}
