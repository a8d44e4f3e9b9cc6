import { BaseStore } from "#core/store/base_store.ts";
import { forgetWithReader } from "#core/user/reader.ts";
import type { Comment } from "./comment.ts";
import type { Reply } from "./reply.ts";

interface Liked {
  isLiked: boolean;
  likeCount: number;
}

/** What can change of a comment while it is shown, by its id: every row of it follows. */
class CommentStore extends BaseStore<Liked & { isDeleted: boolean; replyCount: number }> {
  /** Takes over what a comment says that the service has just sent, and what its answers say. */
  keep(comments: readonly Comment[]) {
    for (const { commentId, isLike, likeCount, replyCount, replyList } of comments) {
      replyStore.keep(replyList);
      const known = this.getItem(commentId)?.replyCount; // an answer without a count leaves the one that is known
      this.update(commentId, { isLiked: isLike === 1, likeCount, replyCount: replyCount ?? known ?? 0 });
    }
    return comments;
  }
}

class ReplyStore extends BaseStore<Liked> {
  keep(replies: readonly Reply[]) {
    for (const { replyId, isLike, likeCount } of replies) this.update(replyId, { isLiked: isLike === 1, likeCount });
    return replies;
  }
}

export const commentStore = new CommentStore();
export const replyStore = new ReplyStore();
forgetWithReader(() => {
  for (const store of [commentStore, replyStore]) store.updateAll({ isLiked: false });
});

/** How much a reader has written, by their id; nothing while nobody has counted. */
export const commentCntStore = new BaseStore<{
  emotionCnt: number;
  bookCnt: number;
  chapterCnt: number;
  roleCnt: number;
  booklistCnt: number;
}>();
