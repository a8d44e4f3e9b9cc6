import { observer } from "mobx-react-lite";
import type { ComponentProps, ReactNode } from "react";
import { Guard } from "#components/exception/guard.tsx";
import { CurrentScrollHost } from "#components/scroller/scroll_host.ts";
import { CurrentTabs, useTabController } from "#toolkit/tab_controller.ts";
import { TabPages } from "#toolkit/tab_pages.tsx";
import { TabBar, type TabBarProps } from "./bar.tsx";
import { useTabifyController } from "./controller.ts";
import { HeaderedPages } from "./headered_pages.tsx";
import css from "./tabs.module.css";

export interface TabifyTabsProps extends TabBarProps {
  initialIndex?: number;
  /** The bar lies over the pages, just below the status bar; they leave room for it themselves. */
  floatingBar?: boolean;
  /** Scrolls away above the bar, which stays. Give it from the start, empty where it comes later. */
  header?: ReactNode;
  /** A swipe past the first or the last tab turns the page of the tabs around these. */
  isLinked?: boolean;
  /** Puts the bar into something of the page's own. */
  barBuilder?: (bar: ReactNode) => ReactNode;
  /**
   * Shows the pages in a way of its own, not side by side. The controller knows which is selected, and is told by
   * `settleAt` of one that the reader has reached without the bar.
   */
  viewBuilder?: (view: Pick<ComponentProps<typeof TabPages>, "controller" | "keys" | "children">) => ReactNode;
  layoutBuilder?: (parts: { bar: ReactNode; view: ReactNode }) => ReactNode;
  /** Called with the new tab once its page stands still. */
  onChange?: (index: number) => void;
  /** Together with `onChange`: the tab to show. */
  index?: number;
}

/** A bar of labels over pages that the reader swipes. `theme` is complete here: the presets lay a page's over theirs. */
export function TabifyTabs(props: TabifyTabsProps) {
  const {
    tabs,
    theme = {},
    isScrollable,
    showIndicator,
    onTap,
    floatingBar,
    header,
    isLinked,
    barBuilder,
    viewBuilder = (view) => <TabPages isLinked={isLinked} {...view} />,
    layoutBuilder,
  } = props;
  const hasHeader = "header" in props; // also a header that has yet to come, or all pages would begin anew with it
  const keys = tabs.map(({ key }) => key);
  const controller = useTabifyController(keys, props);
  const bar = (
    <TabBar tabs={tabs} theme={theme} isScrollable={isScrollable} showIndicator={showIndicator} onTap={onTap} />
  );
  const barBox = (
    <div
      className={floatingBar && !hasHeader && !layoutBuilder ? css.floating : css.bar}
      style={{ height: theme.height, backgroundColor: theme.backgroundColor, padding: theme.padding }}
    >
      {barBuilder ? barBuilder(bar) : bar}
    </div>
  );
  const scenes = tabs.map(({ scene }, i) => (
    <Scene key={keys[i] ?? i} index={i}>
      {scene}
    </Scene>
  ));

  const layOut = () => {
    if (hasHeader) {
      return (
        <HeaderedPages
          controller={controller}
          header={header}
          bar={barBox}
          barHeight={theme.height ?? "0px"}
          pages={scenes}
          viewBuilder={viewBuilder}
        />
      );
    }
    const view = (
      <CurrentScrollHost value={null}>{viewBuilder({ controller, keys, children: scenes })}</CurrentScrollHost>
    );
    if (layoutBuilder) return layoutBuilder({ bar: barBox, view });
    return (
      <div className={css.tabs}>
        {floatingBar && <div className={css.statusBar} style={{ backgroundColor: theme.backgroundColor }} />}
        {barBox}
        <div className={css.pages}>{view}</div>
      </div>
    );
  };
  return <CurrentTabs value={controller}>{layOut()}</CurrentTabs>;
}

/** A tab's page: made when it first comes into sight, and kept from then on. */
const Scene = observer(function Scene({ index, children }: { index: number; children: ReactNode }) {
  return useTabController()!.shown.has(index) && <Guard>{children}</Guard>;
});
