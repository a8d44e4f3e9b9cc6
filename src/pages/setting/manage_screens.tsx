/*
 * Fills the same list page twice, each time with its own texts, source and way to cancel.
 * Automatic subscriptions are read and cancelled through the phone's app, update notices through
 * the HTTP api. Both loads pass the signal on, so that they can be aborted.
 */
import { Book } from "#components/book_item/book.ts";
import { hibridge } from "#core/channels/channels.ts";
import { list, model } from "#core/model/decode.ts";
import { ManagedBooks } from "./components/managed_books.tsx";
import { api } from "./services/api.ts";

/**
 * An answer without books decodes to an empty list, so the page shows its empty text.
 */
class Subscriptions extends model({ books: list(Book).or([]) }) {}

/** The books whose next chapter is bought as the reader comes to it. */
export const SubscribeManageScreen = () => (
  <ManagedBooks
    title="自动订阅管理"
    note="阅读至付费章节时，自动订阅下一章"
    empty="暂无自动订阅作品"
    page="subscribemanage"
    load={async (signal) => (await hibridge.ask("/book/subscribe/auto/list", Subscriptions, undefined, signal)).books}
    cancelText="取消自动订阅"
    cancel={(bookIdList) => hibridge.invoke("/book/subscribe/auto/cancel", { bookIdList })}
  />
);

/** The books of whose updates the phone tells. */
export const UpdateNoticeManageScreen = () => (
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
