import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { useScrollHost } from "#components/scroller/scroll_host.ts";
import { scrollToTop } from "#components/scroller/scroll_to_top.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { Filter } from "../services/shelf_order.ts";
import type { ShelfView } from "../shelf_view.ts";
import css from "./shelf_float_bar.module.css";

const seen = new ReportableData({ eventType: "E", element: "wanjie" });
const sorted = new ReportableData({ element: "fresh" });

interface FilterChip {
  type: number;
  element: string;
  text: ReactNode;
}

const FILTERS: FilterChip[] = [
  { type: Filter.finished, element: "wanjie", text: "完结" },
  {
    type: Filter.manyUnread,
    element: "30weidu",
    text: (
      <span>
        30<sup>+</sup>未读
      </span>
    ),
  },
  { type: Filter.neverRead, element: "weidu", text: "未读过" },
  { type: Filter.readToEnd, element: "yidu", text: "已读完" },
];

/** The shelf's order and filters, which stay at the top while the books scroll. */
export const ShelfFloatBar = observer(function ShelfFloatBar({ view }: { view: ShelfView }) {
  const host = useScrollHost();
  if (!view.isShowFloatBar) return <div className={css.gap} />;
  const [icon, text] = view.isByReading ? ["read", "按更新"] : ["update", "按阅读"];
  const choose = (type: number) => () => {
    view.toggleFilter(type);
    scrollToTop(host!.element.current!);
  };
  return (
    <Reportable data={seen} isVisibleReporter>
      <div className={css.bar}>
        <Reportable data={sorted}>
          {(node) => (
            <button type="button" className={`${css.chip} ${css.sort}`} onClick={node.onTap(() => view.toggleSort())}>
              <SvgIcon name={`resources/icons/shelf_${icon}.svg`} width={ppx(12)} />
              {text}
            </button>
          )}
        </Reportable>
        <i className={css.line} />
        {FILTERS.map(({ type, element, text }) => {
          const isOn = view.filterType === type;
          return (
            <Reportable key={type} data={new ReportableData({ element, elementId: isOn ? "0" : "1" })}>
              {(node) => {
                const tap = () => {
                  node.reportTap(); // reported whether the filter is chosen or given up
                  choose(type)();
                };
                return (
                  <button type="button" className={css.chip} aria-pressed={isOn} onClick={tap}>
                    {text}
                    {isOn && (
                      <span className={css.mark}>
                        <SvgIcon name="resources/icons/check_no.svg" width={ppx(10)} />
                      </span>
                    )}
                  </button>
                );
              }}
            </Reportable>
          );
        })}
      </div>
    </Reportable>
  );
});
