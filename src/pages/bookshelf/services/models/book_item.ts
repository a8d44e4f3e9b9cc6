import { type Field, int, looseText, model, text } from "#core/model/decode.ts";
import type { ShelfBook } from "#wire/features/shelf_book.ts";

/** Nothing to send; a book that was added, changed or deleted here, which the service has yet to hear. */
export const Status = { synced: 0, added: -1, changed: -2, deleted: -3 } as const;

/** Never pinned, pinned, and pinned no more. */
export const Pin = { never: 0, on: 1, off: 2 } as const;

/** No recommendation; put there by the preload, or from the quick-read channel; read since. */
export const Recommendation = { none: 0, preloaded: 1, quickRead: 2, seen: -1 } as const;

const fields = {
  bookId: looseText,
  /** Whose shelf it stands on; "0" is the guest. */
  userId: looseText,
  type: text,
  bookName: text,
  status: int,
  currentChapterId: looseText,
  /** Pages and chapters count from 0. */
  currentChapterPageOrder: int,
  currentChapterPageTotal: int,
  currentChapterOrder: int,
  chapterTotal: int,
  lastReadTime: int,
  lastReadTimeString: text,
  readPercent: int,
  percentString: text,
  categoryId: int,
  author: text,
  authorId: looseText,
  /** "完结" marks a finished book. */
  bookStatus: text,
  latestChapterId: looseText,
  latestChapterName: text,
  latestChapterTime: int,
  latestChapterTimeStr: text,
  unReadChapter: int,
  sortTime: int,
  bookDescription: text,
  isTop: int,
  sortIsTop: int,
  /** When the reader last added, pinned or unpinned it. */
  opTime: int,
  /** 1: taken off sale. */
  isOffline: int,
  isVip: int,
  isPublication: int,
  /** 1: progress is a percentage, not a number of chapters. */
  isJingPai: int,
  isRec: int,
  wholeSale: int,
  /** 1: there are chapters that the reader has not seen since the last opening. */
  hasNew: int,
  recReason: text,
  sourceType: text,
  sourceBookId: looseText,
  channelType: int,
  intelliRecomInfoStr: text,
  memberSerialExpiredTime: int,
  memberSerialExpiredTimeStr: text,
  createTime: int,
} satisfies { [Key in keyof ShelfBook]-?: Field<ShelfBook[Key]> };
const { lastReadTimeString, percentString, latestChapterTimeStr, unReadChapter, sortIsTop, ...stored } = fields;

/** What may be known of a book on the shelf. */
export type BookItemFields = ShelfBook;

const jsonOf = (keys: string[], record: object) =>
  Object.fromEntries(keys.map((key) => [key, (record as Record<string, unknown>)[key] ?? null]));

/** A row of the table `book`. */
export class BookItemDbModel extends model(stored) {
  static readonly columns = Object.keys(stored) as (keyof typeof stored)[];

  /** Takes a row over as it is: only such records are written, and there may be thousands to read. */
  static fieldsOf(row: Record<string, unknown>): BookItemFields {
    for (const column of BookItemDbModel.columns) row[column] ??= undefined;
    return row;
  }

  toJson() {
    return jsonOf(BookItemDbModel.columns, this);
  }
}

/** A book of the shelf as pages show it. It never changes: a change makes a new one, so that its row is drawn again. */
export class BookItemModel extends model(fields) {
  static readonly keys = Object.keys(fields) as (keyof typeof fields)[];

  /** In one literal, which engines copy and read ten times faster than a record that was filled field by field. */
  static of(values: BookItemFields, changes?: BookItemFields): BookItemModel {
    return { __proto__: BookItemModel.prototype, ...values, ...changes } as unknown as BookItemModel;
  }

  /** What an app finds in a field without a value: 0, or a text that the caller's keys say is "0". */
  static emptyValue(key: keyof typeof fields, zeros: string) {
    if (fields[key] === int) return 0;
    return zeros.split(" ").includes(key) ? "0" : "";
  }

  /** Reads one field as `fromJson` does. */
  static read(key: keyof typeof fields, value: unknown) {
    return fields[key].read(value, {});
  }

  toJson() {
    return jsonOf(BookItemModel.keys, this);
  }

  get isDeleted() {
    return (this.status ?? 0) <= Status.deleted;
  }

  /** How far the reader has come. */
  get readProcess() {
    if (this.isOffline === 1) return "已下架";
    if (!this.lastReadTime || !this.currentChapterId) return "未读过";
    if (isAtEnd(this)) return this.bookStatus === "完结" ? "已读完" : "已读最新章节";
    if ((this.unReadChapter ?? 0) <= 0) return "已读完";
    return this.isJingPai === 1 ? (this.percentString ?? "") : `${this.unReadChapter}章未读`;
  }
}

/** The reader has the last page of the current chapter open. */
export const isOnLastPage = ({ currentChapterPageOrder: page, currentChapterPageTotal: pages }: BookItemFields) =>
  page !== undefined && pages !== undefined && page + 1 >= pages;

/** The reader has the last page of the last chapter open. */
const isAtEnd = (book: BookItemFields) =>
  (book.chapterTotal ?? 0) > 0 &&
  (book.currentChapterOrder ?? -1) + 1 >= book.chapterTotal! &&
  (book.currentChapterPageTotal ?? 0) > 0 &&
  isOnLastPage(book);
