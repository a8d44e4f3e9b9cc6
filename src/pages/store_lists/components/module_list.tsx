import { Scroller, ScrollerFooter } from "#components/scroller/scroller.tsx";
import type { ReportableData } from "#core/reportable/reportable_data.ts";
import type { Size } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { type LoadModules, useModules } from "#pages/book_store/shared/use_modules.tsx";

interface ModuleListProps {
  /** What the page says of itself in reports. */
  data: ReportableData;
  load: LoadModules;
  /** Room below the end, for what lies over it. */
  bottom?: Size;
}

/** A themed page of the store: its sections, and maybe books without end. */
export function ModuleList({ data, load, bottom }: ModuleListProps) {
  const { frame } = useModules(load);
  return (
    <Reportable data={data} isVisibleReporter>
      <Scroller {...frame} footer={ScrollerFooter.imageNoMore({ margin: { bottom } })} />
    </Reportable>
  );
}
