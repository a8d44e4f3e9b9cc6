import { Page } from "#components/page/page.tsx";
import { RecordItem } from "#components/record_item/record_item.tsx";
import { ScrollerFooter } from "#components/scroller/footer.tsx";
import { Scroller, ScrollerEmpty, useScrollerList } from "#components/scroller/scroller.tsx";
import { monthStarts } from "#components/section_list/months.ts";
import { SliverSectionList } from "#components/section_list/sliver_section_list.tsx";
import { NormalTabifyTabs } from "#components/tabify/tabify.tsx";
import { defaultOnError } from "#core/http/on_error.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { own } from "#core/user/own.tsx";
import { useOfReader, useReader } from "#core/user/reader.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { api, GOT, VOTED } from "../services/ticket_api.ts";
import css from "./ticket.module.css";
import { TicketRules } from "./ticket_rules.tsx";

/** The reader's monthly tickets: how many, how more are earned, and where they came from and went. */
function MonthTicketScreen() {
  const reader = useReader();
  const ticket = useOfReader(async () => (await api.getMonthTicketInfo()).data.ticket, {
    isFresh: true,
    onFailure: defaultOnError,
  });
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "monthticket" })} isVisibleReporter>
      <Page title="月票">
        <NormalTabifyTabs
          header={<TicketRules ticket={ticket} />}
          tabs={[
            { title: "获票详情", scene: <Tickets key={reader} type={GOT} empty="近期暂无获票记录" /> },
            { title: "投票详情", scene: <Tickets key={reader} type={VOTED} empty="近期暂无投票记录" /> },
          ]}
        />
      </Page>
    </Reportable>
  );
}
export default own(MonthTicketScreen);

function Tickets({ type, empty }: { type: typeof GOT | typeof VOTED; empty: string }) {
  const { frame, items } = useScrollerList(({ pageIndex }) => api.getMonthTicketLog(pageIndex, type), {
    idOf: "none",
    isTimed: type === GOT,
  });
  return (
    <Scroller {...frame} empty={ScrollerEmpty.normal(empty)} footer={ScrollerFooter.noMore("仅展示最近半年的记录")}>
      <SliverSectionList
        items={items}
        itemSize={72}
        section={monthStarts(items)}
        headerBuilder={(i) => <p className={css.month}>{items[i]!.timeMonthStr}获票</p>}
        itemBuilder={(i) => {
          const { desc, time, num } = items[i]!;
          return <RecordItem title={desc} desc={time} amount={`${num}票`} isLast={i === items.length - 1} isInMonth />;
        }}
      />
    </Scroller>
  );
}
