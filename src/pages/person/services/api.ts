/*
 * Holds the requests behind the person pages, each tied to the model that decodes its answer.
 * Lists take a pageIndex and share one page size, reads go through `get`, and the follow goes
 * through `ensure`.
 */
import { ensure, get } from "#core/http/http.ts";
import { ResponseDataBaseModel } from "#core/model/decode.ts";
import {
  BadgeInfoModel,
  BookListInfoModel,
  BookShelfInfoModel,
  CommentInfoModel,
  ListCountModel,
  PersonInfoModel,
  PostInfoModel,
} from "./models.ts";

const PATH = "/api/v1/homePage";
/**
 * Shared by all five paged lists, so another value changes the length of their pages together.
 */
const pageSize = 20;

interface CommentQuery {
  userId: string;
  /** 1: the reader's own, as only they see them. */
  self: 0 | 1;
  /** -1: all, 1: of books, 2: of chapters, 3: of characters, 4: of book lists. */
  type: number;
}

export const api = {
  getUserInfo: (userId: string) => get(`${PATH}/baseInfo`, PersonInfoModel, { userId }),
  // This and the next call ask the same path: here the user id says whose counts are meant, and
  // there self 1 does, with no id.
  getListCount: (userId: string) => get(`${PATH}/commentCountInfo`, ListCountModel, { userId, self: null }),
  getOwnListCount: (signal?: AbortSignal) =>
    get(`${PATH}/commentCountInfo`, ListCountModel, { userId: null, self: 1 }, { signal }),
  getCommentList: ({ userId, self, type }: CommentQuery, pageIndex: number) =>
    get(`${PATH}/commentInfo`, CommentInfoModel, { userId, self, type, pageIndex, pageSize }),
  // self is fixed at 0, so posts are asked for in the same way on everybody's page, the reader's
  // own included.
  getPostList: (userId: string, pageIndex: number) =>
    get(`${PATH}/communityPostList`, PostInfoModel, { userId, self: 0, pageIndex, pageSize }),
  /** `type`: 1 those that they have made, 2 those that they have collected. */
  getBookListInfo: (userId: string, type: 1 | 2, pageIndex: number) =>
    get(`${PATH}/bookListInfo`, BookListInfoModel, { userId, type, pageIndex, pageSize }),
  getBookShelfCount: (userId: string, pageIndex: number) =>
    get(`${PATH}/bookShelfInfo`, BookShelfInfoModel, { userId, pageIndex, pageSize }),
  getBadgeInfo: (userId: string, pageIndex: number) =>
    get(`${PATH}/badgeInfo`, BadgeInfoModel, { userId, pageIndex, pageSize }),
  // isFollowed is the state wanted and not the present one: true sends status 1, false sends 0.
  goFollowUser: (userId: string, isFollowed: boolean) =>
    ensure(`${PATH}/focusOnUser`, ResponseDataBaseModel, { userId, status: isFollowed ? 1 : 0 }),
};
