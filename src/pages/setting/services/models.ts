import { Book } from "#components/book_item/book.ts";
import { answer, int, list, model, one, text } from "#core/model/decode.ts";

/** The newest version for Android. */
export class AndroidUpdateModel extends answer(one(model({ versionCode: text, versionName: text }))) {}

/** The books of whose updates the reader hears. */
export class UpdateRemindModel extends answer(one(model({ isLast: int, items: list(Book).or([]) })).required) {}
