import { own } from "#core/user/own.tsx";
import { ManagedBooks } from "./components/managed_books.tsx";
import { api } from "./services/api.ts";

/** The books of whose updates the phone tells. */
const UpdateNoticeManageScreen = () => (
  <ManagedBooks
    title="更新提醒管理"
    note="作品有更新时，会以推送的形式通知你"
    empty="暂无更新提醒作品"
    page="remindmanage"
    load={async (signal) => (await api.getUpdateNotice(signal)).data.items}
    cancelText="取消更新提醒"
    cancel={(bookId) => api.deleteUpdateNotice([bookId])}
  />
);
export default own(UpdateNoticeManageScreen);
