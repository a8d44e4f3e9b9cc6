import type { UserFields } from "#components/user_info/user.ts";

/** A part of a comment's row that can be shown or left out. */
type CommentPart =
  | "reply"
  | "like"
  | "bookCard"
  | "chapterCard"
  | "paragraphCard"
  | "roleCard"
  | "booklistCard"
  /** The writer's mark in the corner "the book's author likes it". */
  | "authorLike"
  /** Pictures in their full size. */
  | "fullImgList"
  /** All answers, page by page. */
  | "subReplyList"
  /** The first answer. */
  | "subReply"
  /** A tap shows the whole paragraph. */
  | "paragraphExpanded"
  /** A tap on an answer answers it. */
  | "replyShowInputModel"
  /** The time stands under the name. */
  | "actionsInHead"
  /** A corner that says "热". */
  | "hotTip"
  /** The floor before the time. */
  | "level";

export type CommentFields = Readonly<Partial<Record<CommentPart, boolean>> & UserFields>;

export const fieldsOf = (...parts: (keyof CommentFields)[]): CommentFields =>
  Object.fromEntries(parts.map((part) => [part, true]));

const CHAPTER = fieldsOf("like", "chapterCard", "paragraphCard", "membership", "expLevel", "better");

/** What shows of a comment, by its type. */
export const COMMENT_FIELDS: Record<number, CommentFields> = {
  1: fieldsOf("reply", "like", "bookCard", "membership", "expLevel", "better"),
  2: CHAPTER,
  3: fieldsOf("reply", "like", "roleCard", "membership", "expLevel", "better"),
  4: fieldsOf("booklistCard", "membership", "expLevel", "better"),
  5: CHAPTER,
  6: CHAPTER,
};
