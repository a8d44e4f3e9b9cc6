import { Page } from "#components/page/page.tsx";
import { useDropDeleted } from "#components/post_item/drop_deleted.ts";
import { postStore } from "#components/post_item/post.ts";
import { PostList } from "#components/post_item/post_list.tsx";
import { useScrollerList } from "#components/scroller/scroller.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { api } from "./services/api.ts";

/** What an author has posted in the community. */
export default function AuthorPostList({ authorId, isOwn }: { authorId: string; isOwn: boolean }) {
  const { frame, items, removeItems } = useScrollerList(({ pageIndex }) => api.getAuthorPostList(authorId, pageIndex), {
    isTimed: true,
    idOf: (post) => post.postId,
    onPage: (page) => postStore.keep(page.items),
  });
  useDropDeleted({ items, removeItems });
  return (
    <Page title={isOwn ? "我的发帖" : "TA的发帖"}>
      <Reportable data={new ReportableData({ eventType: "P", page: "authorpost" })} isVisibleReporter>
        <PostList frame={frame} posts={items} disabledUserId={authorId} />
      </Reportable>
    </Page>
  );
}
