import { RecordItem } from "#components/record_item/record_item.tsx";
import { ScrollerFooter } from "#components/scroller/footer.tsx";
import { Scroller, ScrollerEmpty, type ScrollerLoad, useScrollerList } from "#components/scroller/scroller.tsx";
import { monthStarts } from "#components/section_list/months.ts";
import { SliverSectionList } from "#components/section_list/sliver_section_list.tsx";
import { api, idOfRecord, RechargeItem } from "../services/account_api.ts";
import css from "./account.module.css";
import type { AccountAnswer } from "./account_screen.tsx";

/** What the reader has paid for coins, by month. */
export function Recharge({ onAnswer }: { onAnswer: (answer: AccountAnswer) => void }) {
  const load = async ({ pageIndex, signal }: ScrollerLoad) => {
    const { data } = await api.getRecharges(pageIndex);
    if (!signal.aborted) onAnswer(data);
    return { ...data, items: RechargeItem.multipleDecode(data.items) };
  };
  const { frame, items } = useScrollerList(load, { idOf: (record) => idOfRecord(record), isTimed: true });
  return (
    <Scroller
      {...frame}
      freshFor={0} // coins come and go in the app
      empty={ScrollerEmpty.normal("近期暂无充值记录")}
      footer={ScrollerFooter.noMore("无更多充值记录")}
    >
      <SliverSectionList
        items={items}
        itemSize={72}
        section={monthStarts(items)}
        headerBuilder={(i) => (
          <p className={css.month}>
            {items[i]!.timeMonthStr}
            <span>单位：墨柚币</span>
          </p>
        )}
        itemBuilder={(i) => {
          const { memo, time, amount } = items[i]!;
          return (
            <RecordItem
              title={memo}
              desc={time}
              amount={amount ? `+${amount}` : ""}
              isLast={i === items.length - 1}
              isInMonth
            />
          );
        }}
      />
    </Scroller>
  );
}
