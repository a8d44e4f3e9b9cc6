import type { Statement } from "#platform/sqlite/database.ts";
import { BookItemDbModel, type BookItemFields, Pin, Recommendation, Status } from "../models/book_item.ts";
import { ZqMainDatabase } from "./zq_main_database.ts";

const GUEST = "0";
const LIMIT = "ORDER BY createTime LIMIT 3000";

const { columns } = BookItemDbModel;
const VALUES = `INTO book (${columns.join()}) VALUES (${columns.map(() => "?").join()})`;

export const valuesOf = (book: BookItemFields) => columns.map((column) => book[column] ?? null);

/** What is to change in the row of one book. */
export type BookChange = BookItemFields & { bookId: string };

const replacing = (book: BookItemFields): Statement => [`REPLACE ${VALUES}`, ...valuesOf(book)];

/** Where there is a row for the book already, only these columns take the new values. */
export const changingOnly = (columns: readonly string[]) =>
  `ON CONFLICT (bookId, userId) DO UPDATE SET ${columns.map((column) => `${column} = excluded.${column}`).join()}`;

/** Adds a book, or changes what is given where there is a row: a deleted one, or one that is not in memory. */
function adding(book: BookItemFields): Statement {
  const given = columns.filter((column) => book[column] !== undefined);
  return [`INSERT ${VALUES} ${changingOnly(given)}`, ...valuesOf(book)];
}

function updating(userId: string, bookId: string, changes: BookItemFields): Statement {
  const names = Object.keys(changes) as (keyof typeof changes)[];
  const values = names.map((name) => changes[name] ?? null);
  const columns = names.map((name) => `${name} = ?`).join(", ");
  return [`UPDATE book SET ${columns} WHERE bookId = ? and userId = ?`, ...values, bookId, userId];
}

const deleting = (userId: string, bookId: string): Statement => [
  "DELETE FROM book WHERE userId = ? AND bookId = ?",
  userId,
  bookId,
];

/** How far a reader has come in a book, how many chapters it had then, and whether any are news. */
export const POSITION = [
  "currentChapterId",
  "currentChapterPageOrder",
  "currentChapterPageTotal",
  "currentChapterOrder",
  "lastReadTime",
  "chapterTotal",
  "hasNew",
];
const PLACE = POSITION.join();
const BOTH = "FROM book guest WHERE guest.userId = '0' AND guest.bookId = book.bookId";
const ADOPTION = [
  `DELETE FROM book WHERE userId = '0' AND status <= ${Status.deleted}`,
  // A book that the reader once deleted, and has put on the guest's shelf since, comes back.
  `DELETE FROM book WHERE userId = :user AND status <= ${Status.deleted} AND EXISTS (SELECT 1 ${BOTH})`,
  `UPDATE book SET (${PLACE}) = (SELECT ${PLACE} ${BOTH}) WHERE userId = :user
    AND EXISTS (SELECT 1 ${BOTH} AND guest.lastReadTime > ifnull(book.lastReadTime, 0))`,
  "DELETE FROM book WHERE userId = '0' AND bookId IN (SELECT bookId FROM book WHERE userId = :user)",
  `UPDATE book SET userId = :user, status = ${Status.added} WHERE userId = '0'`,
];

/** Books that were proposed to a guest, who has not read them, are not theirs to bring. */
const PROPOSED = `userId = '0' AND isRec = ${Recommendation.preloaded}`;
const LATER_ADOPTION = [
  `UPDATE book SET userId = '-' WHERE ${PROPOSED}`,
  ...ADOPTION,
  "UPDATE book SET userId = '0' WHERE userId = '-'",
];

async function batch(statements: Statement[]) {
  if (!statements.length) return false;
  await (await ZqMainDatabase.db).batch(statements);
  return true;
}

/** The table `book`: a row for each book on each reader's shelf. A batch takes effect as a whole, or fails. */
export const TableBook = {
  async getAllBookList() {
    return (await ZqMainDatabase.db).select(`SELECT * FROM book ${LIMIT}`);
  },

  async getBookList(userId: string) {
    return (await ZqMainDatabase.db).select(`SELECT * FROM book WHERE userId = ? ${LIMIT}`, userId || GUEST);
  },

  /** The status of a book's row, which may be null; undefined without a row. */
  async getStatus(userId: string, bookId: string) {
    const db = await ZqMainDatabase.db;
    const [row] = await db.select("SELECT status FROM book WHERE userId = ? AND bookId = ?", userId, bookId);
    return row?.status as number | null | undefined;
  },

  /** What the service has yet to hear of. */
  async getMarkedList(userId: string) {
    const db = await ZqMainDatabase.db;
    return db.select("SELECT bookId, status, opTime, isTop FROM book WHERE userId = ? AND status < 0", userId);
  },

  async countPinned(userId: string) {
    const db = await ZqMainDatabase.db;
    const where = `userId = ? AND isTop = ${Pin.on} AND ifnull(status, 0) > ${Status.deleted}`;
    const [row] = await db.select(`SELECT count(*) AS count FROM book WHERE ${where}`, userId);
    return Number(row!.count);
  },

  /** Whether there are books that the next reader gets: see `mergeBookIntelligence`. */
  async hasGuestBooks(isFirst: boolean) {
    const which = isFirst ? "" : `AND NOT (${PROPOSED})`;
    const db = await ZqMainDatabase.db;
    return (await db.select(`SELECT 1 FROM book WHERE userId = ? ${which} LIMIT 1`, GUEST)).length > 0;
  },

  /**
   * Gives the guest's books to the reader, as added, and the number of them: the first time all, later those that the guest
   * has chosen. Where the reader has a book already, the later reading position counts.
   */
  async mergeBookIntelligence(userId: string, isFirst: boolean) {
    if (!userId) return 0;
    const steps = isFirst ? ADOPTION : LATER_ADOPTION;
    const statements = steps.map((sql): Statement => (sql.includes(":user") ? [sql, userId] : [sql]));
    const changed = await (await ZqMainDatabase.db).batch(statements);
    return changed[steps.indexOf(ADOPTION.at(-1)!)]!;
  },

  async replace(book?: BookItemFields) {
    if (book) await batch([replacing(book)]);
  },

  replaceBatch: (books: BookItemFields[]) => batch(books.map(replacing)),

  /** Gives the number of rows changed: 0 when the reader does not have the book. */
  async updateBookInfo(userId: string, bookId: string, changes: BookItemFields) {
    return (await ZqMainDatabase.db).execute(...updating(userId || GUEST, bookId || "0", changes));
  },

  updateBookInfoBatch: (userId: string, changes: BookItemFields[]) =>
    batch(changes.flatMap((change) => (change.bookId ? [updating(userId, change.bookId, change)] : []))),

  deleteBatch: (userId: string, bookIds: string[] = []) =>
    batch(bookIds.map((bookId) => deleting(userId || GUEST, bookId))),

  /** What a synchronisation has brought, in one transaction. */
  merge: (userId: string, merged: { added: BookItemFields[]; updated: BookChange[]; deleted: string[] }) =>
    batch([
      ...merged.added.map(adding),
      ...merged.updated.map((change) => updating(userId, change.bookId, change)),
      ...merged.deleted.map((bookId) => deleting(userId, bookId)),
    ]),

  /** Empties every reader's shelf. */
  async clear() {
    return (await ZqMainDatabase.db).execute("DELETE FROM book");
  },
};
