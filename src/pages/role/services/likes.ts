import type { Comment } from "#components/comment/comment.ts";
import { sendLike } from "#components/comment/likes.ts";
import type { Reply } from "#components/comment/reply.ts";
import { commentStore, replyStore } from "#components/comment/store.ts";
import type { LikeState } from "#components/like_button/like_button.tsx";
import { api } from "./api.ts";

/** Likes what is said of a character, or takes that back; every row of it follows. */
export const roleLikes = {
  comment: (roleId: string, { commentId = "" }: Comment, state: LikeState) =>
    sendLike(api.interactComment(roleId, commentId, state.isLiked ? 1 : -1), () => commentStore.like(commentId, state)),
  reply: (roleId: string, { replyId = "" }: Reply, state: LikeState) =>
    sendLike(api.interactReply(roleId, replyId, state.isLiked ? 1 : -1), () => replyStore.like(replyId, state)),
};
