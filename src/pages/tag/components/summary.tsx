/*
 * Joins the labels of the chosen options in a button. It finds them with `chosenOf`, as the rows
 * of choices do, so both agree even before the filter has an entry.
 */
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import type { TagCondition } from "#pages/book_store/services/models/tags.ts";
import { chosenOf, type Filter } from "../services/filter.ts";
import css from "./summary.module.css";

/**
 * Options with this label are left out of the line.
 */
const ALL = "全部";

interface SummaryProps {
  conditions: readonly TagCondition[];
  filter: Filter;
  /**
   * Only switches the class; the button is rendered either way.
   */
  isShown: boolean;
  onTap: () => void;
}

/** Says in one line what has been chosen, while the choices themselves are out of sight. */
export function Summary({ conditions, filter, isShown, onTap }: SummaryProps) {
  // A chosen value that is not among the options gives undefined, which is filtered out below.
  const labels = conditions.map((condition) => chosenOf(condition, filter)?.label);
  return (
    <button type="button" className={isShown ? css.shown : css.hidden} aria-label="筛选" onClick={onTap}>
      {labels.filter((label) => label && label !== ALL).join("·")}
      <SvgIcon name="resources/icons/arrow-down-s.svg" width={ppx(8)} height={ppx(4)} color="var(--color5)" />
    </button>
  );
}
