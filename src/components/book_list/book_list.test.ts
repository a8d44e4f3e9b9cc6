import { expect, it } from "vitest";
import { BookList } from "./book_list.ts";

it.each([
  [{ collectCount: 30, collectCountStr: "3万" }, { collectCount: "30" }],
  [
    { collectCountStr: "3万", commentCountStr: "5" },
    { collectCount: "3万", commentCountStr: "5" },
  ],
  [{ id: 7, bookListId: "8" }, { bookListId: "7" }],
  [{ redBean: { count: "1.2万", unit: "颗" } }, { redBeanStr: "1.2万颗" }],
  [{ redBean: { count: "1.2万" } }, { redBeanStr: "1.2万" }],
  [{ redBean: "99" }, { redBeanStr: "99" }],
  [{ redBean: "99", redBeanStr: "5" }, { redBeanStr: "5" }],
  [{}, { redBeanStr: undefined, collectCount: undefined }],
])("a book list of %j", (json, fields) => {
  expect(BookList.decode(json)).toMatchObject(fields);
});
