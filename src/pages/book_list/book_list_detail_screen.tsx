/*
 * Draws the page of one book list as a single scroller: the list's own info leads, its books
 * follow, and rows for other lists may come after them. `useDetail` supplies the items, the info
 * and the removal of a book, while this component lays them out and picks the row by each item's
 * `type`. Which texts are unfolded is kept here and handed down to the book rows. The lead and the
 * bottom bar wait until `info` is there.
 */
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { useShelf } from "#components/book_item/shelve.ts";
import { Page } from "#components/page/page.tsx";
import { LazyList, Scroller, ScrollerEmpty, ScrollerFooter } from "#components/scroller/scroller.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import css from "./book_list_detail_screen.module.css";
import { BookListBookInfoListItem } from "./components/book_list_book_info_list_item.tsx";
import { BookListInfoBottom } from "./components/book_list_info_bottom.tsx";
import { BookListInfoItem } from "./components/book_list_info_item.tsx";
import { DetailMenu } from "./components/detail_menu.tsx";
import { OtherBookListItem } from "./components/other_book_list_item.tsx";
import { useDetail } from "./use_detail.ts";

/** About as high as a book with two lines about it, in the drawing. */
const ROW = 218;

/** A book list: its books, what its owner says of them, and the owner's other lists. */
export default observer(function BookListDetailScreen({ booklistId }: { booklistId: string }) {
  const { frame, items, info, sight, removeBook } = useDetail(booklistId);
  useShelf();
  /** The books whose owner's words are shown whole. */
  const [opened] = useState(() => observable.set<string>());
  const page = new ReportableData({ eventType: "P", page: "booklistdetail", pageId: booklistId });
  return (
    <Reportable data={page} isVisibleReporter>
      <Page title="书单详情" trailing={<DetailMenu info={info} />}>
        <VisibilityWrapper {...sight}>
          <Scroller
            {...frame}
            lead={
              info && (
                <>
                  <BookListInfoItem info={info} />
                  <div className={css.band} />
                </>
              )
            }
            empty={ScrollerEmpty.normal("暂无书籍")}
            footer={<ScrollerFooter loadStyle="whenLoading" />}
          >
            <LazyList items={items} itemSize={ROW}>
              {(item, index) => {
                // A list's key has a prefix so that its id can't clash with the id of a book in
                // the same scroller. The row before tells whether this one begins the section:
                // with books at 0 and 1 and lists at 2 and 3, only 2 is first. At index 0 there is
                // no row before, so a list there is first too.
                if (item.type === "bookList")
                  return (
                    <OtherBookListItem
                      key={`list ${item.data.id}`}
                      bookList={item.data}
                      isFirst={items[index - 1]?.type !== "bookList"}
                    />
                  );
                const { bookId = "" } = item.data;
                // Measured against all items, not just the books: with three books and two lists
                // the last book has index 2, not 4, and gets the plain band. The owner's clues
                // therefore show only when a book ends the whole list.
                const isLast = index === items.length - 1;
                return (
                  <div key={bookId}>
                    <BookListBookInfoListItem
                      book={item.data}
                      bookListId={booklistId}
                      index={index}
                      info={info}
                      opened={opened}
                      onDeleted={() => removeBook(bookId)}
                    />
                    {isLast && info?.isOwner === 1 && info.clues ? (
                      <p className={css.clues}>{info.clues}</p>
                    ) : (
                      <div className={css.band} />
                    )}
                  </div>
                );
              }}
            </LazyList>
          </Scroller>
        </VisibilityWrapper>
        {info && <BookListInfoBottom info={info} bookListId={booklistId} />}
      </Page>
    </Reportable>
  );
});
