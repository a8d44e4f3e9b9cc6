import type { Comment } from "#components/comment/comment.ts";
import { sendLike } from "#components/comment/likes.ts";
import type { Reply } from "#components/comment/reply.ts";
import { commentStore, replyStore } from "#components/comment/store.ts";
import type { LikeState } from "#components/like_button/like_button.tsx";
import { api, type Chapter } from "./api.ts";

/** Likes what is said of a book, or takes that back; every row of it follows. */
export const bookLikes = {
  comment: ({ commentId = "" }: Comment, state: LikeState) =>
    sendLike(api.likeComment(commentId, state.isLiked ? 1 : 0), () => commentStore.like(commentId, state)),
  reply: ({ replyId = "" }: Reply, state: LikeState) =>
    sendLike(api.likeReplyComment(replyId, state.isLiked ? 1 : 0), () => replyStore.like(replyId, state)),
  authorsWords: (chapter: Chapter, { commentId = "" }: Comment, state: LikeState) =>
    sendLike(api.likeAuthorComment(chapter, commentId, state.isLiked ? 1 : -1), () =>
      commentStore.like(commentId, state),
    ),
  authorsWordsReply: (chapter: Chapter, commentId: string, { replyId = "" }: Reply, state: LikeState) =>
    sendLike(api.likeAuthorCommentReply(chapter, commentId, replyId, state.isLiked ? 1 : -1), () =>
      replyStore.like(replyId, state),
    ),
};
