/*
 * Shows the results for a keyword, either as one plain list of books or with a bar for order and
 * filters. Each order gets its own list, created when first chosen and then kept mounted but
 * hidden, so going back to it starts no new one. Confirmed filters become part of the lists' keys,
 * which replaces the lists when the filters change. The first page to arrive decides whether the
 * bar shows and which page name is reported, and the visibility report waits for it.
 */
import { useRef, useState } from "react";
import type { Book } from "#components/book_item/book.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import type { ReportableNode } from "#packages/reportable/reportable_node.ts";
import { Kept } from "#toolkit/kept.tsx";
import type { Filters } from "../services/api.ts";
import type { FilterCondition } from "../services/models.ts";
import { SearchFilter } from "./search_filter.tsx";
import css from "./search_result.module.css";
import { type FirstPage, SearchResultList } from "./search_result_list.tsx";
import { SearchSorter, SortItem } from "./search_sorter.tsx";

interface SearchResultProps {
  /**
   * Goes into the report as the page id and on to the lists; Sorted doesn't reset its order or
   * filters when it changes.
   */
  keyword: string;
  /** The reader picks a book: nothing else is found. */
  onlyBook: boolean;
  onTapBook: (book: Book, isInBookshelf: boolean) => void;
}

/** What a keyword has found, in several orders and narrowed by what the service offers for it. */
export function SearchResult({ keyword, onlyBook, onTapBook }: SearchResultProps) {
  const data = new ReportableData({ eventType: "P", page: "searchresult", pageId: keyword });
  const report = useLateReport();
  const list = { keyword, onTapBook };
  // Keeps the page id of `data` and settles the page name by whether anything was found.
  const tellPage = ({ isEmpty }: FirstPage) =>
    report.onInit(
      data.merge(new ReportableData({ eventType: "P", page: isEmpty ? "searchnoresult" : "searchresult" })),
    );
  return (
    <Reportable data={data} isVisibleReporter onReportVisible={report.onVisible}>
      <div className={css.result}>
        {onlyBook ? (
          <SearchResultList {...list} onlyBook onFirstPage={tellPage} />
        ) : (
          <Sorted {...list} tellPage={tellPage} />
        )}
      </div>
    </Reportable>
  );
}

/** Holds the report of a page back until it is known whether there is anything on it. */
function useLateReport() {
  // A ref, not state: neither this nor the waiting node affects what is drawn, so a change needs
  // no render.
  const isKnown = useRef(false);
  const pending = useRef<ReportableNode>(undefined);
  return {
    // Before the first page is known the node is only remembered, a later one replacing it;
    // afterwards each call reports at once.
    onVisible(node: ReportableNode) {
      if (isKnown.current) node.reportVisible();
      else pending.current = node;
    },
    onInit(data: ReportableData) {
      // Only the first call counts, so the first pages of filtered lists don't report the page
      // again.
      if (isKnown.current) return;
      // Set before the timer fires: a node that becomes visible in between reports itself and
      // isn't kept, so it can't be reported twice.
      isKnown.current = true;
      setTimeout(() => pending.current?.copyWith(data).reportVisible()); // reported after the results, which are drawn first
    },
  };
}

type SortedProps = Omit<SearchResultProps, "onlyBook"> & { tellPage: (page: FirstPage) => void };

/** A list for each order that the reader has chosen; they stay as they are while another one shows. */
function Sorted({ tellPage, ...list }: SortedProps) {
  // `visited` holds the orders that have a list and must contain `current`, or nothing would show.
  // Both live in one state so that they change together.
  const [{ visited, current }, setSort] = useState<{ visited: readonly SortItem[]; current: SortItem }>({
    visited: [SortItem.items[0]],
    current: SortItem.items[0],
  });
  // Undefined until the first page arrives, and no bar shows until then.
  const [hasBar, setBar] = useState<boolean>();
  const [conditions, setConditions] = useState<readonly FilterCondition[]>([]);
  // A key that is absent stands for the first option of its condition; the button compares against
  // that same default to tell whether the results are narrowed.
  const [filters, setFilters] = useState<Filters>({});
  const [isFiltering, setFiltering] = useState(false);

  // An order already visited isn't added again, as two lists would then share a key.
  const select = (item: SortItem) =>
    setSort({ visited: visited.includes(item) ? visited : [...visited, item], current: item });
  // Lists of other orders are dropped, since they hold results for the former filters; they load
  // again when chosen. If the filters come back with the same JSON, the current list keeps its key
  // and stays as it is.
  function filter(chosen: Filters) {
    setFiltering(false);
    setSort({ visited: [current], current });
    setFilters(chosen);
  }
  // Given only to the list of the first order, whose first page speaks for the keyword as a whole.
  function takeFirstPage(page: FirstPage) {
    if (page.conditions.length) setConditions(page.conditions); // without the conditions the reader could not take their choice back
    // The first answer is final: if a keyword found books and a filter then leaves none, the bar
    // stays and the filter can be undone.
    setBar(hasBar ?? !page.isEmpty);
    tellPage(page);
  }

  return (
    <>
      {hasBar && (
        <div className={css.bar}>
          <SearchSorter selected={current} onSelect={select} />
          <FilterButton
            isOpen={isFiltering}
            isNarrowed={conditions.some(({ key, items }) => (filters[key] ?? items[0]?.value) !== items[0]?.value)}
            onTap={() => setFiltering(!isFiltering)}
          />
        </div>
      )}
      <div className={css.lists}>
        {visited.map((item) => (
          <Kept key={`${item.value} ${JSON.stringify(filters)}`} isShown={!isFiltering && item === current}>
            <SearchResultList
              {...list}
              sortItem={item}
              filters={filters}
              onFirstPage={item === SortItem.items[0] ? takeFirstPage : undefined}
            />
          </Kept>
        ))}
        {isFiltering && (
          <Reportable data={new ReportableData({ extend1: { tabname: current.label } })}>
            <Kept isShown>
              <SearchFilter conditions={conditions} filters={filters} onFilter={filter} />
            </Kept>
          </Reportable>
        )}
      </div>
    </>
  );
}

interface FilterButtonProps {
  isOpen: boolean;
  isNarrowed: boolean;
  onTap: () => void;
}

const FUNNEL = "M.8 1h8.4L6 5v3.8L4 8V5z";
/**
 * The funnel with a tick, shown while the results are narrowed and the panel is closed. With the
 * panel open the plain funnel returns, though the narrowed style stays.
 */
const CHECKED_FUNNEL = "M8 2.6 9.2 1H.8L4 5v3l.8.3M5.8 6.8 7.2 8.2 9.6 5.2";

const FilterButton = ({ isOpen, isNarrowed, onTap }: FilterButtonProps) => (
  <Reportable data={new ReportableData({ element: "filter" })}>
    {(node) => (
      <button
        type="button"
        className={`${css.filter} ${isNarrowed ? css.narrowed : ""}`}
        aria-expanded={isOpen}
        onClick={node.onTap(onTap)}
      >
        <svg viewBox="0 0 10 10" fill="none" stroke="currentColor" strokeLinejoin="round" aria-hidden="true">
          <path d={isNarrowed && !isOpen ? CHECKED_FUNNEL : FUNNEL} />
        </svg>
        筛选
      </button>
    )}
  </Reportable>
);
