/*
 * Lets the reader choose one option for each condition and hands the whole choice over on
 * confirmation. Choices gather in a local draft that starts from the filters in force. The first
 * option of a condition is its default and is kept as an absent key, so a draft without keys
 * narrows nothing.
 */
import { useState } from "react";
import { Button } from "#components/button/button.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useReportable } from "#packages/reportable/reportable.tsx";
import type { Filters } from "../services/api.ts";
import type { FilterCondition } from "../services/models.ts";
import { OverflowWrap } from "./overflow_wrap.tsx";
import css from "./search_filter.module.css";

interface SearchFilterProps {
  conditions: readonly FilterCondition[];
  filters: Filters;
  onFilter: (filters: Filters) => void;
}

/** What narrows the results. Nothing changes before the reader confirms it. */
export function SearchFilter({ conditions, filters, onFilter }: SearchFilterProps) {
  // The filters are read on mount only; later changes of the prop don't reach an open panel.
  const [editFilters, setEditFilters] = useState(filters);
  const node = useReportable();

  // Example: from {a: 1, b: 2}, choosing 3 for a gives {a: 3, b: 2}, and the first option of a
  // gives {b: 2}. The option is compared by identity, so it must come from this condition's own
  // `items`.
  function choose({ key, items }: FilterCondition, option: FilterCondition["items"][number]) {
    const { [key]: _, ...others } = editFilters;
    setEditFilters(option === items[0] ? others : { ...editFilters, [key]: option.value }); // in its place: the same choice loads nothing anew
  }
  // Passes the draft on even if nothing has changed. The caller compares filters by their JSON,
  // where the order of keys counts.
  function confirm() {
    onFilter(editFilters);
    const elementId = JSON.stringify(editFilters);
    node?.child(new ReportableData({ element: "submitfilter", elementId })).reportTap();
  }
  return (
    <div className={css.panel}>
      <div className={css.conditions}>
        {conditions.map((condition) => (
          <section key={condition.key}>
            <h2 className={css.title}>{condition.title}</h2>
            <OverflowWrap>
              {condition.items.map((option, i) => (
                <button
                  key={i}
                  type="button"
                  className={css.option}
                  aria-pressed={option.value === (editFilters[condition.key] ?? condition.items[0]!.value)}
                  onClick={() => choose(condition, option)}
                >
                  {option.label}
                </button>
              ))}
            </OverflowWrap>
          </section>
        ))}
      </div>
      <div className={css.confirm}>
        <Button size="md" mode="linear" skin="primary" width="100%" text="确定" onTap={confirm} />
      </div>
    </div>
  );
}
