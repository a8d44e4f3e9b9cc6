import { RecordItem } from "#components/record_item/record_item.tsx";
import { RecordPage } from "#components/record_item/record_page.tsx";
import { own } from "#core/user/own.tsx";
import { memberApi } from "./services/api.ts";

/** What the reader has paid for the membership in the last year. */
const MemRecordList = () => (
  <RecordPage
    title="交易记录"
    span="展示近1年的记录"
    empty="暂无交易记录"
    load={memberApi.getUpgradeMemberRecord}
    idOf="none"
  >
    {({ desc, money, time }, i) => (
      // Presents cost nothing.
      <RecordItem key={i} title={desc} desc={time} amount={/[1-9]/.test(money) ? `¥${money}` : ""} isLast={false} />
    )}
  </RecordPage>
);
export default own(MemRecordList);
