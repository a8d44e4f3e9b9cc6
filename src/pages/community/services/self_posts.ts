import { action, makeObservable, observable, observableRef, runInAction } from "mobx";
import { Post, postStore } from "#components/post_item/post.ts";
import { AmountUtils } from "#core/format/amount_utils.ts";
import { forgetWithReader } from "#core/user/reader.ts";

/** A post with the time as it is told now. */
const asOf = (post: Post, now: number): Post =>
  Object.assign(new Post(), post, { createTimeText: AmountUtils.timeIntervalToUpdateTime(post.createTime, now) });

/** What the reader has posted while the app runs, until the service lists it among those whom they follow. */
class SelfPosts {
  posts: readonly Post[] = [];
  /** Counts those that got no answer: the service may list them. */
  unanswered = 0;
  /** Counts all that the service may list, whatever it has answered. */
  sent = 0;

  constructor() {
    makeObservable(this, {
      posts: observableRef,
      unanswered: observable,
      sent: observable,
      missAnswer: action,
      add: action,
    });
    forgetWithReader(() => this.#keep(() => false));
  }

  /** Takes what the service has answered to a new post. */
  add(json: unknown) {
    this.sent++;
    const post = Post.fromJson(json);
    postStore.update(post.postId, { likeCount: 0, commentCount: 0 });
    this.posts = [...this.posts, post];
  }

  missAnswer() {
    this.sent++;
    this.unanswered++;
  }

  delete(postId: string) {
    this.#keep((post) => post.postId !== postId);
  }

  /** The service lists these now. */
  forgetListed(posts: readonly Post[]) {
    const listed = new Set(posts.map(({ postId }) => postId));
    this.#keep(({ postId }) => !listed.has(postId));
  }

  /** A feed with the reader's own at their place in time. One that is older than all of it waits for the next page. */
  mergeInto(feed: readonly Post[], now = Date.now()) {
    const merged = [...feed];
    for (const post of this.posts) {
      if (feed.some(({ postId }) => postId === post.postId)) continue;
      const place = merged.findIndex(({ createTime }) => createTime < post.createTime);
      if (place >= 0 || !feed.length) merged.splice(Math.max(0, place), 0, asOf(post, now));
    }
    return merged;
  }

  #keep(isKept: (post: Post) => boolean) {
    if (this.posts.every(isKept)) return;
    runInAction(() => {
      this.posts = this.posts.filter(isKept);
    });
  }
}

export const selfPosts = new SelfPosts();
