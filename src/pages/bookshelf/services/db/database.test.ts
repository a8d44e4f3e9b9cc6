/*
 * Runs `TableBook` and `HostBooks` against one test database that the tests share, with `db`
 * reading the schema and the `setting` table directly. The tests before the last empty `book` when
 * they end, so that the next one starts without rows.
 */
import { expect, test } from "vitest";
import { connectTestDatabase } from "#platform/sqlite/test_database.ts";
import { BookItemDbModel, type BookItemFields } from "../models/book_item.ts";
import { HostBooks } from "./host_books.ts";
import { TableBook } from "./table_book.ts";

const db = await connectTestDatabase();

test("a new file has a column for each field, and the rows of a reader come back as they went in", async () => {
  const book = {
    bookId: "1234567890123456789",
    userId: "7'; drop table book",
    bookName: "“长夜”",
    createTime: 2 ** 45,
  };
  await TableBook.replace({ ...book, author: "旧" });
  // REPLACE writes the whole row, with null for what is not given, so the author of the first
  // write must be gone.
  await TableBook.replace(book);
  // The same book under another reader is a row of its own; its smaller `createTime` puts it first
  // in the list of all.
  await TableBook.replace({ ...book, userId: "8", createTime: 1 });
  expect(db.selectValues("select name from pragma_table_info('book')").toSorted()).toEqual(
    BookItemDbModel.columns.toSorted(),
  );
  expect(await TableBook.getBookList(book.userId)).toEqual([BookItemDbModel.fromJson(book).toJson()]);
  expect((await TableBook.getAllBookList()).map(({ userId }) => userId)).toEqual(["8", book.userId]);
  await TableBook.clear();
});

test("a batch takes effect as a whole, or not at all", async () => {
  // `updating` makes a column of each key, so `nothing` fails in SQL, after the valid change of
  // book 1 has run: `opTime` is 1 again only if that is rolled back.
  const broken = { bookId: "2", userId: "7", nothing: 1 } as BookItemFields;
  await TableBook.replace({ bookId: "1", userId: "7", opTime: 1 });
  await expect(TableBook.updateBookInfoBatch("7", [{ bookId: "1", opTime: 2 }, broken])).rejects.toThrow("nothing");
  expect(await TableBook.getBookList("7")).toMatchObject([{ opTime: 1 }]);
  await TableBook.clear();
});

test("a reader gets the guest's books: the later position counts, and what was deleted stays so on the guest's side", async () => {
  const rows: [bookId: string, userId: string, status: number, lastReadTime: number, chapter: number][] = [
    ["1 only the guest's", "0", 0, 5, 5],
    ["2 deleted by the guest", "0", -3, 5, 5],
    ["3 read later by the guest", "0", -1, 9, 9],
    ["3 read later by the guest", "7", 0, 5, 5],
    ["4 read later by the reader", "0", -1, 5, 5],
    ["4 read later by the reader", "7", -2, 9, 9],
    ["5 deleted by the reader", "0", 0, 5, 5],
    ["5 deleted by the reader", "7", -3, 9, 9],
    ["6 somebody else's", "8", 0, 5, 5],
  ];
  await TableBook.replaceBatch(
    rows.map(([bookId, userId, status, lastReadTime, currentChapterOrder]) => ({
      ...{ bookId, userId, status, lastReadTime, currentChapterOrder },
    })),
  );
  // Counts the rows that change owner in the last step: books 1 and 5. Book 2 is dropped first,
  // and 3 and 4 stay with the reader's own rows, of which 3 takes the guest's position because 9 >
  // 5.
  expect(await TableBook.mergeBookIntelligence("7", true)).toBe(2);
  const left = await TableBook.getAllBookList();
  expect(
    left
      .map(({ bookId, userId, status, lastReadTime, currentChapterOrder }) =>
        [bookId, userId, status, lastReadTime, currentChapterOrder].join(),
      )
      .toSorted(),
  ).toEqual([
    "1 only the guest's,7,-1,5,5",
    "3 read later by the guest,7,0,9,9",
    "4 read later by the reader,7,-2,9,9",
    "5 deleted by the reader,7,-1,5,5",
    "6 somebody else's,8,0,5,5",
  ]);
  await TableBook.clear();
});

test("a take-over of the host's books that begins anew brings back none that was deleted, and all places", async () => {
  const books = ["1", "2"].map((bookId) => ({ bookId, userId: "7" }));
  await HostBooks.add(books);
  await TableBook.deleteBatch("7", ["1"]);
  const read = { userId: "7", status: -1, lastReadTime: 5, currentChapterOrder: 5, hasNew: 0 };
  await TableBook.replaceBatch([
    { bookId: "4", userId: "7", status: 0, hasNew: 1 }, // from the service, which was faster
    { ...read, bookId: "5", status: 0, lastReadTime: 9, currentChapterOrder: 9 },
  ]);
  // Books 1 and 2 have notes, so neither is inserted again. Book 4 has no reading time, which
  // counts as 0, so the host's position wins (5 > 0) but the status stays 0; book 5 keeps its
  // place, as 5 is not later than 9.
  await HostBooks.add([...books, ...["3", "4", "5"].map((bookId) => ({ ...read, bookId }))]);
  const rows = await TableBook.getBookList("7");
  expect(
    rows
      .map(({ bookId, status, currentChapterOrder, hasNew }) => [bookId, status, currentChapterOrder, hasNew].join())
      .toSorted(),
  ).toEqual(["2,,,", "3,-1,5,0", "4,0,5,0", "5,0,9,0"]);
  await HostBooks.forget();
  expect(db.selectValue("select count(*) from setting")).toBe(0);
});
