/*
 * Shows one paged list of books. The scroller hook asks the service for a page by its index,
 * gathers the books in `items`, and hands `frame` to the scroller that drives it. The lazy list
 * then draws each book through `drawBook`, on the basis of one fixed item height.
 */
import type { Book } from "#components/book_item/book.ts";
import { LeftToRightBookItem } from "#components/book_item/left_to_right_book_item.tsx";
import { LazyList, Scroller, ScrollerFooter, useScrollerList } from "#components/scroller/scroller.tsx";
import { MoreLeftToRightBookItemModule } from "#components/store_modules/more_left_to_right_book_item_module.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { api } from "./services/api.ts";

const DATA = new ReportableData({ page: "bookstore_recommend", pageType: "bookstore", pageId: "teenager" });
const FIELDS = { bookStatus: true, wordsCount: true, outlineTags: true, unlike: true, reason: true };

/**
 * Kept outside the component, so the list gets the same function on every render. The key is the
 * book's id, the same identity that `idOf` gives the hook.
 */
const drawBook = (book: Book, index: number) => (
  <MoreLeftToRightBookItemModule key={book.bookId} blockId="youth-commend" book={book} index={index} fields={FIELDS} />
);

/** What the store shows in teen mode: one list of books for the young. */
export function YouthCommendScreen() {
  const { frame, items } = useScrollerList(
    async ({ pageIndex }) => {
      // Nothing is caught here: a failed request rejects, and what happens then is left to the
      // hook.
      const { data } = await api.getYouthRecommend(pageIndex);
      return { items: data.items };
    },
    { idOf: (book) => book.bookId },
  );
  return (
    <Reportable data={DATA} isVisibleReporter>
      <Scroller {...frame} footer={ScrollerFooter.imageNoMore()}>
        <LazyList items={items} itemSize={LeftToRightBookItem.itemHeight}>
          {drawBook}
        </LazyList>
      </Scroller>
    </Reportable>
  );
}
