import { get } from "#core/http/http.ts";
import { ownPicture } from "#core/http/own_address.ts";
import { answer, id, int, list, model, one, text } from "#core/model/decode.ts";

const some = text.or("");

/** Who has liked or answered something. */
class ReplyUser extends model({ userId: id.or(""), nickName: some, headImg: some }) {}

/** A message of any kind; `mtype` and `submtype` say of which. Whatever it has no use for is empty. */
export class Message extends model({
  messageId: id,
  sysMessageId: id,
  mtype: int,
  submtype: int,
  title: some,
  content: some,
  urllink: some,
  imgUrl: some,
  /** As readers see it. */
  time: some,
  bookId: some,
  replyUser: one(ReplyUser).required,
  /** What the reader had written, and who was answered by it. */
  commentId: some,
  replyComentContent: some,
  replyReplyerName: some,
  /** What somebody has said to it. */
  replyId: some,
  replyContent: some,
  /** Where. */
  replyBookId: some,
  replyBookName: some,
  replyChapterId: some,
  replyChapterName: some,
  replyRoleId: some,
  replyRoleName: some,
  booklistId: some,
  booklistName: some,
  /** In the community: the post, the first answer of the thread, the reader's own, and the new one. */
  communityPostId: some,
  communityPostTitle: some,
  communityPostContent: some,
  communityPostImgUrl: ownPicture,
  communityTopReplyId: some,
  communityParentReplyId: some,
  communityParentReplyContent: some,
  communityParentReplyImgUrl: ownPicture,
  communityReplyId: some,
  communityReplyContent: some,
  communityReplyImgUrl: ownPicture,
  /** 2 answers an answer. */
  communityReplyLevel: int,
}) {}

class MessageListModel extends answer(one(model({ isLast: int, items: list(Message).required })).required) {}

class TypeCount extends model({ typeId: int, newsCount: int.or(0) }) {}
class MessageTypeListModel extends answer(one(model({ list: list(TypeCount).required })).required) {}

export const api = {
  /** How many messages of each type are new. */
  getMessageTypeList: (signal?: AbortSignal) =>
    get("/api/v1/message/getMessageTypeList", MessageTypeListModel, {}, { signal }),
  getMessageList: (type: number, pageIndex: number, signal?: AbortSignal) =>
    get("/api/v1/message/getMessageList", MessageListModel, { type, pageIndex }, { signal }),
};
