import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { Page } from "#components/page/page.tsx";
import { type PagePopup, showFirstPopup } from "#components/popups/popups.ts";
import { EmptyWidget, Scroller, ScrollerHeader } from "#components/scroller/scroller.tsx";
import { hibridge } from "#core/channels/channels.ts";
import { useMonitorPage } from "#core/http/monitor/monitor_page.tsx";
import { Loading } from "#core/modal/loading.tsx";
import { LoadingBody } from "#core/modal/loading_body.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import type { Color } from "#core/theme/string_color.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./bookshelf_screen.module.css";
import { BottomDeleteButton } from "./components/bottom_delete_button.tsx";
import { EmptyShelf } from "./components/empty_shelf.tsx";
import { FloatAct } from "./components/float_act.tsx";
import { LoginButton } from "./components/login_button.tsx";
import { requestMemberPopDialog } from "./components/member_pop_dialog.tsx";
import { ShelfBooks } from "./components/shelf_books.tsx";
import { ShelfFloatBar } from "./components/shelf_float_bar.tsx";
import { ShelfLeadingView } from "./components/shelf_leading_view.tsx";
import { ShelfSearchView } from "./components/shelf_search_view.tsx";
import { ShelfTopView } from "./components/shelf_top_view.tsx";
import { ShelfTrailingView } from "./components/shelf_trailing_view.tsx";
import { BookShelfManager } from "./services/book_shelf_manager.ts";
import { ShelfFollower } from "./shelf_follower.ts";
import { ShelfView } from "./shelf_view.ts";

interface BookShelfProps {
  /** Asked before the shelf's own; the membership brings one. */
  popups?: readonly PagePopup[];
}

const NONE: PagePopup[] = [];

/** The reader's books. */
export const BookShelf = observer(function BookShelf({ popups = NONE }: BookShelfProps) {
  const context = usePageContext();
  const timing = useMonitorPage();
  const [view] = useState(() => new ShelfView());
  const [follower] = useState(() => new ShelfFollower(view));
  const [color, setColor] = useState<Color>();
  const [isRetrying, setRetrying] = useState(false);

  useEffect(() => follower.start(), [follower]);
  useEffect(() => {
    const endLoading = BookShelfManager.isLoaded ? undefined : Loading.show(context);
    void follower.open().finally(endLoading);
    void BookShelfManager.preloadBookShelfBook();
    return endLoading;
  }, [follower, context]);
  useEffect(() => {
    const all = [...popups, requestMemberPopDialog];
    return hibridge.addListener("bookshelfVeltPopup", () => void showFirstPopup(all, context));
  }, [popups, context]);

  const { isLoading, isLoggedIn } = follower;
  useEffect(() => {
    if (!isLoading) timing?.report(true);
  }, [isLoading, timing]);

  const retry = () => {
    setRetrying(true);
    void follower.retry().finally(() => setRetrying(false));
  };
  const { isManageMode } = view;
  const books = view.isReady ? view.books : [];
  // Books that can't be read, as while another window has them, are not gone, nor are those that only the service knows.
  const empty = BookShelfManager.isKnown ? <EmptyShelf isLoggedIn={isLoggedIn} /> : <EmptyWidget onTap={retry} />;
  const headerColor = color ? `color-mix(in srgb, ${color} var(--tint), transparent)` : "var(--primaryBgColor2)";
  const pageId = view.isByReading ? "updatetime" : "readingtime";
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "bookshelf", pageId })} isVisibleReporter>
      <Page
        backgroundColor={headerColor}
        middleSpacing={0}
        leading={<ShelfLeadingView view={view} />}
        middle={<ShelfSearchView view={view} />}
        trailing={<ShelfTrailingView view={view} />}
      >
        <div className={css.body}>
          <Scroller
            enablePullDown
            header={<ScrollerHeader color={headerColor} />}
            onLoad={async () => void follower.refresh()}
            autoload={false}
            enablePullUp={false}
            lead={
              <div style={{ background: headerColor }} hidden={isManageMode}>
                <ShelfTopView onColor={setColor} />
              </div>
            }
          >
            <div className={css.books}>
              <ShelfFloatBar view={view} />
              {books.length > 0 ? <ShelfBooks view={view} /> : isRetrying ? <LoadingBody /> : !isLoading && empty}
            </div>
          </Scroller>
          {isLoggedIn === false && !isManageMode && books.length > 0 && (
            <div className={css.login}>
              <LoginButton isEmpty={false} />
            </div>
          )}
          <FloatAct view={view} className={css.act} />
          <BottomDeleteButton view={view} onDone={() => void follower.refresh()} />
        </div>
      </Page>
    </Reportable>
  );
});
