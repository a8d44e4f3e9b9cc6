import { observer } from "mobx-react-lite";
import { type CSSProperties, createContext, type ReactNode, use, useLayoutEffect, useRef } from "react";
import { type TabController, useTabController } from "#toolkit/tab_controller.ts";
import css from "./bar.module.css";
import { followPages } from "./draw_bar.ts";
import type { TabifyIndicator } from "./indicator.ts";
import type { TextLook } from "./theme.ts";

interface TabBarProps {
  tabs: readonly ReactNode[];
  /** Absent: that of the nearest tabs above. */
  controller?: TabController;
  isScrollable?: boolean;
  indicator: TabifyIndicator;
  labelColor?: string;
  unselectedLabelColor?: string;
  labelStyle: TextLook;
  unselectedLabelStyle?: TextLook;
  labelPadding?: CSSProperties["padding"];
  onTap?: (index: number) => void;
  padding?: CSSProperties["padding"];
  alignment?: CSSProperties["justifyContent"];
  flex?: number;
}

/** Which page holds the bar, where each page has one of its own. */
export const CurrentTabPlace = createContext<number | null>(null);

/** A row of labels whose indicator, colours and sizes follow the pages while they move. */
export const TabBar = observer(function TabBar(props: TabBarProps) {
  const nearest = useTabController();
  const controller = props.controller ?? nearest;
  return controller?.length ? <Strip {...props} controller={controller} /> : <div className={css.none} />;
});

const Strip = observer(function Strip(props: TabBarProps & { controller: TabController }) {
  const { controller, tabs, isScrollable = false, indicator, flex = 1 } = props;
  const { labelColor = "var(--color1)", unselectedLabelColor, labelStyle, unselectedLabelStyle = labelStyle } = props;
  const strip = useRef<HTMLDivElement>(null);
  const place = use(CurrentTabPlace);
  const { getWidth } = indicator;
  const count = tabs.length;
  useLayoutEffect(() => {
    const isInSight = () => {
      const { from, to } = controller.travel;
      return place === null || place === from || place === to;
    };
    return count ? followPages(strip.current!, controller, getWidth, isInSight) : undefined;
  }, [controller, getWidth, place, count]);

  const style = {
    "--selected": labelColor,
    "--unselected": unselectedLabelColor ?? `color-mix(in srgb, ${labelColor} 70%, transparent)`,
    "--large": `${labelStyle.fontSize}px`,
    "--small": `${unselectedLabelStyle.fontSize}px`,
    "--shrunk": unselectedLabelStyle.fontSize! / labelStyle.fontSize!,
    fontFamily: unselectedLabelStyle.fontFamily,
    "--bold": labelStyle.fontWeight,
    "--light": unselectedLabelStyle.fontWeight,
  } as CSSProperties;
  return (
    <div ref={strip} className={isScrollable ? css.scrolling : css.strip} style={style}>
      <div
        className={css.row}
        role="tablist"
        style={{ justifyContent: props.alignment, padding: isScrollable ? props.padding : undefined }}
      >
        {indicator.show && (
          <span
            className={css.indicator}
            style={{ height: indicator.weight, borderRadius: indicator.weight, background: indicator.color }}
          />
        )}
        {tabs.map((label, i) => (
          <button
            key={i}
            type="button"
            role="tab"
            aria-selected={i === controller.index}
            className={css.tab}
            style={{
              flexGrow: isScrollable ? 0 : flex,
              flexBasis: isScrollable || !flex ? "auto" : 0,
              padding: props.labelPadding,
            }}
            onClick={() => {
              controller.animateTo(i);
              props.onTap?.(i);
            }}
          >
            <span className={css.label}>{label}</span>
          </button>
        ))}
      </div>
    </div>
  );
});
