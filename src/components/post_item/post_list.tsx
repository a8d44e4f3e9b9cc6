/*
 * Lays out posts as a lazy, scrolling list of `PostRow`s in the `user` look. Whatever belongs to
 * `PostPlace` passes through untouched to each row, which builds its controller from it.
 */
import {
  LazyList,
  Scroller,
  ScrollerEmpty,
  ScrollerFooter,
  type ScrollerProps,
  type useScrollerList,
} from "#components/scroller/scroller.tsx";
import type { Post } from "./post.ts";
import type { PostPlace } from "./post_controller.ts";
import { POST_FIELDS } from "./post_item.tsx";
import { PostRow } from "./post_row.tsx";

export const NO_POSTS = "暂无发帖记录";

interface PostListProps extends PostPlace {
  /**
   * Comes from the caller's `useScrollerList`. It is spread first, so `empty` and `footer` set
   * here win over its own.
   */
  frame: ReturnType<typeof useScrollerList>["frame"];
  posts: readonly Post[];
  /** In place of saying that there are none. */
  empty?: ScrollerProps["empty"];
}

/** What one reader or author has posted. */
export function PostList({ frame, posts, empty, ...place }: PostListProps) {
  // The closing footer needs at least six posts; five get none.
  return (
    <Scroller
      {...frame}
      empty={empty ?? ScrollerEmpty.normal(NO_POSTS)}
      footer={posts.length > 5 ? ScrollerFooter.imageNoMore() : undefined}
    >
      <LazyList items={posts} itemSize={320}>
        {(post, index) => <PostRow key={post.postId} post={post} index={index} fields={POST_FIELDS.user} {...place} />}
      </LazyList>
    </Scroller>
  );
}
