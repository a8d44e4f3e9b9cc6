import { observer } from "mobx-react-lite";
import { type CSSProperties, useLayoutEffect, useRef } from "react";
import { ppx } from "#packages/kt_ui/units.ts";
import { useTabController } from "#toolkit/tab_controller.ts";
import css from "./bar.module.css";
import { drawBar } from "./draw_bar.ts";
import { type TabifyTab, TabLabel } from "./tab.tsx";
import type { TabifyTheme } from "./theme.ts";

export interface TabBarProps {
  tabs: readonly TabifyTab[];
  theme?: TabifyTheme;
  isScrollable?: boolean;
  showIndicator?: boolean;
  /** Called at once; the page's own `onChange` once the tab's page stands still. */
  onTap?: (index: number) => void;
}

/** A row of labels whose indicator, colours and sizes follow the pages of the nearest tabs while they move. */
export const TabBar = observer(function TabBar({ tabs, theme = {}, isScrollable, ...props }: TabBarProps) {
  const { showIndicator = true, onTap } = props;
  const controller = useTabController()!;
  const strip = useRef<HTMLDivElement>(null);
  const count = tabs.length;
  useLayoutEffect(() => (count ? drawBar(strip.current!, controller) : undefined), [controller, count]);
  if (!count) return <div className={css.none} />;

  const { labelColor = "var(--color1)", labelStyle = {}, indicatorWeight = "0px", flex = 1 } = theme;
  const selectedStyle = { ...labelStyle, ...theme.selectedLabelStyle };
  const style = {
    "--selected": labelColor,
    "--unselected": theme.unselectedLabelColor ?? `color-mix(in srgb, ${labelColor} 70%, transparent)`,
    "--large": selectedStyle.fontSize,
    "--small": labelStyle.fontSize,
    fontFamily: labelStyle.fontFamily,
    "--bold": selectedStyle.fontWeight,
    "--light": labelStyle.fontWeight,
  } as CSSProperties;
  const tabStyle = {
    flexGrow: isScrollable ? 0 : flex,
    flexBasis: isScrollable || !flex ? "auto" : 0,
    padding: theme.labelPadding,
  };
  return (
    <div ref={strip} className={isScrollable ? css.scrolling : css.strip} style={style}>
      <div
        className={css.row}
        role="tablist"
        style={{ justifyContent: theme.alignment, padding: isScrollable ? theme.tabsPadding : undefined }}
      >
        {showIndicator && (
          <span
            className={css.indicator}
            style={{ height: indicatorWeight, borderRadius: indicatorWeight, background: theme.indicatorColor }}
          />
        )}
        {tabs.map((tab, i) => (
          <button
            key={i}
            type="button"
            role="tab"
            aria-selected={i === controller.index}
            className={css.tab}
            style={isScrollable && tab.badge! > 99 ? { ...tabStyle, marginRight: ppx(8) } : tabStyle}
            onClick={() => {
              controller.animateTo(i);
              onTap?.(i);
            }}
          >
            <span className={css.label}>
              <TabLabel tab={tab} theme={theme} />
            </span>
          </button>
        ))}
      </div>
    </div>
  );
});
