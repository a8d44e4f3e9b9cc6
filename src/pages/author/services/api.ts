import { Book } from "#components/book_item/book.ts";
import { Post } from "#components/post_item/post.ts";
import { get } from "#core/http/http.ts";
import { answer, flag, int, list, model, one, text } from "#core/model/decode.ts";

const pageSize = 20;
const some = text.or("");

/** Comes as it is shown: "86.3" and "万". */
class Figure extends model({ count: some, unit: some }) {}

export class Author extends model({
  authorId: text,
  authorName: some,
  authorImg: some,
  authorDesc: some,
  /** The author as a reader, if they are one. */
  userId: some,
  /** The reader follows them. Absent: they can't be followed. */
  isCollect: flag,
  words: one(Figure).required,
  days: one(Figure).required,
  fans: one(Figure).required,
  collectorUsers: one(Figure).required,
  communityPostCount: int,
  updateInfo: one(model({ bookId: text, updateDesc: some, updateTime: some })),
}) {}

class AuthorInfoModel extends answer(one(model({ isOwn: int, author: one(Author).required })).required) {}

class Bookcase extends model({ bookcaseName: some, bookCnt: int.or(0), bookItems: list(Book).required }) {}

class AuthorBookListModel extends answer(
  one(
    model({
      /** 1: the author sorts the works into cases. */
      hasBookcase: int,
      bookcaseInfo: one(model({ items: list(Bookcase).required })),
      allBookInfo: one(model({ total: int.or(0), isLast: int, items: list(Book).required })),
    }),
  ).required,
) {}

class PostListModel extends answer(one(model({ isLast: int, items: list(Post).or([]) })).required) {}

export const api = {
  getAuthorInfo: (authorId: string) => get("/api/v1/author/getAuthorInfo", AuthorInfoModel, { authorId }),
  getAuthorBookList: (authorId: string, pageIndex: number) =>
    get("/api/v2/author/getAuthorBookList", AuthorBookListModel, { authorId, pageIndex, pageSize }),
  getAuthorPostList: (authorId: string, pageIndex: number) =>
    get("/api/v1/author/getAuthorPostList", PostListModel, { authorId, pageIndex, pageSize }),
};
