/*
 * Holds the database file back with a promise handed to `connectTestDatabase`, and checks how
 * `TableBook` answers until it resolves.
 */
import { expect, test, vi } from "vitest";
import { connectTestDatabase } from "#platform/sqlite/test_database.ts";
import { TableBook } from "./table_book.ts";

test("while another window has the file, operations wait once and then fail at once; when it is free, they work", async () => {
  let free = () => {};
  await connectTestDatabase(
    new Promise((done) => {
      free = done;
    }),
  );
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  const first = expect(TableBook.getBookList("7")).rejects.toThrow("another window");
  vi.advanceTimersByTime(10_000);
  await first;
  // The rejected `patience` stays in place, so this race is lost without moving the clock.
  await expect(TableBook.getBookList("7")).rejects.toThrow("another window");
  vi.useRealTimers();
  free();
  await vi.waitFor(async () => expect(await TableBook.getBookList("7")).toEqual([]), 4000);
});
