import { expect, test, vi } from "vitest";
import { Storage } from "#core/storage/storage.ts";
import { api } from "../services/api.ts";
import { BookShortageListModel } from "../services/models/answers.ts";
import { BookShortage } from "./book_shortage.ts";

test("a stored list that can't be read holds up nothing; of a book that comes twice the first counts", async () => {
  await Storage.setItem("bookshelfShortageList", "[broken");
  const store = vi.spyOn(Storage, "setItem").mockResolvedValue();
  const bookList = ["1", "2", "1"].map((bookId, i) => ({ bookId, desc: `${i}`, bookColor: "#fff", tags: [] }));
  vi.spyOn(api, "bookShortageList").mockResolvedValue(BookShortageListModel.fromJson({ code: 0, data: { bookList } }));
  const shortage = new BookShortage(() => {});
  await shortage.load();
  expect(shortage.books.map(({ desc }) => desc)).toEqual(["0", "1"]);
  expect(store).toHaveBeenCalledWith("bookshelfShortageList", JSON.stringify(shortage.books));
});
