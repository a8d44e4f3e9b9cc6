import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect, useState } from "react";
import { Guard } from "#components/exception/guard.tsx";
import { TAB_PATHS } from "#components/main_tabs/main_tabs.ts";
import { hibridge } from "#core/channels/channels.ts";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { Kept } from "#toolkit/kept.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { DailyFirstTab } from "./daily_first_tab.ts";
import css from "./main_screen.module.css";
import { MainScreenStore } from "./main_screen_store.ts";
import { TabBar } from "./tab_bar.tsx";

interface ZqMainScreenProps {
  params: Record<string, string>;
  /** The tabs' pages by their path. */
  pages: Record<string, (isTeenMode: boolean) => ReactNode>;
  /** What a tab shows over its icon, by its path. */
  badges: Record<string, ReactNode>;
  /** Told the name of each tab that is chosen. */
  onSelected: (tab: string) => void;
}

/** The module's home: five pages under a tab bar. A page is mounted when first shown, and then kept. */
export const ZqMainScreen = observer(function ZqMainScreen(props: ZqMainScreenProps) {
  const { params, pages, badges, onSelected } = props;
  const context = usePageContext();
  const [store] = useState(() => new MainScreenStore(onSelected));
  useEffect(() => store.start(context.navigator), [store, context]);
  useEffect(() => new DailyFirstTab(context).start(params.url), [context, params.url]);
  const { isTeenMode, currentIndex } = store;
  const [shown] = useState(() => new Set<number>());
  if (isTeenMode === undefined) return null;
  shown.add(currentIndex);
  return (
    <VisibilityWrapper
      onInvisible={() => hibridge.sendEvent("mainScreenInvisible", {})}
      onRevisible={() => hibridge.sendEvent("mainScreenRevisible", {})}
    >
      <div className={css.screen}>
        {TAB_PATHS.map((path, index) =>
          shown.has(index) ? (
            <Kept key={path} isShown={index === currentIndex}>
              <Guard>{pages[path]!(isTeenMode)}</Guard>
            </Kept>
          ) : null,
        )}
        <TabBar
          isTeenMode={isTeenMode}
          currentIndex={currentIndex}
          badges={badges}
          onSelect={(index) => store.onSelectTabbar(index, true)}
        />
      </div>
    </VisibilityWrapper>
  );
});
