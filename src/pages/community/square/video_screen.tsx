/*
 * Lists video posts, asking for 6 on the first page and 3 on each later one; no page number is
 * sent, and posts are told apart by their postId.
 */
import { POST_FIELDS } from "#components/post_item/post_item.tsx";
import { useScrollerList } from "#components/scroller/scroller.tsx";
import { Feed } from "../components/feed.tsx";
import { feeds } from "../services/feeds.ts";

/** Posts with videos. The service decides which come next. */
export function VideoScreen() {
  const { frame, items } = useScrollerList(
    async ({ pageIndex }) => ({
      items: (await feeds.getVideos(pageIndex === 1 ? 6 : 3)).data.items,
    }),
    { isTimed: true, idOf: (post) => post.postId },
  );
  return <Feed page="videoposthub" frame={frame} posts={items} fields={POST_FIELDS.feed} empty="暂无新内容" />;
}
