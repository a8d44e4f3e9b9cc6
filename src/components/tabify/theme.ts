import type { CSSProperties } from "react";

/** Sizes in pixels, colours as CSS writes them. */
export interface TextLook extends Pick<CSSProperties, "fontFamily" | "lineHeight" | "color"> {
  fontSize?: number;
  fontWeight?: number;
}

/** How a tab bar looks. Whatever is absent comes from the theme below it. */
export interface TabifyTheme {
  height?: number;
  backgroundColor?: string;
  /** Around the labels of a bar that scrolls. */
  tabsPadding?: CSSProperties["padding"];
  /** Between the bar's edges and the labels. */
  padding?: CSSProperties["padding"];
  alignment?: CSSProperties["justifyContent"];
  indicatorColor?: string;
  indicatorWeight?: number;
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
