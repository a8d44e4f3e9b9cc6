import { ensure, get, post, publish, remove } from "#core/http/http.ts";
import { ResponseDataBaseModel } from "#core/model/decode.ts";
import { ZqNavigator } from "#packages/zq_navigator/zq_navigator.ts";
import {
  BookListCommentInfoModel,
  BookListInfoDetailModel,
  BookListInfoModel,
  BookListOtherModel,
  BookListRedbeanInfoModel,
  BookListRedbeanUsedInfoModel,
  BooklistAddModel,
  BooklistBookInfoModel,
  BooklistListModel,
  RedBeanRankBookListInfoModel,
} from "./models.ts";

const PATH = "/api/v1/bookList";
/** The service decides how long a page is. */
const pageSize = null;

interface NewListComment {
  /** The comment that it answers, with who wrote that; "0" and nobody for a comment on the list. */
  commentId: string;
  replyUserId: string;
  replyUserName: string;
  content: string;
}

const openReport = (form: Record<string, string>) =>
  void ZqNavigator.navigateTo(`/h5/report?${new URLSearchParams(form)}`);

export const api = {
  /** `order`: 4 the newest first, 1 the hottest. */
  getBookList: (order: 1 | 4, pageIndex: number) =>
    get(`${PATH}/orderList`, BookListInfoModel, { order, pageIndex, pageSize }),
  getBookListDetail: (id: string, pageIndex: number, signal?: AbortSignal) =>
    get(`${PATH}/bookList`, BookListInfoDetailModel, { id, pageIndex, pageSize }, { signal }),
  /** The other lists of the same owner. */
  getOtherBookList: (bookListId: string, ownerId: string, pageIndex: number) =>
    get(`${PATH}/getOtherBookList`, BookListOtherModel, { bookListId, ownerId, pageIndex, pageSize }),
  getCommentList: (bookListId: string, pageIndex: number) =>
    get(`${PATH}/getCommentList`, BookListCommentInfoModel, { bookListId, pageIndex, pageSize }),
  addComment: (bookListId: string, { commentId, replyUserId, replyUserName, content }: NewListComment) =>
    publish(`${PATH}/addComment`, ResponseDataBaseModel, {
      bookListId,
      commentId,
      replyUserId,
      replyUserName,
      content,
    }),
  deleteComment: (bookListId: string, commentId: string) => remove(`${PATH}/deleteComment`, { bookListId, commentId }),
  delBook: (id: string, bookId: string) => remove(`${PATH}/delBook`, { id, bookId }),
  delBookList: (id: string) => remove(`${PATH}/del`, { id }),
  collectBookList: (id: string) => ensure(`${PATH}/collect`, ResponseDataBaseModel, { id }),
  cancelCollectBookList: (id: string) => ensure(`${PATH}/cancelCollect`, ResponseDataBaseModel, { id }),
  giveRedBeans: (bookListId: string, ownerId: string, count: number) =>
    post(`${PATH}/useRedBean`, BookListRedbeanUsedInfoModel, { bookListId, ownerId, count }),
  likeBook: (bookListId: string, bookId: string, isLiked: boolean) =>
    ensure(`${PATH}/likeBook`, ResponseDataBaseModel, { bookListId, bookId, status: isLiked ? 1 : 0 }),
  getRedBeanInfo: (bookListId: string, signal?: AbortSignal) =>
    get(`${PATH}/getRedBeanInfo`, BookListRedbeanInfoModel, { bookListId }, { signal }),
  /** `type`: 1 the last week's, 2 of all time. */
  getRedBeanRankList: (type: 1 | 2, pageIndex: number) =>
    get(`${PATH}/getRedBeanRankList`, RedBeanRankBookListInfoModel, { type, pageIndex, pageSize }),

  saveBooklist: (name: string, recommendation: string) =>
    post(`${PATH}/add`, BooklistAddModel, { name, recommendation }),
  /** The one operation that takes the id as a number. */
  editBooklist: (id: bigint, name: string, recommendation: string) =>
    ensure(`${PATH}/edit`, ResponseDataBaseModel, { id, name, recommendation }),

  /** All at once, whatever page the caller wants. */
  getMyBookList: () => get(`${PATH}/myList`, BooklistListModel),
  getCollectBookList: (pageIndex: number) => get(`${PATH}/collectList`, BooklistListModel, { pageIndex, pageSize: 20 }),
  delBatch: (idList: readonly string[]) => ensure(`${PATH}/delBatch`, ResponseDataBaseModel, { idList }),
  cancelCollectBatch: (idList: readonly string[]) =>
    ensure(`${PATH}/cancelCollectBatch`, ResponseDataBaseModel, { idList }),
  bookListAndBookInfo: (bookId: string, id: string, signal?: AbortSignal) =>
    get(`${PATH}/bookListAndBookInfo`, BooklistBookInfoModel, { id, bookId }, { signal }),
  addBook: (bookId: string, id: string, recommendation: string) =>
    post(`${PATH}/addBook`, ResponseDataBaseModel, { id, bookId, recommendation }),
  editBook: (bookId: string, id: string, recommendation: string) =>
    ensure(`${PATH}/editBook`, ResponseDataBaseModel, { id, bookId, recommendation }),

  /** Opens the app's form for reporting a list. */
  reportBookList: (id: string, ownerName: string) =>
    openReport({ site: "4", type: "7", id, name: `${ownerName}的书单` }),
  /** Opens the app's form for reporting a comment on a list. */
  report: (commentId: string, bookListId: string) =>
    openReport({ site: "400", type: "0", subType: "22", id: commentId, name: "评论", extra: bookListId }),
};
