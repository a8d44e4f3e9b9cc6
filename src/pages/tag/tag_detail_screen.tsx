/*
 * Shows the books of a tag under rows of conditions that narrow them down. The filter serves as
 * the order of the scroller list: it begins with the props, goes out with each request and is
 * settled when the first page brings the conditions. Choosing an option calls `show` with a
 * changed copy. Once the list has scrolled past the conditions a summary appears, and a tap on it
 * leads back to the anchor above them.
 */
import { useState } from "react";
import { AnchorController } from "#components/anchor/anchor.tsx";
import { Book } from "#components/book_item/book.ts";
import { LeftToRightBookItem } from "#components/book_item/left_to_right_book_item.tsx";
import { ReportableBooks } from "#components/book_item/reportable.tsx";
import { Page } from "#components/page/page.tsx";
import { LazyList, Scroller, ScrollerEmpty, useScrollerList } from "#components/scroller/scroller.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { api } from "#pages/book_store/services/api.ts";
import { Conditions } from "./components/conditions.tsx";
import { Summary } from "./components/summary.tsx";
import { type Filter, settle } from "./services/filter.ts";
import { nextTip } from "./services/tips.ts";
import css from "./tag_detail_screen.module.css";

/**
 * Every prop except `tagId` counts as a part of the filter, even one that no condition knows;
 * `settle` leaves those as they are.
 */
type TagDetailScreenProps = Filter & { tagId: string };

/** The books of a tag, which the reader narrows down; the address may have begun with that. */
export default function TagDetailScreen({ tagId, ...start }: TagDetailScreenProps) {
  // `nextTip` adds to this set in place, so it has to be the same object through all renders.
  // Nothing is drawn from it, so changing it needs no render.
  const [seenTips] = useState(() => new Set<string>());
  // The anchor built above the conditions and the one that the summary scrolls to must be the same
  // object.
  const [anchor] = useState(() => new AnchorController());
  // Changed only while there are books, so scrolling an empty list leaves it as it was.
  const [isBelow, setBelow] = useState(false);

  const {
    frame,
    items,
    first,
    newest,
    order: filter,
    setOrder: setFilter,
    show,
  } = useScrollerList(
    async ({ pageIndex, order }) => {
      // `order` is the filter of this request, so the service does the narrowing.
      const { data } = await api.getTagBooks(tagId, pageIndex, order);
      return { ...data, items: Book.multipleDecode(data.items) };
    },
    {
      isTimed: true,
      idOf: (book) => book.bookId,
      order: start as Filter,
      onPage({ conditions, tips }, pageIndex) {
        // Only the first page settles the filter, and it starts from the newest one. A value from
        // the address that isn't offered gives way to the default, or else to the first option.
        if (pageIndex === 1) setFilter((newest) => settle(newest, conditions));
        // A page shows one tip at most. With two unseen ones, the second has to wait for a later
        // page that brings it again.
        const tip = nextTip(tips, seenTips);
        if (tip) Toast.show(tip);
      },
    },
  );

  // The rows come from the first page; until it is there the list has no lead and the summary no
  // labels.
  const { conditions = [] } = first ?? {};
  const lead = conditions.length > 0 && (
    <>
      {anchor.buildAnchor()}
      <Conditions
        conditions={conditions}
        filter={filter}
        onChoose={(key, value) => void show({ ...filter, [key]: value })}
        onPass={(isBelow) => items.length && setBelow(isBelow)}
      />
    </>
  );
  return (
    <Page title={newest?.tagName}>
      <div className={css.page}>
        <Reportable
          data={new ReportableData({ eventType: "P", page: "tagdetail", pageId: tagId, extend1: filter })}
          isVisibleReporter
        >
          <ReportableBooks>
            <Scroller
              {...frame}
              enablePullDown={false}
              lead={lead}
              empty={ScrollerEmpty.normal("没有相关作品，试试其他组合吧")}
            >
              <LazyList items={items} itemSize={LeftToRightBookItem.itemHeight}>
                {(book, index) => <LeftToRightBookItem key={book.bookId} book={book} index={index} />}
              </LazyList>
            </Scroller>
          </ReportableBooks>
        </Reportable>
        <Summary
          conditions={conditions}
          filter={filter}
          isShown={isBelow}
          onTap={() => void anchor.scrollIntoView({ duration: 300 })}
        />
      </div>
    </Page>
  );
}
