import { SvgIcon } from "#core/svg_icon.tsx";
import css from "./spinner.module.css";

/** Turns once a second while something loads. */
export function Spinner({ size }: { size: number }) {
  return (
    <span className={css.spinner}>
      <SvgIcon name="resources/icons/spinner.svg" width={size} />
    </span>
  );
}
