import { renderToStaticMarkup } from "react-dom/server";
import { expect, test } from "vitest";
import { BookList } from "./book_list.ts";
import { BookListFields, BookListItem } from "./book_list_item.tsx";

const json = { bookListName: "书单", ownerName: "阿柚", bookCount: 3, collectCount: 1, redBean: "5", commentCount: 2 };

test.each([
  [BookListFields.desc, json, ["书单", "阿柚", "3本", "1人收藏"]],
  [BookListFields.collect, json, ["书单", "阿柚", "1人收藏", "5红豆"]],
  [{ commentCount: true, bookCount: true }, json, ["书单", "1人收藏", "2评论"]],
  [BookListFields.desc, { ...json, bookCount: undefined, collectCount: undefined }, ["书单", "阿柚"]],
])("%j of a book list", (fields, json, texts) => {
  const markup = renderToStaticMarkup(<BookListItem bookList={BookList.fromJson(json)} fields={fields} />);
  expect(markup.split(/<[^>]*>/).filter(Boolean)).toEqual(texts);
});
