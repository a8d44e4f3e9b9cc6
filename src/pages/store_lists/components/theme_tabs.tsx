import type { ReactNode } from "react";
import { Loaded } from "#components/page/loaded.tsx";
import { Page } from "#components/page/page.tsx";
import { NormalTabifyTabs } from "#components/tabify/tabify.tsx";
import type { TabifyTheme } from "#components/tabify/theme.ts";
import { loadThemes, type Theme, type ThemePage } from "../services/themes.ts";

interface ThemeTabsProps extends ThemePage {
  title: string;
  look?: TabifyTheme;
  children: (theme: Theme) => ReactNode;
}

/** A page with a tab for each of its themes. */
export const ThemeTabs = ({ title, look, children, ...page }: ThemeTabsProps) => (
  <Page title={title}>
    <div>
      <Loaded load={() => loadThemes(page)} isPublic>
        {({ themes, start }) => (
          <NormalTabifyTabs
            theme={look}
            initialIndex={start}
            tabs={themes.map((theme) => ({ title: theme.title, scene: children(theme) }))}
          />
        )}
      </Loaded>
    </div>
  </Page>
);
