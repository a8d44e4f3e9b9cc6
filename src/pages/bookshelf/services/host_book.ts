import { looseText, model } from "#core/model/decode.ts";
import { type BookItemFields, BookItemModel } from "./models/book_item.ts";
import { SettingKey, SettingManager } from "./setting_manager.ts";
import { sortKeysOf } from "./shelf_order.ts";
import { UserManager } from "./user_manager.ts";

/** Texts that are "0" where the host has sent none, and where it is sent none. */
const FROM_HOST = "bookId userId currentChapterId authorId latestChapterId bookDescription sourceType sourceBookId";
const TO_HOST = "bookId userId type currentChapterId authorId latestChapterId sourceBookId";

const COMPUTED = ["lastReadTimeString", "percentString", "latestChapterTimeStr", "sortIsTop"];

/** Without its id a book would be another one, and without its owner another reader's. */
class Which extends model({ bookId: looseText.required, userId: looseText }) {}

type Key = (typeof BookItemModel.keys)[number];

/** A value of the wrong kind costs itself, not the book. */
function read(key: Key, value: unknown) {
  const empty = BookItemModel.emptyValue(key, FROM_HOST);
  try {
    return BookItemModel.read(key, value ?? empty);
  } catch (error) {
    console.warn(`velt: a book of the app's shelf: its ${key} can't be read: ${error}`);
    return empty;
  }
}

/** A record of the host's shelf as ours. Fails where nobody can tell which book it is, or whose. */
export function bookOfHost(found: Record<string, unknown>): BookItemFields {
  const { bookId, userId } = Which.fromJson(found);
  const keys = BookItemModel.keys.filter((key) => !COMPUTED.includes(key));
  const book: BookItemFields = Object.fromEntries(keys.map((key) => [key, read(key, found[key])]));
  const opTime = Math.max(book.opTime!, book.sortTime!);
  return { ...book, bookId, userId: UserManager.convertUserId(userId), opTime, hasNew: 0 };
}

/** A record as the host reads it: of all its fields only the status may be null. */
export function bookForHost(book: BookItemModel) {
  const record = { ...book, ...sortKeysOf(book, Number(SettingManager.getSettingSetSync(SettingKey.sortType))) };
  const emptyValue = (key: Key) => (key === "status" ? null : BookItemModel.emptyValue(key, TO_HOST));
  return Object.fromEntries(BookItemModel.keys.map((key) => [key, record[key] ?? emptyValue(key)]));
}
