import type { ReactNode } from "react";
import type { Size } from "#packages/kt_ui/units.ts";
import css from "./shrinkable_row.module.css";

interface RowProps {
  children: ReactNode;
}

/**
 * A line of texts that keep their width, but for one. `ShrinkableRowShrinkChild` is cut when space runs short;
 * `ShrinkableRowFlexChild` takes the space that is left, so that what follows it stands at the right end.
 */
export const ShrinkableRow = ({ children }: RowProps) => <div className={css.row}>{children}</div>;

export const ShrinkableRowShrinkChild = ({ children }: RowProps) => <div className={css.shrink}>{children}</div>;

/** At least this wide. */
export const ShrinkableRowFlexChild = ({ width }: { width: Size }) => (
  <div className={css.flex} style={{ flexBasis: width }} />
);
