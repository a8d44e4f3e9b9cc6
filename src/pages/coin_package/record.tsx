import { RecordItem } from "#components/record_item/record_item.tsx";
import { RecordPage } from "#components/record_item/record_page.tsx";
import { own } from "#core/user/own.tsx";
import { api } from "./services/api.ts";

/** What the reader has paid for the package in the last year. */
const Record = () => (
  <RecordPage
    title="交易记录"
    span="展示近1年的记录"
    empty="暂无交易记录"
    load={api.getMemberShipRecordInfo}
    idOf="none"
  >
    {({ desc, money, time }, i) => (
      <RecordItem key={i} title={desc} desc={time} amount={money && `¥${money}`} isLast={false} />
    )}
  </RecordPage>
);
export default own(Record);
