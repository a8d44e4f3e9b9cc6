/*
 * Puts the shelf together out of a view, which holds how the books are shown and managed, and a
 * follower, which loads and synchronises them. Both are made once per mounted screen, and the
 * follower works on that same view. The header, the list and the buttons all read the view, so a
 * change of its mode reaches them together. Pulling down refreshes a shelf that is known or has
 * books to show, and otherwise retries. The top view hands up a colour that tints both the page
 * and the pull-down header.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { Page } from "#components/page/page.tsx";
import { type PagePopup, showFirstPopup } from "#components/popups/popups.ts";
import { Scroller, ScrollerHeader } from "#components/scroller/scroller.tsx";
import { hibridge } from "#core/channels/channels.ts";
import { useMonitorPage } from "#core/http/monitor/monitor_page.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import type { Color } from "#core/theme/string_color.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import type { ReportableNode } from "#packages/reportable/reportable_node.ts";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { usePageContext, usePopGuard } from "#toolkit/page_context.ts";
import css from "./bookshelf_screen.module.css";
import { BottomDeleteButton } from "./components/bottom_delete_button.tsx";
import { FloatAct } from "./components/float_act.tsx";
import { LoginButton } from "./components/login_button.tsx";
import { requestMemberPopDialog } from "./components/member_pop_dialog.tsx";
import { NoBooks } from "./components/no_books.tsx";
import { ShelfBooks } from "./components/shelf_books.tsx";
import { ShelfFloatBar } from "./components/shelf_float_bar.tsx";
import { ShelfLeadingView } from "./components/shelf_leading_view.tsx";
import { ShelfSearchView } from "./components/shelf_search_view.tsx";
import { ShelfTopView } from "./components/shelf_top_view.tsx";
import { ShelfTrailingView } from "./components/shelf_trailing_view.tsx";
import { SettingKey, SettingManager } from "./services/setting_manager.ts";
import { shelf } from "./services/shelf.ts";
import { ShelfFollower } from "./shelf_follower.ts";
import { ShelfView } from "./shelf_view.ts";

interface BookShelfProps {
  /** Asked before the shelf's own; the membership brings one. */
  popups?: readonly PagePopup[];
}

/**
 * One shared array for the default. A fresh `[]` on each render would be a new dependency for the
 * popup effect below, which would then drop and add its listener every time.
 */
const NONE: PagePopup[] = [];

const dataOf = ({ isByReading }: ShelfView) =>
  new ReportableData({ eventType: "P", page: "bookshelf", pageId: isByReading ? "updatetime" : "readingtime" });

/** The reader's books. */
export const BookShelf = observer(function BookShelf({ popups = NONE }: BookShelfProps) {
  const context = usePageContext();
  const timing = useMonitorPage();
  // The initialiser runs on the first render only, so view and follower keep their state, and
  // their identity as effect dependencies, for as long as the screen is mounted.
  const [view] = useState(() => new ShelfView());
  const [follower] = useState(() => new ShelfFollower(view));
  const [color, setColor] = useState<Color>();

  // What `start` returns goes to React as the cleanup. Effects run in the order they are written,
  // so the follower has started before `open` is called on it.
  useEffect(() => follower.start(), [follower]);
  // `void` hides the result, since an effect may return nothing but a cleanup function.
  useEffect(() => void follower.open(), [follower]);
  useEffect(() => {
    // The order is the priority: popups that were passed in come before the shelf's own.
    const all = [...popups, requestMemberPopDialog];
    // Passed on as a function, not as a value, so that it can tell the state at the moment it is
    // called rather than when the listener was added.
    const isSeen = () => follower.isSeen && context.isInFront; // not below a sheet, either
    return hibridge.addListener("bookshelfVeltPopup", () => void showFirstPopup(all, context, isSeen));
  }, [popups, context, follower]);
  // Active only while books are being managed: leaving then ends that mode.
  usePopGuard(() => {
    view.endManaging();
    return false;
  }, view.isManageMode);

  // `isLoggedIn` is compared with `false` itself further down, so while it is undefined the login
  // button stays away, and a reader who is logged in never sees it flash up.
  const { isLoading, isLoggedIn } = follower;
  // Reports the timing when loading has ended, whichever way it ended. Should loading start again,
  // its next end reports again.
  useEffect(() => {
    if (!isLoading) timing?.report(true);
  }, [isLoading, timing]);

  /** The report names the reader's order, which is known a moment after a start. */
  const reportVisible = async (node: ReportableNode) => {
    // The setting's value is not used; the wait is what matters. `dataOf(view)` must be evaluated
    // after it, or the report could name the order from before the setting was read.
    await SettingManager.getSettingSet(SettingKey.sortType, undefined);
    node.copyWith(dataOf(view)).reportVisible();
  };

  const { isManageMode } = view;
  // Until the view is ready this is empty, so `NoBooks` is drawn, and a pull-down goes by
  // `shelf.isKnown` alone.
  const books = view.isReady ? view.books : [];
  // Keeps "#" and six digits: "#336699cc" becomes "#336699", so an alpha in the colour can't add
  // to the tint mixed in below. Without a colour it stays undefined, and the theme's own
  // background is used.
  const opaque = color?.slice(0, 7); // how much shows is the theme's to say
  const headerColor = opaque ? `color-mix(in srgb, ${opaque} var(--tint), transparent)` : "var(--primaryBgColor2)";
  return (
    <Reportable data={dataOf(view)} isVisibleReporter onReportVisible={reportVisible}>
      <Page
        backgroundColor={headerColor}
        middleSpacing={0}
        leading={<ShelfLeadingView view={view} />}
        middle={<ShelfSearchView view={view} />}
        trailing={<ShelfTrailingView view={view} />}
      >
        <VisibilityWrapper {...follower.sight}>
          <div className={css.body}>
            <Scroller
              enablePullDown
              header={<ScrollerHeader color={headerColor} />}
              onLoad={async () => void (shelf.isKnown || books.length > 0 ? follower.refresh() : follower.retry())}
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
                {books.length > 0 ? <ShelfBooks view={view} /> : <NoBooks view={view} follower={follower} />}
              </div>
            </Scroller>
            {isLoggedIn === false && !isManageMode && books.length > 0 && (
              <div className={css.login}>
                <LoginButton isEmpty={false} />
              </div>
            )}
            <FloatAct view={view} className={css.act} />
            <BottomDeleteButton view={view} onDone={() => void follower.synchronise()} />
          </div>
        </VisibilityWrapper>
      </Page>
    </Reportable>
  );
});
