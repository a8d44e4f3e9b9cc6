/*
 * Shows somebody's book lists under two tabs, one for those they made and one for those they
 * collected. An entry of KINDS drives each tab: its type picks what the service returns, and its
 * fields pick what an item shows. Each tab keeps a scroller list of its own and asks for a refresh
 * when it becomes visible again.
 */
import { BookListItem } from "#components/book_list/book_list_item.tsx";
import { DefaultBookListController } from "#components/book_list/default_book_list_controller.tsx";
import { LazyList, Scroller, ScrollerEmpty, useScrollerList } from "#components/scroller/scroller.tsx";
import { HeaderTabs } from "#components/tabify/header_tabs.tsx";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { api } from "./services/api.ts";

/**
 * Only collected lists show an owner's name, since those under the first tab are all by the same
 * person.
 */
const KINDS = [
  {
    title: "TA的创建",
    name: "created",
    type: 1,
    fields: { redBean: true, commentCount: true, updateTime: true },
  },
  { title: "TA的收藏", name: "collected", type: 2, fields: { ownerName: true, redBean: true, updateTime: true } },
] as const;

/** The book lists that somebody has made, and those that they have collected. */
const BooklistSelf = ({ userId }: { userId: string }) => (
  <HeaderTabs tabs={KINDS} width={180}>
    {(kind) => <BookListTab userId={userId} kind={kind} />}
  </HeaderTabs>
);
export default BooklistSelf;

function BookListTab({ userId, kind }: { userId: string; kind: (typeof KINDS)[number] }) {
  const { frame, items } = useScrollerList(({ pageIndex }) => api.getBookListInfo(userId, kind.type, pageIndex), {
    isTimed: true,
    idOf: (bookList) => bookList.bookListId,
  });
  /** They may be the reader's own, changed or deleted meanwhile. */
  const comeBack = () => void frame.controller.requestRefresh({ needMove: false });
  // The last item is judged by what has loaded so far, so the mark moves on when another page
  // joins.
  return (
    <VisibilityWrapper onRevisible={comeBack}>
      <Scroller {...frame} empty={ScrollerEmpty.normal("暂无书单")}>
        <LazyList items={items} itemSize={116}>
          {(bookList, i) => (
            <DefaultBookListController key={bookList.bookListId} bookList={bookList}>
              <BookListItem bookList={bookList} fields={{ ...kind.fields, isLast: i === items.length - 1 }} />
            </DefaultBookListController>
          )}
        </LazyList>
      </Scroller>
    </VisibilityWrapper>
  );
}
