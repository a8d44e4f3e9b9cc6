import type { Statement } from "#platform/sqlite/database.ts";
import { BookItemDbModel, type BookItemFields } from "../models/book_item.ts";
import { changingOnly, POSITION, valuesOf } from "./table_book.ts";
import { ZqMainDatabase } from "./zq_main_database.ts";

const { columns } = BookItemDbModel;
const NOTE = "bookshelf_taken_over_";
const ADD = `INSERT INTO book (${columns.join()}) SELECT ${columns.map(() => "?").join()}
  WHERE NOT EXISTS (SELECT 1 FROM setting WHERE settingKey = ?)
  ${changingOnly(POSITION)} WHERE excluded.lastReadTime > ifnull(book.lastReadTime, 0)`;

/**
 * The books that the host kept before this shelf was there. Each is noted when it is added: when the take-over is cut
 * short and begins anew, what the reader has deleted meanwhile does not come back.
 */
export const HostBooks = {
  async add(books: BookItemFields[]) {
    const statements = books.flatMap((book): Statement[] => {
      const note = `${NOTE}${book.userId}_${book.bookId}`;
      return [
        [ADD, ...valuesOf(book), note],
        ["INSERT OR IGNORE INTO setting (settingKey, settingValue) VALUES (?, '1')", note],
      ];
    });
    await (await ZqMainDatabase.db).batch(statements);
  },

  /** Drops the notes: nothing is to be taken over any more. */
  async forget() {
    await (await ZqMainDatabase.db).execute(`DELETE FROM setting WHERE settingKey LIKE '${NOTE}%'`);
  },
};
