import { dpx, ppx } from "#packages/kt_ui/units.ts";
import { TabifyTabs, type TabifyTabsProps } from "./tabs.tsx";
import { mergeTheme, type TabifyTheme } from "./theme.ts";

const SERIF = "var(--fontSerif)";

const BADGE_STYLE = { color: "var(--color6)", fontSize: "10px" };

const normalTheme: TabifyTheme = {
  height: ppx(44),
  backgroundColor: "var(--primaryBgColor1)",
  indicatorColor: "var(--primary1)",
  indicatorWeight: `max(3px, ${ppx(3)})`,
  labelStyle: { fontSize: ppx(16), fontFamily: SERIF },
  subTitleStyle: { fontSize: ppx(12), fontFamily: SERIF },
  labelColor: "var(--color1)",
  unselectedLabelColor: "var(--color4)",
  badgeColor: "var(--primary1)",
  badgeStyle: BADGE_STYLE,
};

const scrollableTheme: TabifyTheme = {
  height: dpx(44),
  backgroundColor: "var(--primaryBgColor1)",
  labelPadding: `0 ${dpx(12)}`,
  labelStyle: { fontSize: dpx(16), fontFamily: SERIF },
  selectedLabelStyle: { fontSize: dpx(24) },
  labelColor: "var(--primary1)",
  unselectedLabelColor: "var(--color1)",
  badgeColor: "var(--primary1)",
  badgeStyle: BADGE_STYLE,
};

/** Tabs that share the bar's width, with a bar under the selected one. */
export function NormalTabifyTabs(props: TabifyTabsProps) {
  return <TabifyTabs {...props} theme={NormalTabifyTabs.themeFrom(props.theme)} />;
}

/** The theme with the page's own laid over it. */
NormalTabifyTabs.themeFrom = (theme?: TabifyTheme) => mergeTheme(normalTheme, theme);

/** Tabs in a row that scrolls; the selected label is larger. */
export function ScrollableTabifyTabs(props: TabifyTabsProps) {
  return (
    <TabifyTabs isScrollable showIndicator={false} {...props} theme={ScrollableTabifyTabs.themeFrom(props.theme)} />
  );
}

ScrollableTabifyTabs.themeFrom = (theme?: TabifyTheme) => mergeTheme(scrollableTheme, theme);
