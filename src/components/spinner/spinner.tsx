import { SvgIcon } from "#core/svg_icon.tsx";
import type { Size } from "#packages/kt_ui/units.ts";
import css from "./spinner.module.css";

/** Turns once a second while something loads. */
export function Spinner({ size }: { size: Size }) {
  return (
    <span className={css.spinner}>
      <SvgIcon name="resources/icons/spinner.svg" width={size} />
    </span>
  );
}
