/*
 * Draws the bar under the pages, with one button for each tab that may be chosen. Sizes and
 * background come from the theme, the chosen tab and the teen mode from the parent. A tap goes
 * back up through onSelect, so the bar itself keeps only which background has loaded.
 */
import { observer } from "mobx-react-lite";
import { type CSSProperties, type ReactNode, useState } from "react";
import { zqTabBar } from "#components/main_tabs/main_tabs.ts";
import { asset } from "#core/asset.ts";
import { ZqTheme } from "#core/theme/theme.ts";
import css from "./main_tab_bar.module.css";
import { TabBarItem } from "./tab_bar_item.tsx";
import { tabs } from "./tabs.ts";

interface MainTabBarProps {
  isTeenMode: boolean;
  currentIndex: number;
  badges: Record<string, ReactNode>;
  /**
   * Gets the position in the full list of tabs, not among the visible ones: in teen mode the last
   * of three buttons still reports 4.
   */
  onSelect: (index: number) => void;
}

export const MainTabBar = observer(function MainTabBar({
  isTeenMode,
  currentIndex,
  badges,
  onSelect,
}: MainTabBarProps) {
  const { tabBarHeight, tabBarIconWidth, tabBarIconHeight, tabBarImgBgImg } = ZqTheme.data;
  /** The picture that has loaded. Until then, and where it never does, the bar has a colour. */
  const [loaded, setLoaded] = useState<string>();
  // Handed to the stylesheet as custom properties, which CSSProperties does not list, hence the
  // cast.
  const sizes = {
    "--height": `${tabBarHeight}px`,
    "--iconWidth": `${tabBarIconWidth}px`,
    "--iconHeight": `${tabBarIconHeight}px`,
  } as CSSProperties;
  // React leaves out an attribute that is undefined but writes false as text, which a plain
  // attribute selector would match.
  return (
    <nav className={css.bar} style={sizes} data-hidden={!zqTabBar.isVisible || undefined}>
      {tabBarImgBgImg && (
        <img
          className={css.background}
          src={asset(tabBarImgBgImg)}
          alt=""
          data-loading={tabBarImgBgImg !== loaded || undefined}
          onLoad={() => setLoaded(tabBarImgBgImg)}
        />
      )}
      <div className={css.cells} role="tablist">
        {tabs.map((tab, index) =>
          isTeenMode && tab.isForAdults ? null : (
            <TabBarItem
              key={tab.url}
              tab={tab}
              isSelected={index === currentIndex}
              badge={badges[tab.url]}
              onTap={() => onSelect(index)}
            />
          ),
        )}
      </div>
    </nav>
  );
});
