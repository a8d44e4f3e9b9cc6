/*
 * Shows the reader's bean balance above two tabs, one for beans that came in and one for beans
 * given away. Both tabs use the same list component and differ only in the type sent to the
 * service and in the text for an empty list. The balance and the lists load apart from each other,
 * so a slow or failed balance doesn't hold back the records.
 */
import { ColorCard } from "#components/color_card/color_card.tsx";
import { Page } from "#components/page/page.tsx";
import { RecordItem } from "#components/record_item/record_item.tsx";
import { Scroller, ScrollerEmpty, useScrollerList } from "#components/scroller/scroller.tsx";
import { monthStarts } from "#components/section_list/months.ts";
import { SliverSectionList } from "#components/section_list/sliver_section_list.tsx";
import { NormalTabifyTabs } from "#components/tabify/tabify.tsx";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { own } from "#core/user/own.tsx";
import { useOfReader, useReader } from "#core/user/reader.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import css from "./red_bean_screen.module.css";
import { api, GIVEN, GOT } from "./services/api.ts";

/** The reader's red beans: how many, and where they came from and went. */
function RedBeanScreen() {
  // Used as the key of both lists: when the reader changes, React mounts them anew, and no records
  // of the one before stay on show.
  const reader = useReader();
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "redbean" })} isVisibleReporter>
      <Page title="红豆">
        <NormalTabifyTabs
          header={
            <div className={css.balance}>
              <Balance />
            </div>
          }
          tabs={[
            { title: "获豆详情", scene: <Log key={reader} type={GOT} empty="暂无获豆记录" /> },
            { title: "送豆详情", scene: <Log key={reader} type={GIVEN} empty="暂无送豆记录" /> },
          ]}
        />
      </Page>
    </Reportable>
  );
}
export default own(RedBeanScreen);

function Balance() {
  const navigate = useNavigate();
  // Undefined until the answer is there, so everything below reads it with a question mark and the
  // card is drawn without an amount at first.
  const info = useOfReader(async () => (await api.getUserRedBeanInfo()).data, {
    isFresh: true,
    onFailure: defaultOnError,
  });
  // The tap is reported even when there is no help address yet; only the navigation depends on it.
  const explain = () => {
    BIReport.report("redbean", "A", { uiName: "docs" });
    if (info?.helpUrl) navigate(info.helpUrl);
  };
  // The line about expiry needs a balance above zero: with 120 beans, of which 20 expire in 3
  // days, it reads "20颗红豆3天后失效". A balance of 0 and one not yet known both get the general hint
  // instead.
  return (
    <ColorCard
      amount={info?.redBeanNum?.toString()}
      unit="红豆"
      desc={
        info?.redBeanNum
          ? `${info.willExpireNum}颗红豆${info.willExpireDays}天后失效`
          : "经验等级越高，每天获得红豆越多"
      }
      icon="resources/icons/my-redbean.svg"
      iconColor="#ffffff4c"
      shadowColor="#ff61884c"
      linkText="查看规则"
      onTap={explain}
    />
  );
}

function Log({ type, empty }: { type: typeof GOT | typeof GIVEN; empty: string }) {
  const { frame, items } = useScrollerList(({ pageIndex }) => api.getRedBeanLog(pageIndex, type), {
    idOf: ({ recordId }) => recordId,
    isTimed: type === GOT,
  });
  // The header is built from the record at the index it is given, so monthStarts has to yield
  // positions in items, not numbers of months.
  return (
    <Scroller {...frame} empty={ScrollerEmpty.normal(empty)}>
      <SliverSectionList
        items={items}
        itemSize={72}
        section={monthStarts(items)}
        headerBuilder={(i) => <p className={css.month}>{items[i]!.timeMonthStr}</p>}
        itemBuilder={(i) => {
          const { desc, time, expiredTimeStr, num } = items[i]!;
          // The expiry text is optional and goes in brackets behind the time; without it the time
          // stands alone.
          const when = expiredTimeStr ? `${time}（${expiredTimeStr}）` : time;
          // Judged by the records loaded so far, so the closing note moves down when more are
          // added.
          const isLast = i === items.length - 1;
          // A missing number leaves the amount blank, while a real 0 is still shown as "0红豆".
          return (
            <>
              <RecordItem
                title={desc}
                desc={when}
                amount={num === undefined ? "" : `${num}红豆`}
                isLast={isLast}
                isInMonth
              />
              {isLast && <p className={css.end}>仅展示最近三个月的记录</p>}
            </>
          );
        }}
      />
    </Scroller>
  );
}
