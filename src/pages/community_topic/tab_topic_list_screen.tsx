import { Page } from "#components/page/page.tsx";
import { NormalTabifyTabs } from "#components/tabify/tabify.tsx";
import { TagList } from "./components/tag_list.tsx";
import { TopicList } from "./components/topic_list.tsx";

interface TabTopicListScreenProps {
  title: string;
  tabId: number;
  initialTab: number;
}

/** The tags and topics of one tab of the square. */
const TabTopicListScreen = ({ title, tabId, initialTab }: TabTopicListScreenProps) => (
  <Page title={title}>
    <NormalTabifyTabs
      initialIndex={initialTab}
      tabs={[
        { title: "标签", scene: <TagList tabId={tabId} /> },
        { title: "话题", scene: <TopicList tabId={tabId} /> },
      ]}
    />
  </Page>
);
export default TabTopicListScreen;
