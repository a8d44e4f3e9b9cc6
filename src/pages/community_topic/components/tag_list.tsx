import { useMemo } from "react";
import { LazyList, Scroller, useScrollerList } from "#components/scroller/scroller.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { api } from "#pages/community/services/api.ts";
import { tagStore } from "#pages/community/services/tag_store.ts";
import { TagView } from "#pages/community/shared/tag_view.tsx";
import css from "./tag_list.module.css";

const PAGE = 30;
const IN_A_ROW = 3;

/** The tags of a tab of the square, or with 0 of the whole community. */
export function TagList({ tabId }: { tabId: number }) {
  const { frame, items } = useScrollerList(
    ({ pageIndex }) => (tabId ? api.getTabTagList(tabId, pageIndex, PAGE) : api.getCommunityTagList(pageIndex, PAGE)),
    { isTimed: true, idOf: (tag) => tag.socialTagId, onPage: ({ items }) => tagStore.keep(items) },
  );
  const rows = useMemo(
    () =>
      Array.from({ length: Math.ceil(items.length / IN_A_ROW) }, (_, i) =>
        items.slice(i * IN_A_ROW, (i + 1) * IN_A_ROW),
      ),
    [items],
  );
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "socialtaglist" })} isVisibleReporter>
      <Scroller {...frame} top={ppx(8)}>
        <LazyList items={rows} itemSize={92}>
          {(row, i) => (
            <div key={i} className={css.row}>
              {row.map(({ socialTagId, socialTagName }) => (
                <Reportable
                  key={socialTagId}
                  data={
                    new ReportableData({ element: "socialtag", elementType: "socialtagid", elementId: socialTagId })
                  }
                  isVisibleReporter
                >
                  {(node) => (
                    <TagView socialTagId={socialTagId} socialTagName={socialTagName} onTap={() => node.reportTap()} />
                  )}
                </Reportable>
              ))}
            </div>
          )}
        </LazyList>
      </Scroller>
    </Reportable>
  );
}
