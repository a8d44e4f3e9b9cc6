import { reaction } from "mobx";
import { observer } from "mobx-react-lite";
import { type CSSProperties, type ReactNode, useLayoutEffect, useRef } from "react";
import { type TabController, useTabController } from "#toolkit/tab_controller.ts";
import css from "./bar.module.css";
import { drawBar } from "./draw_bar.ts";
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

/** A row of labels whose indicator, colours and sizes follow the pages while they move. */
export const TabBar = observer(function TabBar(props: TabBarProps) {
  const { tabs, isScrollable = false, indicator, labelStyle, unselectedLabelStyle = labelStyle, flex = 1 } = props;
  const nearest = useTabController();
  const controller = props.controller ?? nearest;
  const strip = useRef<HTMLDivElement>(null);
  const { getWidth } = indicator;

  useLayoutEffect(() => {
    if (strip.current && controller) drawBar(strip.current, controller, getWidth);
  });
  useLayoutEffect(() => {
    const element = strip.current;
    if (!element || !controller) return;
    const draw = () => drawBar(element, controller, getWidth);
    const centre = (behavior: ScrollBehavior) => element.scrollTo({ left: draw() - element.clientWidth / 2, behavior });
    centre("instant");
    const sizes = new ResizeObserver(draw);
    for (const part of element.querySelectorAll("[role=tab]")) sizes.observe(part);
    const unfollow = controller.follow(() => {
      const isDragged = !controller.isChanging && controller.position % 1;
      if (isDragged) centre("instant");
      else draw();
    });
    const stopWatching = reaction(
      () => controller.index,
      () => centre("smooth"),
    );
    return () => {
      sizes.disconnect();
      unfollow();
      stopWatching();
    };
  }, [controller, getWidth]);

  if (!controller?.length) return <div className={css.none} />;
  const { labelColor = "var(--color1)", unselectedLabelColor } = props;
  const style = {
    "--selected": labelColor,
    "--unselected": unselectedLabelColor ?? `color-mix(in srgb, ${labelColor} 70%, transparent)`,
    "--large": `${labelStyle.fontSize}px`,
    "--small": `${unselectedLabelStyle.fontSize}px`,
    "--shrunk": unselectedLabelStyle.fontSize! / labelStyle.fontSize!,
    fontFamily: unselectedLabelStyle.fontFamily,
    fontWeight: unselectedLabelStyle.fontWeight,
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
