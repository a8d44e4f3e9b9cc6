import type { Post } from "#components/post_item/post.ts";

/** Tells after a refresh what it has brought, by where the post stands that was the first before. */
export class NewContent {
  /** Shown for a moment above the list. */
  tip?: string;
  #first?: string;
  readonly #tipOf: (place: number) => string;

  /** `tipOf` gets the place of the former first post; -1 when it is gone. */
  constructor(tipOf: (place: number) => string) {
    this.#tipOf = tipOf;
  }

  update(posts: readonly Post[]) {
    const [first] = posts;
    if (!first) this.tip = undefined;
    else if (this.#first) this.tip = this.#tipOf(posts.findIndex(({ postId }) => postId === this.#first));
    this.#first = first?.postId;
  }
}

/** Where the service decides what comes first. */
export const recommendedTip = (place: number) => (place === 0 ? "暂无新内容" : "已为你推荐新内容");
