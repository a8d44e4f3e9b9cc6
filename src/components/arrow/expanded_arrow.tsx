import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./expanded_arrow.module.css";

/** The small sign that something can be unfolded. */
export const ExpandedArrowWidget = () => (
  <span className={css.arrow}>
    <SvgIcon name="resources/icons/arrow_expanded.svg" width={ppx(6)} height={ppx(2.5)} color="var(--color6)" />
  </span>
);
