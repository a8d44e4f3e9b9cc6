import { Page } from "#components/page/page.tsx";
import { RecordItem } from "#components/record_item/record_item.tsx";
import { LazyList, Scroller, ScrollerEmpty, useScrollerList } from "#components/scroller/scroller.tsx";
import { useReader } from "#core/user/reader.ts";
import css from "./exp_record_list.module.css";
import { api } from "./services/api.ts";

/** What has earned the reader experience this month. */
export const ExpRecordList = () => (
  <Page title="经验值记录">
    <div className={css.page}>
      <p className={css.month}>仅展示本月记录</p>
      <Records key={useReader()} />
    </div>
  </Page>
);

function Records() {
  const { frame, items } = useScrollerList(({ pageIndex }) => api.getExpRecordList(pageIndex), { isTimed: true });
  return (
    <Scroller {...frame} empty={ScrollerEmpty.normal("暂无记录")}>
      <LazyList items={items} itemSize={72}>
        {({ title, createTimeStr, obtain }, i) => (
          <RecordItem key={i} title={title} desc={createTimeStr} amount={`+${obtain}`} isLast={false} />
        )}
      </LazyList>
    </Scroller>
  );
}
