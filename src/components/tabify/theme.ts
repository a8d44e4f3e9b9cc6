import type { CSSProperties } from "react";
import type { Size } from "#packages/kt_ui/units.ts";

interface TextLook extends Pick<CSSProperties, "fontFamily" | "lineHeight" | "color"> {
  fontSize?: Size;
  fontWeight?: number;
}

/** How a tab bar looks. Whatever is absent comes from the theme below it. */
export interface TabifyTheme {
  height?: Size;
  backgroundColor?: string;
  /** Around the labels of a bar that scrolls. */
  tabsPadding?: CSSProperties["padding"];
  /** Between the bar's edges and the labels. */
  padding?: CSSProperties["padding"];
  alignment?: CSSProperties["justifyContent"];
  indicatorColor?: string;
  indicatorWeight?: Size;
  /** How tabs share a bar that does not scroll; with 0 they are as wide as their labels. */
  flex?: number;
  labelPadding?: CSSProperties["padding"];
  labelColor?: string;
  unselectedLabelColor?: string;
  labelStyle?: TextLook;
  /** Laid over `labelStyle`. */
  selectedLabelStyle?: TextLook;
  subTitleStyle?: TextLook;
  /** Of the badge and of the dot. */
  badgeColor?: string;
  badgeStyle?: TextLook;
}

/** Fields that are present but undefined count as absent. */
export function mergeTheme(theme: TabifyTheme, other: TabifyTheme = {}): TabifyTheme {
  const given = Object.entries(other).filter(([, value]) => value !== undefined);
  return { ...theme, ...Object.fromEntries(given) };
}
