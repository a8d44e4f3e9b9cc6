import { observer } from "mobx-react-lite";
import { type ComponentType, type ReactNode, useEffect, useState } from "react";
import { TAB_PATHS } from "#components/main_tabs/main_tabs.ts";
import { FailedPage } from "#components/page/failed_page.tsx";
import { hibridge } from "#core/channels/channels.ts";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { ErrorBoundary } from "#toolkit/error_boundary.tsx";
import { Kept } from "#toolkit/kept.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { DailyFirstTab } from "./daily_first_tab.ts";
import css from "./main_screen.module.css";
import { MainScreenStore } from "./main_screen_store.ts";
import { MainTabBar } from "./main_tab_bar.tsx";

export interface TabPageProps {
  isTeenMode: boolean;
  /** The query of the URL that the tab was first opened with. Later ones come as `ChangeTabbarSelectedEvent`. */
  params: Record<string, string>;
}

interface ZqMainScreenProps {
  /** What the day's first opening leads to. */
  url?: string;
  /** The tabs' pages by their path. */
  pages: Record<string, ComponentType<TabPageProps>>;
  /** What a tab shows over its icon, by its path. */
  badges: Record<string, ReactNode>;
  /** Told the name of each tab that is chosen. */
  onSelected: (tab: string) => void;
}

/** The module's home: five pages under a tab bar. A page is mounted when first shown, and then kept. */
export const ZqMainScreen = observer(function ZqMainScreen(props: ZqMainScreenProps) {
  const { url, pages, badges, onSelected } = props;
  const context = usePageContext();
  const [store] = useState(() => new MainScreenStore(onSelected));
  useEffect(() => store.start(context.navigator), [store, context]);
  useEffect(() => new DailyFirstTab(context).start(url), [context, url]);
  const { isTeenMode, currentIndex, opened } = store;
  if (isTeenMode === undefined) return null;
  return (
    <VisibilityWrapper
      onInvisible={() => hibridge.sendEvent("mainScreenInvisible", {})}
      onRevisible={() => hibridge.sendEvent("mainScreenRevisible", {})}
    >
      <div className={css.screen}>
        {[...opened].map(([path, params]) => {
          const Page = pages[path]!;
          return (
            <Kept key={path} isShown={path === TAB_PATHS[currentIndex]} isPage>
              <ErrorBoundary fallback={(retry) => <FailedPage onRetry={retry} />}>
                <Page isTeenMode={isTeenMode} params={params} />
              </ErrorBoundary>
            </Kept>
          );
        })}
        <MainTabBar
          isTeenMode={isTeenMode}
          currentIndex={currentIndex}
          badges={badges}
          onSelect={(index) => store.onSelectTabbar(index, true)}
        />
      </div>
    </VisibilityWrapper>
  );
});
