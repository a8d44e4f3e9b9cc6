/*
 * Shows the feed of those the reader follows, below a link to what is followed and a row of
 * popular tags. Each first-page load fetches tags and posts together, works out how many posts are
 * new since the load before, and tells messageNotifier that they are read. The reader's own posts
 * live in selfPosts: they are merged into the loaded items for display, and a change of its
 * unanswered value loads the list again.
 */
import { reaction } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect, useMemo, useRef, useState } from "react";
import { ModuleTitle } from "#components/module_title/module_title.tsx";
import { POST_FIELDS } from "#components/post_item/post_item.tsx";
import { useScrollerList } from "#components/scroller/scroller.tsx";
import { HttpError } from "#core/http/client.ts";
import { UnexpectCodeError } from "#core/http/error.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { useForgetWithReader } from "#core/user/reader.ts";
import { isLogin, whoActs } from "#core/user/user.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { Feed } from "../components/feed.tsx";
import { type FeedPage, feeds } from "../services/feeds.ts";
import { messageNotifier } from "../services/message_notifier.ts";
import type { HotTags } from "../services/models/topics.ts";
import { selfPosts } from "../services/self_posts.ts";
import { tagStore } from "../services/tag_store.ts";
import { TagRow, TagView } from "../shared/tag_view.tsx";
import css from "./follow_screen.module.css";

/**
 * The service's code that firstPosts turns into an empty page instead of an error.
 */
const NOTHING_YET = -100;

/** The first page; one without posts where the service has none for the reader. */
async function firstPosts(): Promise<Partial<FeedPage>> {
  try {
    // Twenty posts make up the service's pages 1 and 2 of ten, which is why the list's page 2 asks
    // for page 3, that is posts 21 to 30.
    return (await feeds.getFollowed(1, 20)).data;
  } catch (error) {
    // The code of the service is in the cause of the HttpError, not in the error itself. Anything
    // else is thrown on, so that a real failure does not look like an empty feed.
    const cause = error instanceof HttpError ? error.cause : undefined;
    if (cause instanceof UnexpectCodeError && cause.code === NOTHING_YET) return {};
    throw error;
  }
}

/**
 * A count below zero, as when posts have been removed since the last load, reads the same as no
 * news.
 */
const tipOf = (count: number) => (count > 0 ? `已更新${count}条新内容` : "暂无新内容");

/** What those have posted whom the reader follows, and the reader too. */
export const FollowScreen = observer(function FollowScreen() {
  const navigate = useNavigate();
  const [hotTags, setHotTags] = useState<HotTags>();
  // A plain object that is changed in place: writing to it draws nothing. The new tip appears with
  // the render that setHotTags causes in the same load.
  const [news] = useState<{ tip?: string; first?: number }>({});
  useForgetWithReader(() => {
    news.first = undefined; // the next reader follows others: nothing tells how much is new
    news.tip = undefined;
  });
  // Lets the login question come up once per mount, however often the feed is shown.
  const hasAsked = useRef(false);

  const { frame, items, first, show } = useScrollerList(
    async ({ pageIndex, signal }) => {
      // Taken before the requests start, and called with the tags of the answer once a first page
      // has arrived.
      const keep = tagStore.expect();
      // The first page holds two of the service's.
      if (pageIndex > 1) return { items: (await feeds.getFollowed(pageIndex + 1, 10)).data.items };
      const [{ data }, page] = await Promise.all([feeds.getFollowBase(), firstPosts()]);
      // The defaults stand in for the empty object that firstPosts returns when there is nothing
      // yet: no posts and a count of 0.
      const { items = [], firstPostNum = 0, currentTime } = page;
      if (!signal.aborted) {
        setHotTags(data.hotSocialTagInfo);
        keep(data.hotSocialTagInfo.items);
        // The difference of two totals: 40 at the last load and 43 now give "已更新3条新内容". The first
        // load has nothing to compare with and sets no tip, and the total must be stored only
        // after this line.
        if (news.first !== undefined) news.tip = tipOf(firstPostNum - news.first);
        news.first = firstPostNum;
        messageNotifier.readPosts(firstPostNum);
      }
      return { items, currentTime };
    },
    { isTimed: true, idOf: (post) => post.postId, isOwn: true },
  );
  useEffect(() => selfPosts.forgetListed(items), [items]);
  // Without fireImmediately the reaction skips the value at mount, so the list is not loaded twice
  // at the start.
  useEffect(
    () =>
      reaction(
        () => selfPosts.unanswered,
        () => void show(),
      ),
    [],
  );
  // Read during render so that the observer follows it, and listed below as a dependency:
  // otherwise a change in the reader's own posts would leave the memoized list as it was.
  const own = selfPosts.posts;
  const posts = useMemo(() => selfPosts.mergeInto(items, first?.currentTime), [items, first, own]);

  const openFollowed = async () => {
    // Goes on only when whoActs yields a reader.
    if (await whoActs()) navigate("/community/myfocus/taglist");
  };
  const askToLogIn = () => {
    if (!hasAsked.current) void isLogin();
    hasAsked.current = true;
  };
  const lead = (
    <>
      <Reportable data={new ReportableData({ element: "myfollow" })}>
        {(node) => (
          <button type="button" className={css.followed} onClick={node.onTap(() => void openFollowed())}>
            <ModuleTitle title="我的关注" actionTitle=" " actionIcon="link" />
          </button>
        )}
      </Reportable>
      {hotTags && hotTags.items.length > 0 && (
        <section className={css.tags}>
          <Reportable data={new ReportableData({ element: "allsocialtag" })}>
            {(node) => (
              <ModuleTitle
                title="热门标签"
                actionTitle="更多热门"
                actionIcon="link"
                onTapAction={node.onTap(() => navigate("/community/taglist"))}
              />
            )}
          </Reportable>
          <TagRow>
            {hotTags.items.map(({ socialTagId, socialTagName }, i) => (
              <Reportable
                key={socialTagId}
                data={
                  new ReportableData({
                    element: "socialtag",
                    elementType: "socialtagid",
                    elementId: socialTagId,
                    elementIndex: i,
                  })
                }
                isVisibleReporter
              >
                {(node) => (
                  <TagView socialTagId={socialTagId} socialTagName={socialTagName} onTap={() => node.reportTap()} />
                )}
              </Reportable>
            ))}
          </TagRow>
        </section>
      )}
    </>
  );
  return (
    <Feed
      page="hubfollow"
      frame={frame}
      posts={posts}
      fields={POST_FIELDS.user}
      tip={news.tip}
      lead={lead}
      empty="关注TA，及时知道TA的小秘密哦"
      onShow={askToLogIn}
    />
  );
});
