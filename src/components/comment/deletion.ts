import type { Comment } from "./comment.ts";
import { paragraphcommentCntStore, paragraphKey } from "./paragraph_counts.ts";
import type { Reply } from "./reply.ts";
import { commentCntStore, commentStore, replyStore } from "./store.ts";

/** As the page of a reader's own comments counts them. */
export type CommentKind = "bookCnt" | "chapterCnt" | "roleCnt" | "booklistCnt";

/** A comment is deleted. Then every list lets it go, its page says so, and nothing counts it any more. */
export async function deleteComment(comment: Comment, kind: CommentKind, request: Promise<unknown>) {
  await request;
  commentStore.delete(comment.commentId);
  commentCntStore.count(comment.userInfo.userId, kind, -1);
  paragraphcommentCntStore.count(paragraphKey(comment), "commentCnt", -1);
}

/** The same for an answer to it. */
export async function deleteReply({ commentId }: Comment, { replyId }: Reply, request: Promise<unknown>) {
  await request;
  replyStore.delete(replyId);
  commentStore.count(commentId, "replyCount", -1);
}
