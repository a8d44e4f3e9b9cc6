import { RecordItem } from "#components/record_item/record_item.tsx";
import { emptyUnderHead } from "#components/scroller/empty_under_head.tsx";
import { ScrollerFooter } from "#components/scroller/footer.tsx";
import { LazyList, type ListLoad, Scroller, useScrollerList } from "#components/scroller/scroller.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { api, ConsumeItem, idOfRecord } from "../services/account_api.ts";
import css from "./account.module.css";
import type { AccountAnswer } from "./account_screen.tsx";
import { chooseMonth, nameOf } from "./month_sheet.tsx";

/** This month and the five before it, as "2026-01". */
function lastMonths(today = new Date()) {
  return Array.from({ length: 6 }, (_, i) => {
    const month = new Date(today.getFullYear(), today.getMonth() - i, 1);
    return `${month.getFullYear()}-${String(month.getMonth() + 1).padStart(2, "0")}`;
  });
}

/** What the reader has spent coins on, in one month. */
export function Consume({ onAnswer }: { onAnswer: (answer: AccountAnswer) => void }) {
  const context = usePageContext();
  const months = lastMonths();
  const load = async ({ pageIndex, order, signal }: ListLoad<string>) => {
    const { data } = await api.getConsumptions(pageIndex, order);
    if (!signal.aborted) onAnswer(data);
    return { ...data, items: ConsumeItem.multipleDecode(data.items) };
  };
  const {
    frame,
    items,
    order: month,
    show,
  } = useScrollerList(load, { idOf: (record) => idOfRecord(record), order: months[0]! });
  const open = () => {
    void chooseMonth(context, months, month).then((next) => {
      if (next) void show(next);
    });
  };
  return (
    <Scroller
      {...frame}
      freshFor={0} // coins come and go in the app
      empty={emptyUnderHead("暂无消费记录")}
      footer={ScrollerFooter.noMore("无更多消费记录")}
      lead={
        <p className={css.month}>
          {nameOf(month)}
          <button type="button" onClick={open}>
            切换月份
          </button>
        </p>
      }
    >
      <LazyList items={items} itemSize={72}>
        {({ memo, time, amount }, i) => (
          <RecordItem
            key={i}
            title={memo}
            desc={time}
            amount={amount === undefined ? "" : `-${amount}`}
            isLast={i === items.length - 1}
            isInMonth
          />
        )}
      </LazyList>
    </Scroller>
  );
}
