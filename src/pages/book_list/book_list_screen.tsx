/*
 * Shows public book lists in two tabs, the newest and the hottest, with search and a small menu in
 * the header. Both tabs use the same view, which pages through the API with the tab's `order`.
 * Each answer feeds two places: its `list` goes to the scroller as rows, and the whole of it is
 * kept as state for the recommendation card above them. The menu's actions ask who the user is
 * before they navigate.
 */
import { useState } from "react";
import { ActionMenu } from "#components/action_menu/action_menu.tsx";
import { BookListFields, BookListItem } from "#components/book_list/book_list_item.tsx";
import { DefaultBookListController } from "#components/book_list/default_book_list_controller.tsx";
import { useDropGone } from "#components/scroller/drop_gone.ts";
import { LazyList, Scroller, ScrollerEmpty, useScrollerList } from "#components/scroller/scroller.tsx";
import { HeaderTabs } from "#components/tabify/header_tabs.tsx";
import { openToWrite } from "#core/keyboard/open_to_write.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { whoActs, whoWrites } from "#core/user/user.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./book_list_screen.module.css";
import { BookListRecommendCard } from "./components/recommend_card.tsx";
import { api } from "./services/api.ts";
import type { BookListInfoModel } from "./services/models.ts";
import { isDeleted } from "./services/stores.ts";

/**
 * An entry is spread whole into `TabView`: `order` goes to the API as it stands and `pageType`
 * into the page's report. `name` is what the screen's own `name` is meant to match.
 */
const tabs = [
  { title: "最新书单", name: "newest", order: 4, pageType: "new" },
  { title: "最热书单", name: "hottest", order: 1, pageType: "hot" },
] as const;

/** Everybody's book lists. `name` is that of the tab to begin with. */
const BookListScreen = ({ name }: { name?: string }) => (
  <HeaderTabs tabs={tabs} name={name} trailing={<Actions />}>
    {(tab) => <TabView {...tab} />}
  </HeaderTabs>
);
export default BookListScreen;

function Actions() {
  const context = usePageContext();
  const navigate = useNavigate();
  // Navigation waits for the answer and happens only if there is somebody. Otherwise the `&&`
  // stops and the reader stays on this page.
  const create = async () => (await whoWrites()) && navigate("/booklist/create");
  // Looking at one's own lists asks `whoActs`, where creating one asks `whoWrites`; the two checks
  // are separate and should not be merged without looking at both.
  const openOwn = async () => (await whoActs()) && navigate("/my/booklist");
  return (
    <div className={css.actions}>
      <button
        type="button"
        className={css.action}
        aria-label="搜索"
        onClick={() => void openToWrite(context, "/search")}
      >
        <SvgIcon name="resources/icons/search.svg" width={ppx(20)} />
      </button>
      <ActionMenu
        actions={[
          ActionMenu.createAction(() => void create(), "创建书单", {
            icon: "resources/icons/add_image_without_rec.svg",
          }),
          ActionMenu.createAction(() => void openOwn(), "我的书单", { icon: "resources/icons/my_booklist_image.svg" }),
        ]}
      >
        <span className={css.action} role="img" aria-label="更多">
          <SvgIcon name="resources/icons/nav_tiroir.svg" width={ppx(20)} height={ppx(16)} />
        </span>
      </ActionMenu>
    </div>
  );
}

function TabView({ order, pageType }: (typeof tabs)[number]) {
  // Undefined until the first answer arrives, so the card isn't drawn before that. Each later
  // answer that wasn't aborted replaces it, further pages included.
  const [data, setData] = useState<BookListInfoModel["data"]>();
  const { frame, items, removeItems } = useScrollerList(
    async ({ pageIndex, signal }) => {
      const { data } = await api.getBookList(order, pageIndex);
      // An aborted request may still be answered. Without this check a late answer to an old
      // request could overwrite the card's newer data. The rows are returned either way, since
      // they go to the scroller and not into this state.
      if (!signal.aborted) setData(data);
      return data.list;
    },
    { isTimed: true, idOf: (bookList) => bookList.bookListId },
  );
  // Takes the current rows and the means to remove some, with `isDeleted` as the test, so a list
  // that is gone can leave the tab without a new request.
  useDropGone({ items, removeItems }, isDeleted);
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "booklistsquare", pageType })} isVisibleReporter>
      <Scroller
        {...frame}
        lead={data && <BookListRecommendCard data={data} />}
        empty={ScrollerEmpty.normal("暂无书单")}
      >
        <LazyList items={items} itemSize={116}>
          {(bookList, index) => (
            <DefaultBookListController
              key={bookList.bookListId}
              bookList={bookList}
              data={new ReportableData({ module: "list", elementIndex: index })}
            >
              <BookListItem
                bookList={bookList}
                fields={{ ...BookListFields.desc, isLast: index === items.length - 1 }}
              />
            </DefaultBookListController>
          )}
        </LazyList>
      </Scroller>
    </Reportable>
  );
}
