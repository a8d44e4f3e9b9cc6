/*
 * Lists the orders that results can come in and draws a button for each. A tap reports the order's
 * label and selects it, unless it is selected already.
 */
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import css from "./search_result.module.css";

/** The orders in which results come; the first is the service's own. */
export const SortItem = {
  items: [
    { label: "默认", value: 1 },
    { label: "按热销", value: 2 },
    { label: "按月票", value: 3 },
    { label: "按更新", value: 4 },
  ],
} as const;
/**
 * Shares its name with the list above, so one import brings both the value and the type.
 */
export type SortItem = (typeof SortItem.items)[number];

interface SearchSorterProps {
  /**
   * Must be an object out of `SortItem.items`, as the buttons compare by identity: a copy with
   * equal fields would leave none pressed.
   */
  selected: SortItem;
  onSelect: (item: SortItem) => void;
}

/** Chooses the order. */
export const SearchSorter = ({ selected, onSelect }: SearchSorterProps) =>
  SortItem.items.map((item) => (
    <Reportable
      key={item.value}
      data={new ReportableData({ element: "tab", elementType: "tabname", elementId: item.label })}
    >
      {(node) => (
        <button
          type="button"
          className={css.sort}
          aria-pressed={item === selected}
          onClick={node.onTap(() => item !== selected && onSelect(item))}
        >
          {item.label}
        </button>
      )}
    </Reportable>
  ));
