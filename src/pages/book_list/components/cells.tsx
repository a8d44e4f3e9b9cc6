import type { ReactNode } from "react";
import { useHastyTap } from "#components/gesture/hasty_tap.ts";
import type { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import type { ReportableNode } from "#packages/reportable/reportable_node.ts";
import css from "./cells.module.css";

/** A bar of buttons that share its width. */
export const Cells = ({ className = "", children }: { className?: string; children: ReactNode }) => (
  <div className={`${css.cells} ${className}`}>{children}</div>
);

interface CellProps {
  icon?: string;
  iconColor?: string;
  text?: ReactNode;
  /** Says what it does where its text is a count, or absent. */
  label?: string;
  isDimmed?: boolean;
  /** With it the cell reports when it is seen. Taps are the caller's to report. */
  data?: ReportableData;
  onTap: (node?: ReportableNode) => void;
}

export function Cell({ icon, iconColor, text, label, isDimmed, data, onTap }: CellProps) {
  const isHasty = useHastyTap(label);
  const draw = (node?: ReportableNode) => (
    <button
      type="button"
      className={`${css.cell} ${isDimmed ? css.dimmed : ""}`}
      aria-label={label && text && text !== label ? `${label} ${text}` : label}
      onClick={(event) => isHasty(event) || onTap(node)}
    >
      {icon && <SvgIcon name={`resources/icons/${icon}.svg`} width={ppx(18)} color={iconColor} />}
      {text}
    </button>
  );
  if (!data) return draw();
  return (
    <Reportable data={data} isVisibleReporter>
      {draw}
    </Reportable>
  );
}
