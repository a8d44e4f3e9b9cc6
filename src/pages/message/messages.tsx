import { useState } from "react";
import { Page } from "#components/page/page.tsx";
import { NormalTabifyTabs } from "#components/tabify/tabify.tsx";
import { hibridge } from "#core/channels/channels.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { own } from "#core/user/own.tsx";
import { useForgetWithReader, useOfReader } from "#core/user/reader.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable, useReportable } from "#packages/reportable/reportable.tsx";
import { communityBadgeServices } from "#pages/community/services/community_badge_services.ts";
import { MessageList } from "./components/message_list.tsx";
import { api } from "./services/api.ts";

/** What others have said to the reader counts as seen when they turn to it, also for the app and the community. */
const TABS = [
  { title: "获赞", name: "like", type: 5, seen: { event: "READ_LIKE_MESSAGES", kind: "likeCount" } },
  { title: "评论", name: "social", type: 4, seen: { event: "READ_COMMENT_MESSAGES", kind: "replyCount" } },
  { title: "系统", name: "system", type: 1, seen: undefined },
  { title: "更新", name: "update", type: 3, seen: undefined },
] as const;

const theme = {
  flex: 1,
  padding: `0 ${ppx(4)}`,
  labelPadding: `0 ${ppx(12)}`,
};

/** All that the reader is told: by others, by the app, and of books. */
const Messages = ({ index }: { index: number }) => (
  <Page title="消息">
    <Reportable data={new ReportableData({ page: "message" })}>
      <div>
        <Tabs initialIndex={TABS[index] ? index : 0} />
      </div>
    </Reportable>
  </Page>
);
export default own(Messages);

/** How many messages are new, by their type. */
function useCounts() {
  /** Those that the reader has left, in turn: the service knows of them by the time when it is asked again. */
  const [seen, setSeen] = useState<readonly number[]>([]);
  useForgetWithReader(() => setSeen([]));
  const found = useOfReader(
    async (signal) => ({ known: seen.length, list: (await api.getMessageTypeList(signal)).data.list }),
    { isFresh: true },
  );
  return {
    countOf: (type: number) =>
      seen.includes(type, found?.known) ? 0 : found?.list.findLast(({ typeId }) => typeId === type)?.newsCount,
    clear: (type: number) => setSeen((seen) => [...seen, type]),
  };
}

function Tabs({ initialIndex }: { initialIndex: number }) {
  const page = useReportable()!;
  const [current, setCurrent] = useState(initialIndex);
  const { countOf, clear } = useCounts();
  const turn = (index: number) => {
    const { name, seen } = TABS[index]!;
    page.child(new ReportableData({ element: "tab", elementType: "tabname", elementId: name })).reportTap();
    if (seen) {
      hibridge.sendEvent(seen.event);
      communityBadgeServices.see(seen.kind);
    }
    clear(TABS[current]!.type); // the tab that the reader leaves has been seen
    setCurrent(index);
  };
  return (
    <NormalTabifyTabs
      theme={theme}
      initialIndex={initialIndex}
      onChange={turn}
      tabs={TABS.map(({ title, name, type }) => ({
        title,
        badge: countOf(type),
        scene: (
          <Reportable data={new ReportableData({ page: "message", pageType: name })}>
            <MessageList type={type} />
          </Reportable>
        ),
      }))}
    />
  );
}
