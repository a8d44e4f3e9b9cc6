/*
 * Damages database files byte by byte in memory and checks what `prepare` reports and `rescue`
 * saves. Each file is built and exported as bytes, overwritten in part, then loaded as a new
 * connection. The rescued bytes are loaded the same way, so they must pass `prepare` themselves.
 */
import sqlite3InitModule, { type Database } from "@sqlite.org/sqlite-wasm";
import { expect, test } from "vitest";
import { prepare, rescue } from "./rescue.ts";

const sqlite3 = await sqlite3InitModule();
const PAGE = 4096;

/** A database in memory with the bytes of a file. */
function load(bytes: Uint8Array) {
  const { oo1, capi, wasm } = sqlite3;
  const db = new oo1.DB(":memory:");
  const { length } = bytes;
  // SQLite owns the allocated copy from here on and frees it when the connection closes.
  capi.sqlite3_deserialize(
    db,
    "main",
    wasm.allocFromTypedArray(bytes),
    length,
    length,
    capi.SQLITE_DESERIALIZE_FREEONCLOSE,
  );
  return db;
}

/** A file of 500 books and a setting. */
function makeFile() {
  const db = new sqlite3.oo1.DB(":memory:");
  db.exec("create table book (bookId text primary key, bookName text); create table setting (name text)");
  db.exec("insert into setting values ('time'), ('order'); pragma user_version = 101");
  for (let i = 0; i < 500; i++)
    db.exec({ sql: "insert into book values (?, ?)", bind: [`${i}`, `长夜${i}`.repeat(9)] });
  return sqlite3.capi.sqlite3_js_db_export(db);
}

const mend = (db: Database) => load(rescue(sqlite3, db, "delete from setting where name = 'time'"));

test("of a damaged file all pages but the damaged one are rescued, and whoever goes by it hears of the loss", () => {
  const file = makeFile();
  expect(prepare(load(file))).toBeUndefined();
  // Bytes 32768 to 36863, the ninth page; the header and schema in the first stay readable.
  file.fill(7, 8 * PAGE, 9 * PAGE);
  const damaged = load(file);
  expect(prepare(damaged)).toBeTruthy();
  const db = mend(damaged);
  expect(prepare(db)).toBeUndefined();
  // Counts only rows whose name still matches their own key.
  const sound = Number(db.selectValue("select count(*) from book where bookName like '长夜' || bookId || '%'"));
  expect(sound).toBeGreaterThan(300);
  expect(sound).toBeLessThan(500);
  expect([db.selectValue("pragma user_version"), db.selectValues("select * from setting")]).toEqual([101, ["order"]]);
});

test("a file that is no database any more is replaced by an empty one", () => {
  // Without its header the file fails at the first read, so `rescue` copies nothing and exports
  // its fresh database.
  const damaged = load(makeFile().fill(7, 0, PAGE));
  expect(prepare(damaged)).toContain("not a database");
  const db = mend(damaged);
  expect([prepare(db), db.selectValue("pragma user_version")]).toEqual([undefined, 0]);
  expect(db.selectValue("select count(*) from sqlite_schema")).toBe(0);
});
