import { postStore } from "#components/post_item/post.ts";
import { NO_POSTS, PostList } from "#components/post_item/post_list.tsx";
import { emptyUnderHead } from "#components/scroller/empty_under_head.tsx";
import { useScrollerList } from "#components/scroller/scroller.tsx";
import { useForgetWithReader } from "#core/user/reader.ts";
import { api } from "../services/api.ts";
import type { PersonUser } from "../services/models.ts";
import { type Reload, useReload } from "../services/with_reload.ts";

interface PostTabProps {
  person: PersonUser;
  userId: string;
  reload: Reload;
}

/** What somebody has posted in the community. */
export function PostTab({ person, userId, reload }: PostTabProps) {
  const { frame, items } = useScrollerList(async ({ pageIndex }) => {
    const { data } = await api.getPostList(userId, pageIndex);
    postStore.keep(data.items);
    return data;
  });
  useForgetWithReader(() => void frame.controller.requestRefresh({ needMove: false })); // others are liked
  const wholeFrame = useReload(frame, reload);
  return (
    <PostList
      frame={wholeFrame}
      posts={items}
      empty={emptyUnderHead(NO_POSTS)}
      disabledUserId={person.isAuthor === 1 ? person.authorId : userId}
    />
  );
}
