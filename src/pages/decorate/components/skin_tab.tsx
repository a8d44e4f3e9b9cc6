/*
 * Builds four tabs, of themes and backgrounds on offer and of those the reader has, from one
 * generic list. Each tab hands over its loader, cell and columns; the loaded parts are drawn as
 * sections and also flattened into the list that the preview pages through. A tap on a cell opens
 * that preview at its item.
 */
import { observer } from "mobx-react-lite";
import { type ComponentType, type ReactNode, useMemo, useState } from "react";
import { Scroller, ScrollerEmpty } from "#components/scroller/scroller.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { api } from "../services/api.ts";
import type { Background, Theme } from "../services/decorations.ts";
import { DefaultTheme } from "../services/default_themes.ts";
import type { Goals } from "../services/goals.ts";
import { elements } from "../services/reports.ts";
import type { Skin } from "../services/skins.ts";
import { DefaultBackgrounds } from "./default_backgrounds.tsx";
import { BackgroundItem, ThemeItem } from "./item_cells.tsx";
import css from "./sections.module.css";
import { Items, Sections, Titled } from "./sections.tsx";
import { usePreviewer } from "./use_previewer.tsx";
import { type TabAnswer, useGoal, useSections } from "./use_sections.ts";

interface SkinTabProps<Item> {
  kind: Skin;
  load: () => Promise<TabAnswer<Item>>;
  Cell: ComponentType<{ item: Item; onTap: () => void }>;
  columns: 1 | 3;
  /** So many rows show of a folded part; absent: none is folded. */
  rows?: number;
  goals?: Goals;
  /** What the app came with: also to be seen in the preview, before the others. */
  defaults?: readonly Item[];
  /** Above the list, and in place of an empty one. */
  lead?: (open: (item: Item) => void) => ReactNode;
  empty?: string;
}

/**
 * Shared, because a new empty array at each draw would change the memo's dependency, and with it
 * `items`, on which the previewer's effects depend.
 */
const NONE: readonly never[] = [];

/** Themes or backgrounds. A tap shows them over the whole screen. */
const SkinTab = observer(function SkinTab<Item extends Theme | Background>(props: SkinTabProps<Item>) {
  const { kind, load, Cell, columns, rows, goals, defaults = NONE, lead, empty = "暂无数据" } = props;
  // `rows` settles two things: without it no part is folded, and the list counts as the reader's
  // own.
  const list = useSections(kind, load, { isOwn: !rows });
  // Two defaults and parts of three and four items give nine pages, defaults first.
  const items = useMemo(() => [...defaults, ...list.items.flatMap((section) => section.items)], [defaults, list.items]);
  const open = usePreviewer(kind, items, list.frame.controller);
  // Clearing keeps a later load from jumping to the goal again. It happens even when nothing in
  // the list matches.
  useGoal(list, goals?.get("background"), () => goals?.clear("background"));
  return (
    <Reportable data={new ReportableData({ eventType: "P", pageType: elements[kind] })} isVisibleReporter>
      <Scroller {...list.frame} lead={lead?.(open)} empty={ScrollerEmpty.normal(empty)}>
        <Sections sections={list.items} unfolded={list.unfolded} onUnfold={list.unfold} columns={columns} rows={rows}>
          {(item) => <Cell item={item} onTap={() => open(item)} />}
        </Sections>
      </Scroller>
    </Reportable>
  );
});

const backgrounds = { kind: "background", Cell: BackgroundItem, columns: 3 } as const;
const themes = { kind: "theme", Cell: ThemeItem, columns: 1 } as const;

/**
 * Two rows of three: a part of seven items folds to six, and one of six shows whole.
 */
export const BackgroundTab = ({ goals }: { goals: Goals }) => (
  <SkinTab {...backgrounds} load={api.getBackgroundTab} rows={2} goals={goals} />
);
export const ThemeTab = () => <SkinTab {...themes} load={api.getThemeTab} rows={3} />;

/**
 * No `defaults` are passed, so the preview pages through loaded items alone.
 */
export const MyBackgroundTab = () => (
  <SkinTab
    {...backgrounds}
    load={api.getMyBackgroundTab}
    lead={() => <DefaultBackgrounds />}
    empty="快去获得更多阅读背景吧！"
  />
);
export function MyThemeTab() {
  // Read once per mount, so the list keeps its identity between draws. The same array feeds the
  // lead and the preview, so a default tapped above is found among the pages.
  const [defaults] = useState(() => DefaultTheme.defaults);
  return (
    <SkinTab
      {...themes}
      load={api.getMyThemeTab}
      defaults={defaults}
      lead={(open) => (
        <div className={css.section}>
          <Titled title="默认主题">
            <Items items={defaults} columns={1}>
              {(item) => <ThemeItem item={item} onTap={() => open(item)} />}
            </Items>
          </Titled>
        </div>
      )}
      empty="快去获得更多主题皮肤吧！"
    />
  );
}
