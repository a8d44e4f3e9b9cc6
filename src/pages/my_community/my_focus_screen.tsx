import { useState } from "react";
import { Page } from "#components/page/page.tsx";
import { NormalTabifyTabs } from "#components/tabify/tabify.tsx";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { own } from "#core/user/own.tsx";
import { useOfReader, useReader } from "#core/user/reader.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { api } from "#pages/community/services/api.ts";
import { FollowedTopics } from "./components/followed_topics.tsx";
import { FollowedUsers } from "./components/followed_users.tsx";
import { countText } from "./services/news.ts";

const TITLES = ["标签", "话题", "用户"] as const;

interface MyFollowsScreenProps {
  /** Absent: the reader. */
  userId?: string;
  initialTab: number;
}

/** The tags, topics and people whom somebody follows. */
function MyFocusScreen({ userId, initialTab }: MyFollowsScreenProps) {
  const [tab, setTab] = useState(initialTab); // who logs in there stays there
  return <Focus key={useReader()} userId={userId} initialTab={tab} onTab={setTab} />;
}
export default own(MyFocusScreen);

function Focus({ userId, initialTab, onTab }: MyFollowsScreenProps & { onTab: (index: number) => void }) {
  const counts = useOfReader(async () => {
    const { followTagCount, followTopicCount, followUserCount } = (await api.getFollowTagCountInfo(userId)).data;
    return [followTagCount, followTopicCount, followUserCount];
  });
  /** As the lists themselves have told. */
  const [totals, setTotals] = useState<readonly (number | undefined)[]>([]);
  const tell = (tab: number) => (total: number) =>
    setTotals((old) => TITLES.map((_, i) => (i === tab ? total : old[i])));
  const scenes = [
    <FollowedTopics key="tags" type={1} userId={userId} onTotal={tell(0)} />,
    <FollowedTopics key="topics" type={2} userId={userId} onTotal={tell(1)} />,
    <FollowedUsers key="users" userId={userId} onTotal={tell(2)} />,
  ];
  const change = (index: number) => {
    onTab(index);
    BIReport.report("myfollow", "A", {
      eventId: "zq_A_socialtagdetail_tab",
      uiName: "tab",
      pdid: userId,
      dt: "tabname",
      did: TITLES[index],
    });
  };
  return (
    <Page title={userId === undefined ? "我的关注" : "TA的关注"}>
      <Reportable data={new ReportableData({ page: "myfollow", pageId: userId })}>
        <NormalTabifyTabs
          initialIndex={initialTab}
          tabs={TITLES.map((title, i) => ({
            title,
            subTitle: countText(totals[i] ?? counts?.[i] ?? 0),
            scene: scenes[i],
          }))}
          onChange={change}
        />
      </Reportable>
    </Page>
  );
}
