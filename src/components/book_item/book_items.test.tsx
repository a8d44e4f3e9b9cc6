// @vitest-environment happy-dom
import type { ReactNode } from "react";
import { renderToStaticMarkup } from "react-dom/server";
import { expect, test } from "vitest";
import { CurrentPage } from "#toolkit/page_context.ts";
import { Book } from "./book.ts";
import { BookItemsCol4 } from "./book_items.tsx";
import { BookItemsRankSimple } from "./rank_book_items.tsx";

const textOf = (view: ReactNode) =>
  renderToStaticMarkup(<CurrentPage value={{} as any}>{view}</CurrentPage>)
    .replace(/<[^>]*>/g, " ")
    .split(/ +/)
    .filter(Boolean);
const booksOf = (...ranks: (number | undefined)[]) =>
  ranks.map((rankNum, i) => Book.fromJson({ bookName: `书${i}`, rankNum }));

test("a rank numbers the books that have no number by their place", () => {
  expect(textOf(<BookItemsRankSimple items={booksOf(undefined, 7, -1)} />)).toEqual([
    "1",
    "书0",
    "7",
    "书1",
    "3",
    "书2",
  ]);
});

test.each([
  [0, 0],
  [4, 1],
  [5, 2],
])("%i books stand in %i rows of four", (count, rows) => {
  expect(BookItemsCol4.buildRows({ items: booksOf(...Array(count)) })).toHaveLength(rows);
});
