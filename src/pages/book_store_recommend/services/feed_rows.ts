import type { Book } from "#components/book_item/book.ts";
import type { RecommendLoadResult } from "./recommend_feed.ts";

/** The rows of the feed. */
export type FeedRow =
  | { kind: "header"; title: string; items: Book[] }
  | { kind: "book"; book: Book }
  | { kind: "fourBooks"; items: Book[] }
  /** Asks for the reader's taste. */
  | { kind: "preference" }
  /** Stands above what was there before, also when nothing new has come. */
  | { kind: "record" }
  | { kind: "end" };

const GRID = 4;

/** Four books stand side by side at the end of each group that has as many. */
function rowsOfGroup(books: readonly Book[]): FeedRow[] {
  const single = books.length < GRID ? books.length : books.length - GRID;
  const rows: FeedRow[] = books.slice(0, single).map((book) => ({ kind: "book", book }));
  return single < books.length ? [...rows, { kind: "fourBooks", items: books.slice(single) }] : rows;
}

function rowsOf(groups: readonly Book[][], hasPreference: boolean): FeedRow[] {
  const [first, ...others] = groups.map(rowsOfGroup);
  if (!first) return [];
  return [...first, ...(hasPreference ? [{ kind: "preference" } as const] : []), ...others.flat()];
}

/** What the feed shows after a load, from top to bottom. */
export function toRows({ title, headerItems, previousGroups, newGroups }: RecommendLoadResult): FeedRow[] {
  return [
    { kind: "header", title, items: [...headerItems] },
    ...rowsOf(newGroups, true),
    ...(previousGroups.length ? [{ kind: "record" } as const] : []),
    ...rowsOf(previousGroups, !newGroups.length),
    { kind: "end" },
  ];
}
