import { LikedStore } from "#components/like_button/liked_store.ts";
import { BaseStore } from "#core/store/base_store.ts";
import { forPresentReader } from "#core/user/reader.ts";
import type { Comment } from "./comment.ts";
import type { Reply } from "./reply.ts";

interface Known {
  isLiked: boolean;
  likeCount: number;
  isDeleted: boolean;
  replyCount: number;
}

/** What can change of readers' words while they are shown, by their id: every row of them follows. */
class TalkStore extends LikedStore<Known> {
  readonly #listeners = new Set<() => void>();

  isDeleted(id: string | undefined) {
    return !!this.getItem(id)?.isDeleted;
  }

  /** Deleted words show nowhere any more. */
  delete(id: string | undefined) {
    this.update(id, { isDeleted: true });
    for (const tell of this.#listeners) tell();
  }

  /** For lists, which let their rows go. Gives the function that ends it. */
  onDelete(tell: () => void) {
    this.#listeners.add(tell);
    return () => void this.#listeners.delete(tell);
  }
}

class CommentStore extends TalkStore {
  /** Takes over what a comment says that the service has just sent, and what its answers say. */
  keep(comments: readonly Comment[]) {
    for (const { commentId, isLike, likeCount, replyCount, replyList } of comments) {
      replyStore.keep(replyList);
      const known = this.getItem(commentId)?.replyCount; // an answer without a count leaves the one that is known
      const liked = this.told(commentId, isLike === 1, likeCount);
      this.learn(commentId, { ...liked, replyCount: replyCount ?? known ?? 0 });
    }
    return comments;
  }

  /**
   * Called as a load of comments begins. Gives what keeps them when they come, unless their reader has logged out by
   * then.
   */
  expect() {
    return forPresentReader((comments: readonly Comment[]) => this.keep(comments));
  }
}

class ReplyStore extends TalkStore {
  keep(replies: readonly Reply[]) {
    for (const { replyId, isLike, likeCount } of replies)
      this.learn(replyId, this.told(replyId, isLike === 1, likeCount));
    return replies;
  }
}

export const commentStore = new CommentStore();
export const replyStore = new ReplyStore();

/** How much a reader has written, by their id; nothing while nobody has counted. */
export const commentCntStore = new BaseStore<{
  emotionCnt: number;
  bookCnt: number;
  chapterCnt: number;
  roleCnt: number;
  booklistCnt: number;
}>();
