import { RecordItem } from "#components/record_item/record_item.tsx";
import { RecordPage } from "#components/record_item/record_page.tsx";
import { own } from "#core/user/own.tsx";
import { api } from "./services/api.ts";

/** What has earned the reader experience this month. */
const ExpRecordList = () => (
  <RecordPage
    title="经验值记录"
    span="仅展示本月记录"
    empty="暂无记录"
    load={api.getExpRecordList}
    idOf={({ id }) => id}
  >
    {({ title, createTimeStr, obtain }, i) => (
      <RecordItem
        key={i}
        title={title}
        desc={createTimeStr}
        amount={obtain === undefined ? "" : `+${obtain}`}
        isLast={false}
      />
    )}
  </RecordPage>
);
export default own(ExpRecordList);
