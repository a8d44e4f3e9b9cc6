import type { ReactNode } from "react";
import { Loaded } from "#components/page/loaded.tsx";
import { Page } from "#components/page/page.tsx";
import { NormalTabifyTabs } from "#components/tabify/tabify.tsx";
import type { TabifyTheme } from "#components/tabify/theme.ts";
import { loadThemes, type Theme, type ThemePage } from "../services/themes.ts";

interface ThemeTabsProps extends ThemePage {
  title: string;
  look?: TabifyTheme;
  /** Labels keep their own width, and scroll when they need more than the bar's; otherwise they share that. */
  isScrollable?: boolean;
  children: (theme: Theme) => ReactNode;
}

/** A page with a tab for each of its themes. */
export const ThemeTabs = ({ title, look, isScrollable, children, ...page }: ThemeTabsProps) => (
  <Page title={title}>
    <div>
      <Loaded load={() => loadThemes(page)} isPublic>
        {({ themes, start }) => (
          <NormalTabifyTabs
            theme={look}
            isScrollable={isScrollable}
            initialIndex={start}
            tabs={themes.map((theme) => ({ title: theme.title, scene: children(theme) }))}
          />
        )}
      </Loaded>
    </div>
  </Page>
);
