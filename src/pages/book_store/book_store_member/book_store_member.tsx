import { BookStoreTab } from "../book_store/book_store_tab.tsx";

/** The tab of the paid reading membership. */
export function BookStoreMember() {
  return <BookStoreTab name="membership">会员</BookStoreTab>;
}
