import { MultipleSort } from "#core/sort/sort.ts";
import { type BookItemFields, type BookItemModel, isOnLastPage, Pin, Recommendation } from "./models/book_item.ts";

/** How the shelf is ordered: by the books' updates, or by reading. */
export const SortType = { update: 0, reading: 1 } as const;

/** What the shelf is narrowed to; any other code shows all. */
export const Filter = { finished: 3, manyUnread: 4, neverRead: 5, readToEnd: 6 } as const;

const MANY = 30;

/** The reader is at the end of what there is, or beyond a total that has grown old. */
function isReadToEnd(book: BookItemModel) {
  const { chapterTotal = 0, currentChapterOrder: chapter } = book;
  if (chapterTotal <= 0 || chapter === undefined) return false;
  return chapter >= chapterTotal || (chapter === chapterTotal - 1 && isOnLastPage(book));
}

export const filters: Record<number, (book: BookItemModel) => boolean> = {
  [Filter.finished]: ({ bookStatus }) => bookStatus === "完结",
  [Filter.manyUnread]: ({ unReadChapter = 0, lastReadTime = 0 }) => unReadChapter >= MANY && lastReadTime > 0,
  [Filter.neverRead]: ({ lastReadTime = 0 }) => lastReadTime <= 0,
  [Filter.readToEnd]: isReadToEnd,
};

/** The moment that a book stands for in the shelf's order. */
function sortTimeOf({ latestChapterTime = 0, opTime = 0, lastReadTime = 0 }: BookItemFields, sortType: number) {
  return Math.max(0, sortType === SortType.reading ? 0 : latestChapterTime, opTime, lastReadTime);
}

const pinOrder = (isTop = 0) => (isTop === Pin.on ? 100 : isTop === Pin.off ? 0 : isTop);

/** What a book is ordered by. */
export const sortKeysOf = (book: BookItemFields, sortType: number) => ({
  sortTime: sortTimeOf(book, sortType),
  sortIsTop: pinOrder(book.isTop),
});

/** Ids can be longer than a number holds. */
const compareIds = (a: string, b: string) => {
  const [first, second] = [BigInt(a), BigInt(b)];
  return first < second ? 1 : first > second ? -1 : 0;
};

function lift(books: BookItemModel[], isIt: (book: BookItemModel) => boolean) {
  const place = books.findIndex(isIt);
  if (place > 0) books.unshift(...books.splice(place, 1));
}

/** Orders the list in place: the book read last, the recommended one, the pinned ones, and then the latest first. */
export function sortBooks(books: BookItemModel[], sortType: number, lastReadBookId: string) {
  const sorted = books.map((book) => ({ book, ...sortKeysOf(book, sortType) }));
  MultipleSort.sortByMultipleCompare(sorted, [
    (a, b) => b.sortIsTop - a.sortIsTop,
    (a, b) => b.sortTime - a.sortTime,
    (a, b) => compareIds(a.book.bookId!, b.book.bookId!),
  ]);
  for (const [i, { book }] of sorted.entries()) books[i] = book;
  lift(books, ({ isRec }) => isRec === Recommendation.quickRead);
  lift(books, ({ bookId }) => bookId === lastReadBookId);
}
