import type { NewText } from "#components/comment/write_comment.ts";
import { ensure, get, publish, remove } from "#core/http/http.ts";
import { ResponseDataBaseModel as Done } from "#core/model/decode.ts";
import {
  AuthorCommentModel,
  BaseUserInfoModel,
  BookRoleInfoModel,
  ChapterCommentListModel,
  ChapterInfoModel,
  CommentDetailInfoModel,
  CommentInfoModel,
  EmotionCountModel,
  EmotionListModel,
  GiftListModel,
  ParagraphCommentListModel,
} from "./models.ts";

const pageSize = 20;
const ALL_MOODS = "1,2,3,4,5,6";

export interface Chapter {
  bookId: string;
  chapterId: string;
}
interface Paragraph extends Chapter {
  paragraphId: string;
}
/** 1 or 0: it is liked, or no longer. */
type Status = 0 | 1;
/** The author's words take another number for "no longer". */
type InteractType = 1 | -1;

interface ChapterFilter {
  /** 0: everything, 1: what is said of the chapter as a whole, 2: of its paragraphs. */
  type?: number;
  /** 1: recommended, 0: newest first. */
  sortOrder: number;
  /** The comment to begin with. */
  currentId?: string;
  pageSize?: number;
}

/** What readers say of books, chapters and paragraphs. `components/comment/api.ts` has what any row of a comment asks. */
export const api = {
  /** `type` 1: newest first, 2: recommended. */
  getCommentList: (bookId: string, type: number, pageIndex: number) =>
    get("/api/v3/comment/getCommentList", CommentInfoModel, { bookId, type, commentType: 1, pageIndex, pageSize }),
  getCommentDetail: (bookId: string, commentId: string, currentId: string, pageIndex: number) => {
    const query = { bookId, commentId, currentId, pageIndex, pageSize };
    return get("/api/v3/comment/getCommentDetail", CommentDetailInfoModel, query);
  },
  /** `sortOrder` 1: newest first, 2: recommended. */
  getChapterList: (bookId: string, sortOrder: number, pageIndex: number) =>
    get("/api/v3/comment/getBookChapterCommentList", ChapterInfoModel, { bookId, sortOrder, pageIndex, pageSize }),
  getChapterCommentList: ({ bookId, chapterId }: Chapter, pageIndex: number, filter: ChapterFilter) => {
    const { type = 0, sortOrder, currentId = "0", pageSize: size = pageSize } = filter;
    const query = { bookId, chapterId, type, sortOrder, currentId, pageIndex, pageSize: size };
    return get("/api/v3/comment/getChapterCommentList", ChapterCommentListModel, query);
  },
  getParagraphCommentList: ({ bookId, chapterId, paragraphId }: Paragraph, pageIndex: number) => {
    const query = { bookId, chapterId, paragraphId, pageIndex, pageSize };
    return get("/api/v3/comment/getParagraphCommentList", ParagraphCommentListModel, query);
  },
  getGiftList: (bookId: string, pageIndex: number) =>
    get("/api/v1/comment/getGiftList", GiftListModel, { bookId, pageIndex, pageSize: null }),
  getAuthorComment: ({ bookId, chapterId }: Chapter) =>
    get("/api/v1/chapter/getAuthorComment", AuthorCommentModel, { bookId, chapterId }),
  getAuthorCommentDetail: ({ bookId, chapterId }: Chapter, commentId: string, pageIndex: number) => {
    const query = { chapterId, bookId, commentId, pageIndex, pageSize };
    return get("/api/v3/comment/getAuthorCommentDetail", CommentDetailInfoModel, query);
  },
  getEmotionList: ({ bookId, chapterId, paragraphId }: Paragraph, signal?: AbortSignal) => {
    const query = { bookId, bookType: 0, chapterId, paragraphId, emotionIds: ALL_MOODS };
    return get("/api/v1/comment/getEmotionList", EmotionCountModel, query, { signal });
  },
  getEmotionListById: ({ bookId, chapterId, paragraphId }: Paragraph, emotionId: string, pageIndex: number) => {
    const query = { bookId, bookType: 0, chapterId, paragraphId, emotionId, pageIndex, pageSize };
    return get("/api/v1/comment/getEmotionListById", EmotionListModel, query);
  },
  getUserInfo: (bookId: string, signal?: AbortSignal) =>
    get("/api/v1/user/getUserInfo", BaseUserInfoModel, { bookId }, { signal }),
  getBookRoleInfo: (bookId: string, signal?: AbortSignal) =>
    get("/api/v1/role/getBookRoleInfo", BookRoleInfoModel, { bookId }, { signal }),

  addComment: (bookId: string, { content, bgcId }: NewText) =>
    publish("/api/v3/comment/addComment", Done, { bookId, chapterId: null, content, bgcId: bgcId ?? null }),
  /** An answer to a review; `userId` is empty where it answers the review itself. */
  addNewReply: (bookId: string, commentId: string, userId: string, type: number, { content, bgcId }: NewText) =>
    publish("/api/v3/comment/reply", Done, { bookId, commentId, content, type, userId, bgcId: bgcId ?? null }),
  replyAuthorComment: (
    reply: Chapter &
      NewText & { commentId: string; type: number; userId?: string; replyId?: string; replyNickName?: string },
  ) => {
    const { bookId, chapterId, commentId, content, type, userId, replyId, replyNickName, bgcId } = reply;
    const texts = { userId: userId ?? null, replyId: replyId ?? null, replyNickName: replyNickName ?? null };
    const body = { bookId, chapterId, commentId, content, type, ...texts, bgcId: bgcId ?? null };
    return publish("/api/v3/comment/replyAuthorComment", Done, body);
  },
  likeComment: (commentId: string, status: Status) =>
    ensure("/api/v1/comment/likeComment", Done, { commentId, status }),
  likeReplyComment: (replyId: string, status: Status) => ensure("/api/v1/comment/likeReply", Done, { replyId, status }),
  likeAuthorComment: ({ bookId, chapterId }: Chapter, commentId: string, interactType: InteractType) =>
    ensure("/api/v1/chapter/interactAuthorComment", Done, { commentId, chapterId, bookId, interactType }),
  likeAuthorCommentReply: (
    { bookId, chapterId }: Chapter,
    commentId: string,
    replyId: string,
    interactType: InteractType,
  ) =>
    ensure("/api/v1/chapter/interactAuthorCommentReply", Done, { bookId, chapterId, replyId, commentId, interactType }),
  /** `status` 0 takes the mood back. */
  likeEmotion: (
    { bookId, chapterId, paragraphId }: Paragraph,
    emotionId: number,
    paragraphContent: string,
    status: Status,
  ) => {
    const body = { bookId, chapterId, paragraphId, emotionId, paragraphContent, status };
    return ensure("/api/v1/comment/likeEmotion", Done, body);
  },
  deleteComment: (commentId: string) => remove("/api/v1/comment/deleteComment", { commentId }),
  deleteReply: (replyId: string) => remove("/api/v1/comment/deleteReply", { replyId }),
  deleteAuthorCommentReply: ({ bookId, chapterId }: Chapter, replyId: string) =>
    remove("/api/v1/chapter/deleteAuthorCommentReply", { chapterId, replyId, bookId }),
};
