/*
 * Fetches the book lists for a keyword in one request and shows them as a scrolling list. The
 * loader feeds the list hook, whose items become the rows and whose first answer supplies the
 * count in the title.
 */
import { Page } from "#components/page/page.tsx";
import { LazyList, Scroller, useScrollerList } from "#components/scroller/scroller.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { SearchBooklistItem } from "./components/search_result_items/search_booklist_item.tsx";
import { api } from "./services/api.ts";

/** All book lists that a keyword has found. */
export default function SearchBooklistScreen({ keyword }: { keyword: string }) {
  const wanted = keyword.trim();
  // The request carries no page number, so its single answer is marked as the last page.
  const load = async ({ signal }: { signal: AbortSignal }) => ({
    ...(await api.getSearchBooklist(wanted, signal)).data,
    isLast: true,
  });
  const { frame, items, first } = useScrollerList(load, { isTimed: true, idOf: (bookList) => bookList.bookListId });
  // There is no title until the first answer is in; an answer without a total is counted by its
  // rows.
  return (
    <Reportable
      data={new ReportableData({ eventType: "P", page: "searchbooklist", pageType: "search", pageId: keyword })}
      isVisibleReporter
    >
      <Page title={first && `全部${first.total ?? items.length}个书单`}>
        <Scroller {...frame}>
          <LazyList items={items} itemSize={116}>
            {(booklist) => <SearchBooklistItem key={booklist.bookListId} booklist={booklist} keyword={wanted} />}
          </LazyList>
        </Scroller>
      </Page>
    </Reportable>
  );
}
