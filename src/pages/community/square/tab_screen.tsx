/*
 * Shows the posts of one tab named by the service, below its banner and its topics. The first page
 * loads the base data and the posts together and updates the tip; later pages add posts only. The
 * base data also decides which list the topics' action leads to.
 */
import { useState } from "react";
import { POST_FIELDS } from "#components/post_item/post_item.tsx";
import { useScrollerList } from "#components/scroller/scroller.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { Banner } from "../components/banner.tsx";
import { Feed } from "../components/feed.tsx";
import { WeeklyTopics } from "../components/weekly_topics.tsx";
import { feeds } from "../services/feeds.ts";
import { NewContent, recommendedTip } from "../services/new_content.ts";

type Base = Awaited<ReturnType<typeof feeds.getTabBase>>["data"];

/** A tab that the service has added to the square. */
export function TabScreen({ tabId, title }: { tabId: number; title: string }) {
  const navigate = useNavigate();
  const [base, setBase] = useState<Base>();
  const [news] = useState(() => new NewContent(recommendedTip));
  const { frame, items } = useScrollerList(
    async ({ pageIndex, signal }) => {
      if (pageIndex > 1) return { items: (await feeds.getTabPosts(tabId, 1)).data.items };
      const [{ data }, page] = await Promise.all([feeds.getTabBase(tabId), feeds.getTabPosts(tabId, 0)]);
      // Banner, topics and tip change together, and only for a load that is still wanted.
      if (!signal.aborted) {
        setBase(data);
        news.update(page.data.items);
      }
      return { items: page.data.items };
    },
    { isTimed: true, idOf: (post) => post.postId },
  );

  const { adList, socialTagInfo, hasTopic } = base ?? {};
  const openAll = () => {
    // The action is drawn only together with the topics, so base has been loaded by the time this
    // runs.
    const list = hasTopic ? "topiclist" : "taglist";
    // The title is a segment of the path and has to be encoded: a slash in it would otherwise
    // split the address into one segment more.
    navigate(`/community/tab/${list}/${encodeURIComponent(title)}/${tabId}`);
  };
  const lead = (
    <>
      <Banner slides={adList} />
      {socialTagInfo?.title !== undefined && socialTagInfo.items.length > 0 && (
        <WeeklyTopics
          title={socialTagInfo.title}
          topics={socialTagInfo.items}
          action="更多话题"
          onTapAction={openAll}
        />
      )}
    </>
  );
  return (
    <Feed
      page="hubtopic"
      pageId={String(tabId)}
      frame={frame}
      posts={items}
      fields={POST_FIELDS.feed}
      tip={news.tip}
      lead={lead}
      empty="暂无新内容"
    />
  );
}
