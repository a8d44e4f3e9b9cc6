import { ensure, get, publish, remove } from "#core/http/http.ts";
import { answer, int, list, model, one, ResponseDataBaseModel } from "#core/model/decode.ts";
import { Reply } from "./reply.ts";

class SubReplyListModel extends answer(one(model({ total: int, isLast: int, items: list(Reply).or([]) })).required) {}

interface ReplyPlace {
  bookId?: string;
  chapterId?: string;
  commentId?: string;
}

export interface NewChapterComment {
  bookId?: string;
  bookType?: number;
  /** 1: on a chapter, 2: on a paragraph or an answer to an answer, 4: the latter below a character's comment. */
  type?: number;
  chapterId?: string;
  paragraphId?: string;
  paragraphContent?: string;
  /** "0": it answers nobody. */
  replyCommentId?: string;
  replyUserId?: string;
  /** As `RichTextUtils.encode` writes it. */
  content: string;
  /** The comment background. */
  bgcId?: string;
}

/** In the order in which the fields go out. */
const NEW_CHAPTER_COMMENT = {
  bookId: null,
  bookType: null,
  type: 1,
  chapterId: null,
  paragraphId: "0",
  paragraphContent: "0",
  replyCommentId: "0",
  replyUserId: "0",
  content: "",
  bgcId: null,
};

/** The service wants all fields, also those that a comment has nothing for. */
const withNulls = (body: object) =>
  Object.fromEntries(Object.entries(body).map(([name, value]) => [name, value ?? null]));

/** What rows of comments ask of the service, wherever they stand. */
export const commentItemApi = {
  getReplies: (place: ReplyPlace, pageIndex: number, pageSize: number) =>
    get("/api/v3/comment/getParagraphReplyList", SubReplyListModel, { ...place, pageIndex, pageSize }),
  /** `status` 1 likes it, 0 takes that back. */
  likeChapterComment: (body: ReplyPlace & { status: 0 | 1 }) =>
    ensure("/api/v1/comment/likeChapterComment", ResponseDataBaseModel, body),
  likeComment: (body: { commentId?: string; type?: number; status: 0 | 1; sourceId?: string }) =>
    ensure("/api/v1/homePage/likeComment", ResponseDataBaseModel, body),
  /** `type` 1: a post, 2: a comment on it, 3: an answer; `status` 1 likes it, -1 takes that back. */
  likePostOrComment: (body: { type: number; likeId?: string; status: 1 | -1 }) =>
    ensure("/api/v1/community/post/likePostOrComment", ResponseDataBaseModel, body),
  /** A comment on a chapter or a paragraph, or an answer to one. What is not given goes out as nothing. */
  addChapterComment: (comment: NewChapterComment) =>
    publish(
      "/api/v3/comment/addChapterComment",
      ResponseDataBaseModel,
      withNulls({ ...NEW_CHAPTER_COMMENT, ...comment }),
    ),
  deleteChapterComment: (place: ReplyPlace) => remove("/api/v1/comment/deleteChapterComment", place),
};
