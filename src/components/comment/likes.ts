import type { LikeState } from "#components/like_button/like_button.tsx";
import { orTell } from "#core/http/on_error.ts";
import { commentItemApi } from "./api.ts";
import type { Comment } from "./comment.ts";
import type { Reply } from "./reply.ts";
import { commentStore, replyStore } from "./store.ts";

/** Sends a like and then shows it on every row. A failure is told to the reader, and passed on to the button. */
export async function sendLike(request: Promise<unknown>, keep: () => void) {
  await orTell(request);
  keep();
}

const CHARACTER = 3;

/** Likes comments and answers, or takes that back. */
export const likes = {
  comment(comment: Comment, state: LikeState) {
    const { commentId, type, roleId, bookId } = comment;
    const sourceId = type === CHARACTER ? roleId : bookId;
    const request = commentItemApi.likeComment({ commentId, type, status: state.isLiked ? 1 : 0, sourceId });
    return sendLike(request, () => commentStore.like(commentId, state));
  },
  commentInCommunity({ commentId }: Comment, state: LikeState) {
    const request = commentItemApi.likePostOrComment({ type: 2, likeId: commentId, status: state.isLiked ? 1 : -1 });
    return sendLike(request, () => commentStore.like(commentId, state));
  },
  replyInCommunity({ replyId }: Reply, state: LikeState) {
    const request = commentItemApi.likePostOrComment({ type: 3, likeId: replyId, status: state.isLiked ? 1 : -1 });
    return sendLike(request, () => replyStore.like(replyId, state));
  },
  /** On a chapter or a paragraph. */
  chapterComment({ bookId, chapterId, commentId }: Comment, state: LikeState) {
    const request = commentItemApi.likeChapterComment({ commentId, status: state.isLiked ? 1 : 0, bookId, chapterId });
    return sendLike(request, () => commentStore.like(commentId, state));
  },
  chapterReply({ bookId, chapterId }: Comment, { replyId }: Reply, state: LikeState) {
    const place = { bookId, chapterId, commentId: replyId };
    const request = commentItemApi.likeChapterComment({ ...place, status: state.isLiked ? 1 : 0 });
    return sendLike(request, () => replyStore.like(replyId, state));
  },
};
