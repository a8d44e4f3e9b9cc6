/*
 * Lists what somebody has posted, loading it page by page. Each page goes into postStore as it
 * arrives, and useDropDeleted gets the means to take posts out of the list again. useReload then
 * ties the list's frame to the reload that the page hands in.
 */
import { useDropDeleted } from "#components/post_item/drop_deleted.ts";
import { postStore } from "#components/post_item/post.ts";
import { NO_POSTS, PostList } from "#components/post_item/post_list.tsx";
import { emptyUnderHead } from "#components/scroller/empty_under_head.tsx";
import { useScrollerList } from "#components/scroller/scroller.tsx";
import { api } from "../services/api.ts";
import type { PersonUser } from "../services/models.ts";
import { type Reload, useReload } from "../services/use_reload.ts";

interface PostTabProps {
  person: PersonUser;
  userId: string;
  reload: Reload;
}

/** What somebody has posted in the community. */
export function PostTab({ person, userId, reload }: PostTabProps) {
  const { frame, items, removeItems } = useScrollerList(({ pageIndex }) => api.getPostList(userId, pageIndex), {
    idOf: (post) => post.postId,
    onPage: (page) => postStore.keep(page.items),
  });
  useDropDeleted({ items, removeItems });
  // PostList needs this frame, not the bare one, or the page's reload would not reach the list.
  const wholeFrame = useReload(frame, reload, person.isOwn === 1);
  return (
    <PostList
      frame={wholeFrame}
      posts={items}
      empty={emptyUnderHead(NO_POSTS)}
      disabledUserId={person.isAuthor === 1 ? person.authorId : userId}
    />
  );
}
