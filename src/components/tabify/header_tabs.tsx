import type { ReactNode } from "react";
import { Page } from "#components/page/page.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { NormalTabifyTabs } from "./tabify.tsx";

interface Tab {
  title: string;
  /** Its name in addresses. */
  name: string;
}

interface HeaderTabsProps<T> {
  tabs: readonly T[];
  /** The tab to open first, if there is one of this name. */
  name?: string;
  /** Of the bar, in sizes of the drawing. */
  width?: number;
  /** At the end of the header. */
  trailing?: ReactNode;
  children: (tab: T) => ReactNode;
}

/** A page whose tabs stand in its header. */
export const HeaderTabs = <T extends Tab>({ tabs, name, width = 200, trailing, children }: HeaderTabsProps<T>) => (
  <NormalTabifyTabs
    theme={{ height: "44px" }}
    initialIndex={Math.max(
      0,
      tabs.findIndex((tab) => tab.name === name),
    )}
    tabs={tabs.map((tab) => ({ title: tab.title, scene: children(tab) }))}
    layoutBuilder={({ bar, view }) => (
      <Page middle={<div style={{ width: ppx(width) }}>{bar}</div>} trailing={trailing}>
        <div>{view}</div>
      </Page>
    )}
  />
);
