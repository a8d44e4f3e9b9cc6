import { Book } from "#components/book_item/book.ts";
import { hibridge } from "#core/channels/channels.ts";
import { list, model } from "#core/model/decode.ts";
import { own } from "#core/user/own.tsx";
import { ManagedBooks } from "./components/managed_books.tsx";

class Subscriptions extends model({ books: list(Book).required }) {}

/** The books whose next chapter is bought as the reader comes to it. */
const SubscribeManageScreen = () => (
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
export default own(SubscribeManageScreen);
