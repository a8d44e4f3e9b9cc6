import { User } from "#components/user_info/user.ts";
import { ownPicture } from "#core/http/own_address.ts";
import { extras, flag, int, model, text } from "#core/model/decode.ts";
import { COMMENT_FIELDS, type CommentFields, fieldsOf } from "./comment_fields.ts";
import { Reply } from "./reply.ts";
import { userField } from "./user_field.ts";

const some = text.or("");

/** What a reader has written of a book, a chapter, a paragraph, a character, a book list or a post. */
export class Comment extends model({
  userInfo: userField({
    userId: "commentUserId",
    nickName: "commentNickName",
    avatar: "commentAvatar",
    authorId: "commentAuthorId",
  }),
  replyList: extras(Reply).or([]),
  /** 1: the reader's own. */
  isOwn: int.or(0),
  isAnonymous: int.or(0),
  /** 1: the reader has written the post that it stands under. */
  isPostOwner: int.or(0),
  isPostAnonymous: int.or(0),
  commentId: text.from("id", "commentId"),
  content: some.from("content", "commentContent"),
  img: ownPicture,
  createTime: int.from("createTimeOrigin"),
  /** As it is shown. */
  createTimeStr: some.from("createTime"),
  /** 1: of a book, 3: of a character, 4: of a book list, 5: of a chapter, 6: of a paragraph. */
  type: int,
  /** 0: what it is about can't be opened. */
  canJump: int,
  replyCount: int,
  replyCountStr: some,
  likeCount: int,
  likeCountStr: some,
  /** 1: the reader likes it. */
  isLike: int.or(0),
  replyUserId: text,
  replyUserName: some,
  /** The floor, from 1. */
  level: int.or(0),
  isHotComment: int.or(0),
  isHighlight: flag,
  hasImg: int.or(0),
  bookId: text,
  bookName: some,
  wordsCountStr: some,
  authorName: some,
  bookStatusStr: some,
  chapterId: text,
  chapterName: some,
  paragraphId: text,
  paragraphContent: some,
  /** Says that the book's author likes it. */
  authorLikeStr: some,
  roleId: text,
  roleName: some,
  bookListId: text,
  bookListName: some,
  /** The picture of the writer's comment background. */
  bgcUrl: some,
}) {
  /** A page that opens a comment's page leaves it here, so that it has something to show at once. */
  static target?: Comment;

  static getTarget(commentId: string) {
    return Comment.target?.commentId === commentId ? Comment.target : undefined;
  }

  /** Whom it answers. */
  get replyUser() {
    return Object.assign(new User(), { userId: this.replyUserId, nickName: this.replyUserName });
  }

  get isValid() {
    return !!this.commentId && this.commentId !== "0";
  }

  get displayContentRemoveSpace() {
    return this.content.replace(/\s+/g, " ");
  }

  /** Which parts of it show where nobody says which. */
  get fields(): CommentFields {
    return COMMENT_FIELDS[this.type ?? 0] ?? fieldsOf("membership", "better");
  }

  /** A comment of its own that differs from this one only in what is given. */
  copyWith(given: Partial<Comment>) {
    return Object.assign(new Comment(), this, given);
  }
}
