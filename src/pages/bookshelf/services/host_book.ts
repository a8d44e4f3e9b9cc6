import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { type BookItemFields, BookItemModel } from "./models/book_item.ts";
import { showTexts } from "./show_texts.ts";
import { UserManager } from "./user_manager.ts";

/** Texts that are "0" where the host has sent none, and where it is sent none. */
const FROM_HOST = "bookId userId currentChapterId authorId latestChapterId bookDescription sourceType sourceBookId";
const TO_HOST = "bookId userId type currentChapterId authorId latestChapterId sourceBookId";

const COMPUTED = ["lastReadTimeString", "percentString", "latestChapterTimeStr", "sortIsTop"];

/** A record of the host's shelf as ours. After a value of the wrong kind the rest stays empty. */
export function bookOfHost(found: Record<string, unknown> = {}): BookItemFields {
  const book: Record<string, unknown> = {};
  try {
    for (const key of BookItemModel.keys.filter((key) => !COMPUTED.includes(key)))
      book[key] = BookItemModel.read(key, found[key] ?? BookItemModel.emptyValue(key, FROM_HOST));
    book.opTime = Math.max(Number(book.opTime), Number(book.sortTime));
    book.hasNew = 0;
    Object.assign(book, showTexts(book));
  } catch (error) {
    ZqLogger.debug(`BookShelfManager convertMapToShowModel error ${error}`);
  }
  return { ...book, userId: UserManager.convertUserId(book.userId as string | undefined) };
}

/** A record as the host reads it: of all its fields only the status may be null. */
export const bookForHost = (book: BookItemModel) =>
  Object.fromEntries(
    BookItemModel.keys.map((key) => [
      key,
      book[key] ?? (key === "status" ? null : BookItemModel.emptyValue(key, TO_HOST)),
    ]),
  );
