import { Page } from "#components/page/page.tsx";
import { RecordItem } from "#components/record_item/record_item.tsx";
import { LazyList, Scroller, ScrollerEmpty, useScrollerList } from "#components/scroller/scroller.tsx";
import { useReader } from "#core/user/reader.ts";
import css from "./mem_record_list.module.css";
import { memberApi } from "./services/api.ts";

/** What the reader has paid for the membership in the last year. */
export const MemRecordList = () => (
  <Page title="交易记录">
    <div className={css.page}>
      <p className={css.span}>展示近1年的记录</p>
      <Records key={useReader()} />
    </div>
  </Page>
);

async function load(pageIndex: number) {
  const { items, isLast } = (await memberApi.getUpgrageMemberRecord(pageIndex)).data;
  return { items, isLast: isLast === 1 };
}

function Records() {
  const { frame, items } = useScrollerList(({ pageIndex }) => load(pageIndex), { isTimed: true });
  return (
    <Scroller {...frame} empty={ScrollerEmpty.normal("暂无交易记录")}>
      <LazyList items={items} itemSize={72}>
        {({ desc, money, time }, i) => (
          // Presents cost nothing.
          <RecordItem key={i} title={desc} desc={time} amount={/[1-9]/.test(money) ? `¥${money}` : ""} isLast={false} />
        )}
      </LazyList>
    </Scroller>
  );
}
