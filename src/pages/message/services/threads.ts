import type { Message } from "./api.ts";

/** The service's "0" stands for what is there no more. */
export const isValidId = (id: string) => id !== "" && id !== "0";

/** Where a conversation of the community stands, or what is left of it. */
export function threadUrl(message: Message) {
  const { communityPostId: postId, communityTopReplyId: top, communityParentReplyId: parent } = message;
  if (!isValidId(postId)) return "";
  if (!isValidId(top)) return `/post/detail/${postId}`;
  const thread = `/post/${postId}/comment/${top}`;
  if (!isValidId(parent)) return thread;
  const target = isValidId(message.communityReplyId) ? message.communityReplyId : parent;
  return target === top ? thread : `${thread}?currentReplyId=${target}`;
}

/** The reader's own answer, with whom it answered in front. */
export function ownReply({ replyReplyerName, communityParentReplyContent: content }: Message) {
  if (!replyReplyerName) return content;
  const start = `回复@${replyReplyerName}：`;
  if (!content.startsWith("[{")) return start + content;
  return `[${JSON.stringify({ type: 1, context: start })},${content.slice(1)}`;
}
