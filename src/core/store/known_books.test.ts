/*
 * Checks who is told when a set of known books changes, and how a book still being added stands
 * against lists read meanwhile and a change of reader.
 */
import { autorun } from "mobx";
import { expect, test } from "vitest";
import { forgetReader } from "#core/user/reader.ts";
import { booksOnShelf, boughtBooks } from "./known_books.ts";

test("tells of the one book that changed, until the reader goes", () => {
  const seen: string[] = [];
  const watch = (id: string) => autorun(() => seen.push(`${id} ${booksOnShelf.has(id)}`));
  const stops = [watch("1"), watch("2")];
  boughtBooks.set("1", true);
  booksOnShelf.set("1", true);
  // Book 1 is in the set already and stays, so only the watcher of book 2 runs again.
  booksOnShelf.replace(["1", "2"]);
  booksOnShelf.complete();
  expect(booksOnShelf.isWhole).toBe(true);
  forgetReader();
  expect(booksOnShelf.isWhole).toBe(false);
  for (const stop of stops) stop();
  expect(seen).toEqual(["1 false", "2 false", "1 true", "2 true", "1 false", "2 false"]);
  expect([boughtBooks.has("1"), boughtBooks.has(undefined)]).toEqual([false, false]);
});

test("a book that is being added counts, whatever is read meanwhile, until it is known better", async () => {
  const answers = { 1: Promise.resolve(true), 2: Promise.resolve(false) };
  const added = Object.entries(answers).map(([id, answer]) => booksOnShelf.add(id, answer));
  // Empties the known ids alone: both books still count through their pending promises.
  booksOnShelf.replace([]);
  const seen = () => ["1", "2"].map((id) => booksOnShelf.has(id));
  expect(seen()).toEqual([true, true]);
  await Promise.all(added);
  expect(seen()).toEqual([true, false]);
  const late = booksOnShelf.add("2", Promise.resolve(true));
  // Drops the pending promise, so `add` no longer finds its own and leaves the new reader's set
  // alone.
  forgetReader();
  await late;
  expect(seen()).toEqual([false, false]);
});
