import { User } from "#components/user_info/user.ts";
import { ownPicture } from "#core/http/own_address.ts";
import { by, int, model, text } from "#core/model/decode.ts";
import { userField } from "./user_field.ts";

const some = text.or("");

/** An answer to a comment. */
export class Reply extends model({
  /** The comment that it belongs to. */
  commentId: text,
  replyId: text,
  content: some.from("content", "replyContent"),
  img: ownPicture,
  /** The floor, from 1. */
  level: int.or(0),
  /** Comes as a number, or as true or false under another spelling. */
  isHighLight: by((found, { isHighlight }) =>
    Number.isInteger(found) ? (found as number) : isHighlight === true ? 1 : 0,
  ),
  userInfo: userField(),
  /** 1: the reader's own. */
  isOwn: int.or(0),
  replyUserId: some,
  replyUserName: some,
  replyIsAuthor: int.or(0),
  replyAuthorId: some,
  likeCount: int.or(0),
  /** 1: the reader likes it. */
  isLike: int.or(0),
  createTime: int.or(0).from("createTimeOrigin"),
  /** As it is shown. */
  createTimeStr: some.from("createTime"),
  hasImg: int.or(0),
  /** Says that the book's author likes it. */
  authorLikeStr: some,
  /** The picture of the writer's comment background. */
  bgcUrl: some,
}) {
  /** Whom it answers. */
  get replyUser() {
    const { replyUserId: userId, replyUserName: nickName, replyAuthorId: authorId, replyIsAuthor: isAuthor } = this;
    return Object.assign(new User(), { userId, nickName, authorId, isAuthor });
  }
}
