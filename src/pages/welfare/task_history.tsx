import { Page } from "#components/page/page.tsx";
import { LazyList, Scroller, ScrollerEmpty, useScrollerList } from "#components/scroller/scroller.tsx";
import { api } from "./services/api.ts";
import css from "./task_history.module.css";

/** What the reader has been given for welfare tasks. */
export function TaskHistory() {
  const { frame, items } = useScrollerList(({ pageIndex }) => api.getHistoryList(pageIndex), {
    isOwn: true,
    isTimed: true,
  });
  return (
    <Page title="任务记录">
      <div className={css.page}>
        <p className={css.span}>展示近1年的记录</p>
        <Scroller {...frame} empty={ScrollerEmpty.normal("暂无领取记录")}>
          <LazyList items={items} itemSize={72}>
            {({ desc, time, rewardDesc }, i) => (
              <div key={i} className={css.record}>
                <div className={css.texts}>
                  <p>{desc}</p>
                  <p className={css.time}>{time}</p>
                </div>
                <p className={css.reward}>{rewardDesc}</p>
              </div>
            )}
          </LazyList>
        </Scroller>
      </div>
    </Page>
  );
}
