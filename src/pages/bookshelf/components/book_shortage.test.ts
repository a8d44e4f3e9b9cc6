/*
 * Runs three loads against one storage, changing the service's answer and then the reader between
 * them, to see which books a load leaves.
 */
import { expect, test, vi } from "vitest";
import { Storage } from "#core/storage/storage.ts";
import { ZqData } from "#packages/zq_data/zq_data.ts";
import { api } from "../services/api.ts";
import { BookShortageListModel } from "../services/models/answers.ts";
import { BookShortage } from "./book_shortage.ts";

test("what can't be read or is another reader's holds up nothing; of a book that comes twice the first counts", async () => {
  const reader = vi.spyOn(ZqData, "ktguid", "get").mockResolvedValue("7");
  await Storage.setItem("bookshelfShortageList", "[broken");
  // A colour is already set, so no cover is looked up, and two distinct books are too few to start
  // the timers.
  const bookList = ["1", "2", "1"].map((bookId, i) => ({ bookId, desc: `${i}`, bookColor: "#pink", tags: [] }));
  const answer = BookShortageListModel.fromJson({ code: 0, data: { bookList } });
  const ask = vi.spyOn(api, "bookShortageList").mockResolvedValue(answer);
  const load = async () => {
    // A new instance each time: books shown after a failed request can only have come from
    // storage.
    const shortage = new BookShortage(() => {});
    const failure = await shortage.load().catch((error: Error) => [error.message]);
    return [...shortage.books.map(({ desc }) => desc), ...(failure ?? [])];
  };
  // The third book repeats id "1", so its "2" is missing.
  expect(await load()).toEqual(["0", "1"]);
  ask.mockRejectedValue(new Error("offline"));
  expect(await load()).toEqual(["0", "1", "offline"]);
  reader.mockResolvedValue("8");
  // The books were kept for reader "7", so "8" gets only the error.
  expect(await load()).toEqual(["offline"]);
});
