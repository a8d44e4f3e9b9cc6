import { Observer } from "mobx-react-lite";
import { useLayoutEffect, useRef, useState } from "react";
import { Book } from "#components/book_item/book.ts";
import { Page } from "#components/page/page.tsx";
import { LoadingUnderHead } from "#components/scroller/empty_under_head.tsx";
import { EmptyWidget } from "#components/scroller/scroller.tsx";
import { useMonitorPage } from "#core/http/monitor/monitor_page.tsx";
import { useFirstFocus } from "#core/keyboard/use_first_focus.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { useForgetWithReader, useOfReader, useReader } from "#core/user/reader.ts";
import { encodeFull } from "#packages/kt_foundation/url.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { useVisibility } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { Kept } from "#toolkit/kept.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { urlOf } from "./components/association_kinds.tsx";
import { Bookshelf } from "./components/bookshelf.tsx";
import { SearchAssociation } from "./components/search_association.tsx";
import { SearchField } from "./components/search_field.tsx";
import { SearchRecommend } from "./components/search_recommend.tsx";
import { SearchResult } from "./components/search_result.tsx";
import css from "./search.module.css";
import { SearchState } from "./search_state.ts";
import { type AssociationItem, SearchRecommendModelData } from "./services/models.ts";
import { lastRecommend, loadRecommend } from "./services/recommend.ts";
import { AssociationType } from "./services/suggest.ts";

const PAGE = new ReportableData({ pageType: "search" });

/** When the keyboard opens by itself on a page that has settled, in milliseconds. */
const FOCUS_AFTER = 1200;

interface SearchScreenProps {
  /** Is looked for at once. */
  keyword?: string;
  /** The book that the reader picks goes into this book list. */
  booklistId?: string;
  /** The page closes with the book that the reader picks. */
  onlybook?: boolean;
  /** Who opens it to have a book picked. */
  source?: string;
}

/** Finds books and all that belongs to them, or lets the reader pick one book for the page below. */
export default function SearchScreen(props: SearchScreenProps) {
  const { keyword, booklistId, source, onlybook } = props;
  const onlyBook = onlybook || source !== undefined || booklistId !== undefined;
  const context = usePageContext();
  const navigate = useNavigate();
  const field = useRef<HTMLInputElement>(null);
  const views = useRef<HTMLDivElement>(null);
  const [state] = useState(() => new SearchState(onlyBook));
  const reader = useReader();
  const recommend = useRecommend(!onlyBook, !keyword);

  useForgetWithReader(() => state.forget());
  useLayoutEffect(() => {
    if (!onlyBook) state.readHistory();
    if (keyword) state.search(keyword);
    return () => state.end();
  }, [state, onlyBook, keyword]);
  // Related words open a search of their own, which adds to the history or clears it.
  useVisibility(views, onlyBook ? undefined : { onRevisible: () => state.readHistory() });
  useFirstFocus(() => !keyword && state.view === "start" && field.current?.focus(), FOCUS_AFTER);

  const closeKeyboard = () => field.current?.blur();
  function search(word: string) {
    closeKeyboard(); // first, as an input method leaves half a word in the field when it ends
    state.search(word);
  }
  function pick(book: Book) {
    if (booklistId === undefined) context.close(book);
    else navigate(`/booklist/${booklistId}/book/${book.bookId}/add?from=search`);
  }
  function openBook(book: Book, isInBookshelf: boolean) {
    if (onlyBook) pick(book);
    else navigate(`/book/${book.bookId}${isInBookshelf ? "/0" : ""}`);
  }
  function choose(item: AssociationItem) {
    if (item.type === AssociationType.search) return search(item.name);
    state.remember(item.name);
    if (onlyBook) return pick(Book.fromJson({ bookId: item.id, bookName: item.name }));
    const url = urlOf(item, state.suggestions!.keyword);
    if (url) navigate(url);
  }

  // Each part follows what it shows, so that a key press draws none of the others.
  const start = onlyBook ? (
    <Bookshelf key={reader} onTap={pick} />
  ) : (
    <Observer>
      {() => (
        <SearchRecommend
          recommend={recommend}
          history={state.history}
          onSearch={search}
          onRankTap={(url) => navigate(encodeFull(url))}
          onClearHistory={() => state.clearHistory()}
        />
      )}
    </Observer>
  );
  const suggestions = (
    <Observer>
      {() => {
        const { keyword = "", items = [] } = state.suggestions ?? {};
        if (items === "loading") return <LoadingUnderHead />;
        if (items === "failed") return <EmptyWidget onTap={() => state.input(keyword)} />;
        return <SearchAssociation key={keyword} keyword={keyword} items={items} onSelect={choose} />;
      }}
    </Observer>
  );
  const results = (keyword: string) => (
    <SearchResult key={keyword} keyword={keyword.trim()} onlyBook={onlyBook} onTapBook={openBook} />
  );
  return (
    <Reportable data={PAGE}>
      <Page
        middleSpacing={0}
        leading={
          <span className={css.icon}>
            <SvgIcon name="resources/icons/search.svg" width={ppx(20)} />
          </span>
        }
        middle={<SearchField ref={field} state={state} defaultKeyword={recommend?.recommend} onSearch={search} />}
        trailing={
          <button type="button" className={css.cancel} onClick={() => context.close()}>
            取消
          </button>
        }
      >
        {/* A finger that scrolls closes the keyboard; the page also scrolls by itself when that opens. */}
        {/* biome-ignore lint/a11y: taps only leave the focus in the field, which has it again when the reader comes back */}
        <div
          ref={views}
          className={css.views}
          onTouchMove={closeKeyboard}
          onMouseDown={(event) => event.preventDefault()}
        >
          <Observer>
            {() => (
              <>
                <Kept isShown={state.view === "start"}>{start}</Kept>
                <Kept isShown={state.view === "suggestions"}>{suggestions}</Kept>
                {state.searched !== undefined && <Kept isShown>{results(state.searched)}</Kept>}
              </>
            )}
          </Observer>
        </div>
      </Page>
    </Reportable>
  );
}

const NOTHING = SearchRecommendModelData.fromJson({ hot: [] });

/** What the start page offers: what is known at once, and soon what is new. `isFirst`: it is what the page opens with. */
function useRecommend(isWanted: boolean, isFirst: boolean) {
  const page = useMonitorPage();
  const timing = isFirst ? page : undefined;
  const [last, setLast] = useState(() => (isWanted ? lastRecommend() : undefined));
  useForgetWithReader(() => setLast(undefined)); // the next reader is recommended something else
  const load = async (signal: AbortSignal) => {
    if (!isWanted) return;
    const recommend = await loadRecommend(signal);
    timing?.report(true);
    return recommend;
  };
  const onFailure = (error: unknown) => {
    timing?.report(false);
    setLast((last) => last ?? NOTHING);
    void Promise.reject(error); // the reader may hear of it
  };
  return useOfReader(load, { onFailure }) ?? last;
}
