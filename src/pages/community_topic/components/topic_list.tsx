import { LazyList, Scroller, useScrollerList } from "#components/scroller/scroller.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { api } from "#pages/community/services/api.ts";
import { TopicItem } from "./topic_item.tsx";

interface TopicListProps {
  /** Of the square; 0: the whole community. */
  tabId: number;
  /** Told with each page whether the reader may found topics. */
  onCanCreate?: (canCreate: boolean) => void;
}

/** Topics, each with one of its posts. */
export function TopicList({ tabId, onCanCreate }: TopicListProps) {
  const { frame, items } = useScrollerList(
    async ({ pageIndex, signal }) => {
      const { data } = await (tabId ? api.getTabTopicList(tabId, pageIndex) : api.getCommunityTopicList(pageIndex));
      if (!signal.aborted) onCanCreate?.(data.canCreateTopic === true);
      return { ...data, keepsRows: pageIndex > 1 };
    },
    { isTimed: true, idOf: (tag) => tag.socialTagId },
  );
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "topiclist" })} isVisibleReporter>
      <Scroller {...frame}>
        <LazyList items={items} itemSize={190}>
          {(topic) => <TopicItem key={topic.socialTagId} topic={topic} />}
        </LazyList>
      </Scroller>
    </Reportable>
  );
}
