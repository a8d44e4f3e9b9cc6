import { Book } from "#components/book_item/book.ts";
import { ensure, get } from "#core/http/http.ts";
import { answer, flag, id, int, list, model, one, ResponseDataBaseModel, text } from "#core/model/decode.ts";

class Author extends model({
  authorId: id.required,
  authorName: text,
  authorImg: text,
  authorBookCount: int.or(0),
}) {}
export class FollowedAuthor extends model({ author: one(Author).required, bookList: list(Book).or([]) }) {}
class AuthorShelfInfoModel extends answer(
  one(model({ isLast: flag, items: list(FollowedAuthor).required })).required,
) {}

export const api = {
  getAuthorShelfList: (pageIndex: number) =>
    get("/api/v1/author/getAuthorshelfList", AuthorShelfInfoModel, { pageIndex, pageSize: 20 }),
  /** The reader has seen what is new of an author. */
  viewCollectAuthor: (authorId: string) =>
    ensure("/api/v1/author/viewCollectAuthor", ResponseDataBaseModel, { authorId }),
  viewCollectAuthorBook: (bookId: string) =>
    ensure("/api/v1/author/viewCollectAuthorBook", ResponseDataBaseModel, { bookId }),
};
