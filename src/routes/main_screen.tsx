/*
 * Joins the main screen to the pages, badges and tab reactions of other features, which it takes
 * as props. Pages and badges are keyed by the tab's path. The pages are functions, so they can
 * take the tab's parameters when drawn, while the badges are ready elements.
 */
import { BookStoreMembership } from "#pages/book_store/services/book_store_membership.ts";
import { CommunityBadge } from "#pages/community/components/community_badge.tsx";
import { MyBadge } from "#pages/my/components/my_badge.tsx";
import { WelfareBadge } from "#pages/welfare/components/welfare_badge.tsx";
import { welfareBadgeServices } from "#pages/welfare/services/welfare_badge_services.ts";
import { ZqMainScreen as MainScreen, type TabPageProps } from "#pages/zq_main_screen/main_screen.tsx";
import { STORE, WELFARE } from "#pages/zq_main_screen/tabs.ts";
import { lazyPage } from "#toolkit/lazy_page.tsx";
import { BookShelf } from "./book_shelf.tsx";
import { BookStoreScreen } from "./book_store.tsx";
import { preloadPages } from "./page.tsx";

/** The tabs' pages that other addresses open as well. */
export const SquareScreen = lazyPage(async () => {
  const { default: SquareScreen } = await import("#pages/community/square/square_screen.tsx");
  // Has to run inside the loader: preloads are listed while the route table is built, and that
  // table imports this module first, so at the top level none would be found. It reaches
  // "/post/:postId" and "/post/:postId/videoFeed" alike.
  preloadPages(/^\/post/); // a tapped post opens at once
  return SquareScreen;
});
export const Welfare = lazyPage(async () => (await import("#pages/welfare/welfare.tsx")).default);
export const MyScreen = lazyPage(async () => (await import("#pages/my/my_screen.tsx")).default);

const pages = {
  "/store": ({ isTeenMode, params }: TabPageProps) => (
    <BookStoreScreen isYouthMode={isTeenMode} catName={params.catName} />
  ),
  "/bookshelf": () => <BookShelf />,
  "/community": ({ params }: TabPageProps) => <SquareScreen tabId={params.tabId} />,
  "/welfare": () => <Welfare />,
  "/my": () => <MyScreen />,
};

const badges = { "/community": <CommunityBadge />, "/welfare": <WelfareBadge />, "/my": <MyBadge /> };

function onSelected(tab: string) {
  if (tab === STORE) void BookStoreMembership.checkForceEnter();
  // The badge hides on its own tab and comes back on a change to another, the store included.
  if (tab === WELFARE) welfareBadgeServices.hide();
  else welfareBadgeServices.show();
}

/** The main screen with the pages of other features in its tabs. */
export const ZqMainScreen = ({ url }: { url?: string }) => (
  <MainScreen url={url} pages={pages} badges={badges} onSelected={onSelected} />
);
