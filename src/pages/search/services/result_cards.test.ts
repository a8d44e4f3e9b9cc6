/*
 * Feeds `readCards` a mixed list of good, broken, empty and unknown cards and compares the rows
 * that remain. Failures are counted through a stubbed global `reportError`.
 */
import { expect, test, vi } from "vitest";
import { readCards } from "./result_cards.ts";

const report = vi.fn();
vi.stubGlobal("reportError", report);

const book = (bookId: string) => ({ bookId, bookName: `书${bookId}` });

test("each card is read by its kind, and one that can't be read or shows nothing costs only itself", () => {
  const cards = readCards([
    { cardType: 0, items: [book("1"), { bookId: {} }, book("2")] },
    { cardType: 1, items: [book("3"), book("4")] },
    "odd",
    { cardType: 3, cardInfo: { tagId: "5", total: "many" }, items: [book("5")] },
    { cardType: 4, cardInfo: { authorId: "6", isCollect: 1 }, items: [book("6")] },
    { cardType: 5, cardInfo: { roleId: "7" }, items: [] },
    { cardType: 11, items: [book("8")] },
    { cardType: 12, cardInfo: { recWords: [] } },
    { cardType: 13, cardInfo: {}, items: [book("9")] },
    { cardType: 1002, cardInfo: { title: "活动" } },
  ]);
  expect(cards).toMatchObject([
    { cardType: 0, book: { bookId: "1", hasBookshelfState: true } },
    { cardType: 0, book: { bookId: "2" } },
    { cardType: 1, book: { bookId: "3" } },
    { cardType: 4, info: { authorId: "6", isCollect: true, authorName: "" }, books: [{ bookId: "6" }] },
    { cardType: 1002, info: { title: "活动" } },
  ]);
  // The three are the book with an object as its id, the card "odd", and the total "many". Cards
  // that are merely empty or of an unknown kind are left out without a report.
  expect(report).toHaveBeenCalledTimes(3);
  // When the only book of the only card is unreadable, the call throws instead of passing for an
  // empty result.
  expect(() => readCards([{ cardType: 0, items: [{ bookId: "1", bookName: 5 }] }])).toThrow();
});
