/*
 * Checks how books are split into singles and grids, and how spare books are handed out, refilled
 * and forgotten. The second test is one sequence on one store with a mocked service, so each step
 * rests on those before it and their order matters.
 */
import { expect, test, vi } from "vitest";
import { Book } from "#components/book_item/book.ts";
import { api } from "#pages/book_store/services/api.ts";
import { PublicationModel } from "#pages/book_store/services/models/themed_list.ts";
import { inRowsAndGrids } from "./rows_and_grids.ts";
import { SpareBooks } from "./spare_books.ts";

// Thirteen books are a full eight, giving four singles and a grid, and then five, giving one
// single and a grid.
test.each([
  [3, [1, 1, 1]],
  [7, [1, 1, 1, 4]],
  [13, [1, 1, 1, 1, 4, 1, 4]],
])("%i books stand in blocks of %j", (count, sizes) => {
  const books = Array.from({ length: count }, (_, i) => i);
  const blocks = inRowsAndGrids(books);
  expect(blocks.map(({ length }) => length)).toEqual(sizes);
  expect(blocks.flat()).toEqual(books);
});

test("spare books are asked for while there are still some, and waited for when there are none", async () => {
  const books = (...ids: string[]) => ids.map((bookId) => ({ bookId, bookName: bookId }));
  const answer = (...ids: string[]) =>
    PublicationModel.fromJson({ data: { todayRecommend: { items: books(...ids) }, moreRecommendBook: {} } });
  const ask = vi.spyOn(api, "getPublication").mockResolvedValue(answer());
  const spare = new SpareBooks();
  const take = async () => (await spare.take()).bookId;

  spare.add(Book.multipleDecode(books("1", "2", "3")));
  // Three books are not yet too few, so nothing is asked for.
  expect([await take(), ask.mock.calls.length]).toEqual(["1", 0]);
  // With two left and then with one, each take asks for more but doesn't wait. Both answers are
  // empty.
  expect([await take(), await take(), ask.mock.calls]).toEqual(["2", "3", [["2"], ["2"]]]);
  await expect(take()).rejects.toThrow("No Book");
  spare.show(Book.multipleDecode(books("4")));
  // Of these, 1 was taken and 4 was shown, which leaves 5.
  ask.mockResolvedValue(answer("1", "4", "5"));
  expect(await take()).toBe("5");
  const left = () => spare.newOf(Book.multipleDecode(books("5", "6"))).map(({ bookId }) => bookId);
  // Taking 5 has also recorded it as shown.
  expect(left()).toEqual(["6"]);
  spare.clear();
  expect(left()).toEqual(["5", "6"]);
});
