import { useEffect, useLayoutEffect, useState } from "react";
import type { ScrollerController } from "#components/scroller/controller.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { ZqTheme } from "#core/theme/theme.ts";
import { Reportable, useReportable } from "#packages/reportable/reportable.tsx";
import { lazyPage } from "#toolkit/lazy_page.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import type { Background, Theme } from "../services/decorations.ts";
import { Previewer } from "../services/previewer.ts";
import { elements } from "../services/reports.ts";
import { askWorn, type Skin } from "../services/skins.ts";

const TabPreview = lazyPage(async () => (await import("../decorate_preview_screen.tsx")).TabPreview);

/**
 * For a tab in an `observer` that holds themes or backgrounds: knows which of them is on, and gives what opens the preview
 * at one of them. `items` is another list after each load.
 */
export function usePreviewer<Item extends Theme | Background>(
  kind: Skin,
  items: readonly Item[],
  controller: ScrollerController,
) {
  const { navigator } = usePageContext();
  const node = useReportable();
  const { isDark } = ZqTheme.data;
  const [previewer] = useState(() => new Previewer(kind, controller));
  useLayoutEffect(() => previewer.learn(items), [previewer, items]);
  useEffect(() => void askWorn(kind, isDark), [kind, isDark, items]);
  return (item: Item) => {
    const data = new ReportableData({ page: node?.mergedData().pagename, pageType: elements[kind] });
    const content = (
      <Reportable data={data}>
        <TabPreview previewer={previewer} initialId={item.id} />
      </Reportable>
    );
    void navigator.push({ content });
  };
}
