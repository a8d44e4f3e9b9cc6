/*
 * Takes a file of version 99 through an upgrade that fails and one that succeeds.
 */
import { expect, test } from "vitest";
import { connectTestDatabase } from "#platform/sqlite/test_database.ts";
import { TableBook } from "./table_book.ts";

test("an upgrade that fails changes nothing, and the next operation tries it again", async () => {
  const db = await connectTestDatabase();
  const version = () => db.selectValue("pragma user_version");
  const columns = () => db.selectValues("select name from pragma_table_info('book')");
  // The last column is one that step 101 adds, which makes that step fail after step 100 has run.
  db.exec(`create table book (bookId varchar(200) default '', userId varchar(200) default '', createTime integer,
    memberSerialExpiredTimeStr text, primary key (bookId, userId)); pragma user_version = 99`);
  db.exec("insert into book (bookId, userId) values ('1', '7')");
  await expect(TableBook.getBookList("7")).rejects.toThrow("duplicate column");
  // Still four columns: those added before the failure are rolled back too.
  expect([version(), columns().length]).toEqual([99, 4]);
  db.exec("alter table book drop column memberSerialExpiredTimeStr");
  // The failed opening has cleared `opened`, so this call starts a new one.
  expect(await TableBook.getBookList("7")).toMatchObject([
    { bookId: "1", intelliRecomInfoStr: "", memberSerialExpiredTime: 0, memberSerialExpiredTimeStr: "" },
  ]);
  expect(version()).toBe(101);
});
