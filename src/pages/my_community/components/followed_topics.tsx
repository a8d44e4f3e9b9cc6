import { useState } from "react";
import { LazyList, Scroller, ScrollerEmpty, useScrollerList } from "#components/scroller/scroller.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { api } from "#pages/community/services/api.ts";
import type { FollowedTag } from "#pages/community/services/models/follows.ts";
import type { HotTags } from "#pages/community/services/models/topics.ts";
import { tagStore } from "#pages/community/services/tag_store.ts";
import { TopicRow } from "#pages/community_topic/shared/topic_row.tsx";
import { news } from "../services/news.ts";
import css from "./followed_topics.module.css";
import { HotTagBlock } from "./hot_tag_block.tsx";

const KINDS = {
  1: {
    name: "标签",
    element: "socialtag",
    elementType: "socialtagid",
    path: "/community/tag",
    all: "/community/taglist",
  },
  2: { name: "话题", element: "topic", elementType: "topicid", path: "/community/topic", all: "/community/topiclist" },
};

interface FollowedTopicsProps {
  /** 1: tags, 2: topics. */
  type: 1 | 2;
  userId?: string;
  onTotal: (total: number) => void;
}

/** The tags or the topics that somebody follows; the reader's own with what is new there. */
export function FollowedTopics({ type, userId, onTotal }: FollowedTopicsProps) {
  const navigate = useNavigate();
  const isOwn = userId === undefined;
  const { name, element, elementType, path, all } = KINDS[type];
  const [hotTags, setHotTags] = useState<HotTags>();

  const { frame, items } = useScrollerList(
    async ({ pageIndex, signal }) => {
      const keep = tagStore.expect();
      const { data } = await api.getMyFocusTopicList(type, pageIndex, userId);
      const { total, isLast, items } = data;
      if (!signal.aborted) onTotal(total);
      const hot = type === 1 && pageIndex === 1 && !items.length ? (await api.getMyFocusHotTag()).data : undefined;
      if (!signal.aborted) {
        if (hot) keep(hot.hotSocialTagInfo.items);
        setHotTags(hot?.hotSocialTagInfo);
        if (type === 1 && isOwn) keep(items.map((tag) => ({ ...tag, isFollowed: 1 })));
      }
      const rows = isOwn ? await news.sort(items) : items.map((topic) => ({ topic, newCount: 0 }));
      return { isLast, items: rows, keepsRows: pageIndex > 1 };
    },
    { isTimed: true, idOf: ({ topic }) => topic.socialTagId },
  );

  const open = (topic: FollowedTag) => {
    void news.see(topic);
    navigate(`${path}/${topic.socialTagId}`);
  };
  const comeBack = () => void frame.controller.requestRefresh({ needMove: false });
  const empty = isOwn ? (
    <VisibilityWrapper onRevisible={comeBack}>
      <Reportable data={new ReportableData({ element: "follow" })} isVisibleReporter>
        {(node) =>
          ScrollerEmpty.normal("添加关注，及时获取最新动态", {
            btnText: "去关注",
            onBtnTap: node.onTap(() => navigate(all)),
          })
        }
      </Reportable>
    </VisibilityWrapper>
  ) : (
    ScrollerEmpty.normal(`TA还未关注任何${name}`)
  );
  return (
    <Reportable data={new ReportableData({ eventType: "P", pageType: element })} isVisibleReporter>
      <div className={css.page}>
        <Scroller {...frame} empty={empty}>
          <LazyList items={items} itemSize={73}>
            {({ topic, newCount }) => (
              <Reportable
                key={topic.socialTagId}
                data={new ReportableData({ pageType: element, element, elementType, elementId: topic.socialTagId })}
                isVisibleReporter
              >
                {(node) => (
                  <div className={css.row}>
                    <TopicRow
                      topic={topic}
                      trailing={newCount > 0 && <span className={css.news}>{newCount}条新帖</span>}
                      onTap={node.onTap(() => open(topic))}
                    />
                  </div>
                )}
              </Reportable>
            )}
          </LazyList>
        </Scroller>
        {!items.length && hotTags && hotTags.items.length > 0 && <HotTagBlock tags={hotTags} />}
      </div>
    </Reportable>
  );
}
