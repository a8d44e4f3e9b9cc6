import { usePageContext } from "#toolkit/page_context.ts";
import type { Post } from "./post.ts";
import { type PostPlace, postController } from "./post_controller.ts";
import { type PostFields, PostItem } from "./post_item.tsx";
import { ReportedPost } from "./post_reports.tsx";

interface PostRowProps extends PostPlace {
  post: Post;
  /** The place in its list, from 0. */
  index: number;
  /** One of `POST_FIELDS`. */
  fields: PostFields;
}

/** A post in a list: it leads to its page, its writer and its topics, and reports that it was seen and used. */
export function PostRow({ post, index, fields, ...place }: PostRowProps) {
  const context = usePageContext();
  return (
    <ReportedPost post={post} index={index} controller={postController(context, post, place)}>
      {(controller) => <PostItem post={post} fields={fields} controller={controller} />}
    </ReportedPost>
  );
}
