import type { ReactNode } from "react";
import css from "./tab.module.css";
import type { TabifyTheme } from "./theme.ts";

/** One tab: its label and its page. */
export interface TabifyTab {
  /** Its page stays as it is when other tabs come before it. */
  key?: string;
  title?: string;
  /** Small, to the right of the title. */
  subTitle?: string;
  /** Small, under the title. */
  bottomSubTitle?: string;
  badge?: number;
  dot?: boolean;
  /** A label of the page's own in place of all that. */
  customBar?: ReactNode;
  scene: ReactNode;
}

/** The label of a tab. */
export function TabLabel({ tab, theme }: { tab: TabifyTab; theme: TabifyTheme }) {
  const { title, subTitle, bottomSubTitle, badge = 0, dot, customBar } = tab;
  if (customBar) return customBar;
  if (title === undefined) return null;
  const { labelStyle, selectedLabelStyle, subTitleStyle, badgeColor, badgeStyle } = theme;
  const grows = selectedLabelStyle?.fontSize && selectedLabelStyle.fontSize !== labelStyle?.fontSize;
  return (
    <span className={css.tab}>
      <span className={css.column}>
        <span className={css.row}>
          <span className={css.title}>
            {grows ? <GrowingTitle title={title} /> : title}
            {dot && <span className={css.dot} style={{ background: badgeColor }} />}
          </span>
          {subTitle !== undefined && <span style={subTitleStyle}>{subTitle}</span>}
        </span>
        {bottomSubTitle !== undefined && (
          <span className={css.bottom} style={subTitleStyle}>
            {bottomSubTitle}
          </span>
        )}
      </span>
      {badge > 0 && (
        <span
          className={badge > 99 ? css.wideBadge : css.badge}
          style={{ background: badgeColor, ...badgeStyle, fontSize: "10px" }}
        >
          {badge > 99 ? "99+" : badge}
        </span>
      )}
    </span>
  );
}

/** Drawn large and scaled down, as text whose size changes step by step trembles. */
function GrowingTitle({ title }: { title: string }) {
  return (
    <>
      <span className={css.room}>{title}</span>
      <span className={css.large} aria-hidden="true">
        {title}
      </span>
    </>
  );
}
