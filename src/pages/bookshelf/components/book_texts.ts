import { type BookItemModel, Pin, Recommendation } from "../services/models/book_item.ts";

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const SOON = 15 * DAY;

/** How long members still read a book for free, when that ends soon; else empty. */
export function getExpiredTimeStr(time = 0, now = Date.now()) {
  const left = time > 0 ? (time - now) / 1000 : 0;
  if (left <= 0 || left > SOON) return "";
  if (left <= HOUR) return `出库还剩${Math.ceil(left / MINUTE)}分钟`;
  if (left <= DAY) return `出库还剩${Math.ceil(left / HOUR)}小时`;
  return `出库还剩${Math.ceil(left / DAY)}天`;
}

const OFF_SALE = "已下架";
/** What is true of a book for long; anything else is worth a chip. */
const LASTING = ["未读过", "已读完", "已读最新章节", OFF_SALE];

interface BookStatus {
  text: string;
  /** "new" stands out most. */
  look: "plain" | "chip" | "new";
}

/** What the shelf says of a book's reading. */
export function statusOf(book: BookItemModel): BookStatus {
  const expiry = getExpiredTimeStr(book.memberSerialExpiredTime);
  if (expiry) return { text: expiry, look: "plain" };
  const { readProcess: text, isRec, recReason, hasNew } = book;
  const isRecommended = isRec === Recommendation.preloaded || isRec === Recommendation.quickRead;
  if (isRecommended && recReason) return { text: recReason, look: "new" };
  if (LASTING.includes(text)) return { text: text === OFF_SALE ? "" : text, look: "plain" };
  return { text, look: !isRecommended && hasNew === 1 ? "new" : "chip" };
}

/** The one mark in the corner of a book's cover: a word, or that it is pinned. */
export function markOf(book: BookItemModel, lastReadBookId: string) {
  if (getExpiredTimeStr(book.memberSerialExpiredTime)) return "出库";
  if (book.bookId === lastReadBookId) return "上次阅读";
  if (book.isTop === Pin.on) return "pinned";
  return book.isOffline === 1 ? OFF_SALE : undefined;
}
