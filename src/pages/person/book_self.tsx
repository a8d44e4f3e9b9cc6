/*
 * Shows the books that somebody has read as a grid that loads page by page. useScrollerList
 * gathers the pages into one flat list, rowsOf cuts that into rows, and LazyList draws a row at a
 * time rather than a book.
 */
import { ReportableBooks } from "#components/book_item/reportable.tsx";
import { TopToBottomBookItem } from "#components/book_item/top_to_bottom_book_item.tsx";
import { Grid } from "#components/grid/grid.tsx";
import { Page } from "#components/page/page.tsx";
import { LazyList, Scroller, ScrollerEmpty, ScrollerFooter, useScrollerList } from "#components/scroller/scroller.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import css from "./book_self.module.css";
import { api } from "./services/api.ts";
import { rowsOf } from "./services/rows.ts";

/**
 * Shared by the cutting into rows, the grid and the sum for a book's index, which must agree.
 */
const COLUMNS = 3;

/** The books that somebody has read. */
export default function BookSelf({ userId }: { userId: string }) {
  const { frame, items } = useScrollerList(({ pageIndex }) => api.getBookShelfCount(userId, pageIndex), {
    isTimed: true,
    idOf: (book) => book.bookId,
  });
  // A book's index runs over the whole list, not its row: the second book of row 2 gets 2 * 3 + 1
  // = 7. The closing footer needs at least ten books.
  return (
    <Page title="TA读过的书">
      <Reportable data={new ReportableData({ page: "hisallbooks", pageId: userId })} isVisibleReporter>
        <ReportableBooks>
          <Scroller
            {...frame}
            empty={ScrollerEmpty.normal("暂无阅读记录")}
            footer={items.length > 9 ? ScrollerFooter.imageNoMore() : undefined}
          >
            <LazyList items={rowsOf(items, COLUMNS)} itemSize={200}>
              {(books, row) => (
                <Grid key={row} className={css.row} columns={COLUMNS} itemWidth={ppx(116)}>
                  {books.map((book, i) => (
                    <TopToBottomBookItem key={i} book={book} index={row * COLUMNS + i} fields={{}} width={104} />
                  ))}
                </Grid>
              )}
            </LazyList>
          </Scroller>
        </ReportableBooks>
      </Reportable>
    </Page>
  );
}
