/*
 * Draws thirty pages of recommended posts with the app's own row in a bare virtua list. They are
 * all fetched before anything is shown, so no loading falls into the scrolling.
 */
import { VList } from "virtua";
import { POST_FIELDS } from "#components/post_item/post_item.tsx";
import { PostRow } from "#components/post_item/post_row.tsx";
import { feeds } from "#pages/community/services/feeds.ts";
import { showPage } from "./show_page.tsx";

/** The newest posts of the community in a plain windowed list. */
export async function showPlain() {
  // The pages count from 1, and `Promise.all` keeps their order whichever answers first.
  const pages = await Promise.all(Array.from({ length: 30 }, (_, i) => feeds.getRecommendedChild(2, i + 1)));
  const posts = pages.flatMap(({ data }) => data.items);
  return showPage(
    <VList data={posts} itemSize={320} bufferSize={600}>
      {(post, i) => <PostRow key={post.postId} post={post} index={i} fields={POST_FIELDS.recommended} />}
    </VList>,
    "button[aria-pressed]",
  );
}
