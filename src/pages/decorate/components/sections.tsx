import type { ReactNode } from "react";
import { Guard } from "#components/exception/guard.tsx";
import { Grid } from "#components/grid/grid.tsx";
import { ModuleTitle } from "#components/module_title/module_title.tsx";
import { newRows } from "#components/scroller/list_page.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import css from "./sections.module.css";
import type { Section } from "./use_sections.ts";

/** Packs of emoticons have an id by another name. */
type Identified = { id?: string; packageId?: string };
const idOf = (item: Identified) => item.id ?? item.packageId;

/** Leads to what doesn't show yet: the rest of a part, or another tab that has more. */
export const More = ({ isFold = false, onTap }: { isFold?: boolean; onTap: () => void }) => (
  <div className={css.more}>
    <button type="button" onClick={onTap}>
      {isFold ? "展开全部" : "查看更多"}
      {isFold && <SvgIcon name="resources/icons/arrow-down-s.svg" width={ppx(12)} height={ppx(6)} />}
    </button>
  </div>
);

/** Items in rows of three, or one below the other. One that the service sends twice shows once. */
export const Items = <T extends Identified>({
  items,
  columns,
  children,
}: {
  items: readonly T[];
  columns: number;
  children: (item: T) => ReactNode;
}) => (
  <Grid className={css.items} columns={columns} columnGap={ppx(6)} rowGap={ppx(6)}>
    {newRows([], items, idOf).map((item, i) => (
      <Guard key={idOf(item) ?? i}>{children(item)}</Guard>
    ))}
  </Grid>
);

/** A part that the app came with, not the service. */
export const Titled = ({ title, children }: { title: string; children: ReactNode }) => (
  <Reportable data={new ReportableData({ module: title })}>
    <ModuleTitle title={title} />
    {children}
  </Reportable>
);

interface SectionsProps<T extends Identified> {
  sections: readonly Section<T>[];
  columns: 1 | 3;
  /** So many rows show of a part that the reader has not unfolded; absent: all of them. */
  rows?: number;
  unfolded: ReadonlySet<string>;
  onUnfold: (title: string) => void;
  children: (item: T) => ReactNode;
}

/** The titled parts of a tab. */
export const Sections = <T extends Identified>({
  sections,
  columns,
  rows = Infinity,
  unfolded,
  onUnfold,
  children,
}: SectionsProps<T>) => (
  <div>
    {sections.map(({ title, items, anchor }, i) => {
      const isFolded = items.length > rows * columns && !unfolded.has(title);
      return (
        <Reportable key={i} data={new ReportableData({ module: title })}>
          {(node) => (
            <section className={css.section}>
              {anchor.buildAnchor()}
              <ModuleTitle title={title} />
              <Items items={isFolded ? items.slice(0, rows * columns) : items} columns={columns}>
                {children}
              </Items>
              {isFolded && (
                <More
                  isFold
                  onTap={() => {
                    onUnfold(title);
                    node.child(new ReportableData({ element: "seeall" })).reportTap();
                  }}
                />
              )}
            </section>
          )}
        </Reportable>
      );
    })}
  </div>
);
