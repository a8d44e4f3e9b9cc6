import { useDropGone } from "#components/scroller/drop_gone.ts";
import { type Post, postStore } from "./post.ts";

const isDeleted = ({ postId }: Post) => !!postStore.getItem(postId)?.isDeleted;

/** Takes deleted posts out of their list. */
export const useDropDeleted = (posts: Parameters<typeof useDropGone<Post>>[0]) => useDropGone(posts, isDeleted);
