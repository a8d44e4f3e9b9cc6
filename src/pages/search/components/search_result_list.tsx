/*
 * Loads the results for a keyword page by page and draws them in a lazy list. `useScrollerList`
 * asks the service and keeps the items; once the first page is there, the parent is told whether
 * it is empty and which filters it offers. Each item becomes a `ResultRow`, and all reports
 * beneath carry the label of the chosen order.
 */
import { useCallback, useEffectEvent, useLayoutEffect, useMemo } from "react";
import type { Book } from "#components/book_item/book.ts";
import { LazyList, Scroller, ScrollerEmpty, useScrollerList } from "#components/scroller/scroller.tsx";
import { defaultReportableController } from "#core/reportable/default_controller.tsx";
import type { ReportableController } from "#packages/reportable/controller.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { api, type Filters } from "../services/api.ts";
import type { FilterCondition } from "../services/models.ts";
import type { SearchResultItem } from "../services/result_cards.ts";
import { keyOf, ResultRow, sizeOf } from "./search_result_items/result_row.tsx";
import { SortItem } from "./search_sorter.tsx";

/** What the first answer tells about the whole list. */
export interface FirstPage {
  isEmpty: boolean;
  conditions: readonly FilterCondition[];
}

interface SearchResultListProps {
  keyword: string;
  onlyBook?: boolean;
  /** Absent: the service's own order. */
  sortItem?: SortItem;
  /**
   * Keep the same object while nothing changes: a new one makes a new `draw`.
   */
  filters?: Filters;
  /** Told once. */
  onFirstPage?: (page: FirstPage) => void;
  onTapBook: (book: Book, isInBookshelf: boolean) => void;
}

/**
 * A shared object, as a `{}` written as the default would be new at every render and defeat the
 * memo of `draw`.
 */
const NO_FILTERS: Filters = {};

/** Whatever is reported below also tells in which order the results stand. */
const reportingOrder = (tabname: string): ReportableController => ({
  ...defaultReportableController,
  mergeData(above, own) {
    const merged = defaultReportableController.mergeData(above, own);
    // `extend1` is JSON text at this point, so it is parsed, extended and written again.
    // '{"a":"1"}' under "按热销" becomes '{"a":"1","tabname":"按热销"}'; a missing one starts from "{}".
    return { ...merged, extend1: JSON.stringify({ ...JSON.parse(merged.extend1 ?? "{}"), tabname }) };
  },
});

/** The results for a keyword in one order. */
export function SearchResultList(props: SearchResultListProps) {
  const { keyword, onlyBook = false, sortItem, filters = NO_FILTERS, onFirstPage, onTapBook } = props;
  // Without a `sortItem` the request still names type 1, while reports get an empty `tabname`.
  const type = (sortItem ?? SortItem.items[0]).value;
  const { frame, items, first } = useScrollerList(
    ({ pageIndex, signal }) =>
      api.requestSearchResult({ origin: onlyBook ? 2 : 1, keyword, type, pageIndex }, filters, signal),
    { isTimed: true, idOf: (item) => (item.cardType === 0 ? item.book.bookId : undefined) },
  );
  // An effect event sees the latest items and callback without being a dependency, so later pages
  // or a new `onFirstPage` don't tell it again. `first!` holds because the call waits for
  // `isLoaded`.
  const tellFirstPage = useEffectEvent(() => onFirstPage?.({ isEmpty: !items.length, conditions: first!.conditions }));
  const isLoaded = first !== undefined;
  useLayoutEffect(() => {
    if (isLoaded) tellFirstPage();
  }, [isLoaded]);
  const controller = useMemo(() => reportingOrder(sortItem?.label ?? ""), [sortItem]);
  // With the first page comes the bar above the list, for which no card is drawn again.
  const draw = useCallback(
    (item: SearchResultItem, index: number) => (
      <ResultRow
        key={`${keyOf(item)}-${index}`}
        item={item}
        index={index}
        keyword={keyword}
        filters={filters}
        onTapBook={onTapBook}
      />
    ),
    [keyword, filters, onTapBook],
  );

  return (
    <Reportable controller={controller}>
      <Scroller {...frame} empty={ScrollerEmpty.normal("暂无搜索结果")}>
        <LazyList items={items} itemSize={116} sizeOf={sizeOf}>
          {draw}
        </LazyList>
      </Scroller>
    </Reportable>
  );
}
