/*
 * Lists the rewards a reader has received, each with its task, time and reward text. `RecordPage`
 * gets the loader, which asks for 20 records a page, and the function that draws one record.
 */
import { RecordPage } from "#components/record_item/record_page.tsx";
import { own } from "#core/user/own.tsx";
import { api } from "./services/api.ts";
import css from "./task_history.module.css";

/** What the reader has been given for welfare tasks. */
const TaskHistory = () => (
  <RecordPage
    title="任务记录"
    span="展示近1年的记录"
    empty="暂无领取记录"
    load={api.getHistoryList}
    idOf={({ recordId }) => recordId}
  >
    {({ desc, time, rewardDesc }, i) => (
      <div key={i} className={css.record}>
        <div className={css.texts}>
          <p>{desc}</p>
          <p className={css.time}>{time}</p>
        </div>
        <p className={css.reward}>{rewardDesc}</p>
      </div>
    )}
  </RecordPage>
);
export default own(TaskHistory);
