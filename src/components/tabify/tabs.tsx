import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { Guard } from "#components/exception/guard.tsx";
import { CurrentScrollHost } from "#components/scroller/scroll_host.ts";
import { type TabController, useTabController } from "#toolkit/tab_controller.ts";
import { TabPages } from "#toolkit/tab_pages.tsx";
import { TabBar } from "./bar.tsx";
import { TabifyController } from "./controller.tsx";
import { HeaderedPages } from "./headered_pages.tsx";
import { defaultGetWidth } from "./indicator.ts";
import { type TabifyTab, TabLabel } from "./tab.tsx";
import css from "./tabs.module.css";
import type { TabifyTheme } from "./theme.ts";

export interface TabifyTabsProps {
  tabs: readonly TabifyTab[];
  theme?: TabifyTheme;
  initialIndex?: number;
  isScrollable?: boolean;
  showIndicator?: boolean;
  /** The bar lies over the pages, just below the status bar; they leave room for it themselves. */
  floatingBar?: boolean;
  /** Scrolls away above the bar, which stays. */
  header?: ReactNode;
  /** Puts the bar into something of the page's own. */
  barBuilder?: (bar: ReactNode) => ReactNode;
  viewBuilder?: (view: { controller: TabController; children: readonly ReactNode[] }) => ReactNode;
  layoutBuilder?: (parts: { bar: ReactNode; view: ReactNode }) => ReactNode;
  onChange?: (index: number) => void;
  index?: number;
  onTap?: (index: number) => void;
}

/** A bar of labels over pages that the reader swipes. `theme` is complete here: the presets lay a page's over theirs. */
export function TabifyTabs(props: TabifyTabsProps) {
  return (
    <TabifyController
      length={props.tabs.length}
      initialIndex={props.initialIndex ?? 0}
      onChange={props.onChange}
      index={props.index}
    >
      <UnderController {...props} />
    </TabifyController>
  );
}

function UnderController(props: TabifyTabsProps) {
  const { tabs, theme = {}, floatingBar, header, barBuilder, viewBuilder, layoutBuilder } = props;
  const controller = useTabController()!;
  const bar = <Bar {...props} />;
  const barBox = (
    <div
      className={floatingBar && !header && !layoutBuilder ? css.floating : css.bar}
      style={{ height: theme.height, backgroundColor: theme.backgroundColor, padding: theme.padding }}
    >
      {barBuilder ? barBuilder(bar) : bar}
    </div>
  );
  const scenes = tabs.map(({ scene }, i) => (
    <Scene key={i} index={i}>
      {scene}
    </Scene>
  ));

  if (header) {
    return (
      <HeaderedPages
        controller={controller}
        header={header}
        bar={barBox}
        barHeight={theme.height ?? 0}
        pages={scenes}
      />
    );
  }
  const pages = viewBuilder?.({ controller, children: scenes }) ?? (
    <TabPages controller={controller}>{scenes}</TabPages>
  );
  const view = <CurrentScrollHost value={null}>{pages}</CurrentScrollHost>;
  if (layoutBuilder) return layoutBuilder({ bar: barBox, view });
  return (
    <div className={css.tabs}>
      {floatingBar && <div className={css.statusBar} style={{ backgroundColor: theme.backgroundColor }} />}
      {barBox}
      <div className={css.pages}>{view}</div>
    </div>
  );
}

function Bar({ tabs, theme = {}, isScrollable, showIndicator = true, onTap }: TabifyTabsProps) {
  return (
    <TabBar
      tabs={tabs.map((tab, i) => <TabLabel key={i} tab={tab} theme={theme} />)}
      isScrollable={isScrollable}
      indicator={{
        show: showIndicator,
        getWidth: defaultGetWidth,
        weight: theme.indicatorWeight ?? 0,
        color: theme.indicatorColor ?? "transparent",
      }}
      labelColor={theme.labelColor}
      unselectedLabelColor={theme.unselectedLabelColor}
      labelStyle={{ ...theme.labelStyle, ...theme.selectedLabelStyle }}
      unselectedLabelStyle={theme.labelStyle}
      labelPadding={theme.labelPadding}
      onTap={onTap}
      padding={theme.tabsPadding}
      alignment={theme.alignment}
      flex={theme.flex}
    />
  );
}

/** A tab's page: made when it first comes into sight, and kept from then on. */
const Scene = observer(function Scene({ index, children }: { index: number; children: ReactNode }) {
  return useTabController()!.shown.has(index) && <Guard>{children}</Guard>;
});
