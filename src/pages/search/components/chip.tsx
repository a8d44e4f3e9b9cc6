import type { ReactNode } from "react";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import css from "./chip.module.css";

interface ChipProps {
  /** What reports call it, with the kind of its id and the id. */
  report: readonly [element: string, elementType: string | undefined, elementId: string | undefined];
  icon?: ReactNode;
  text: string;
  isRecommended?: boolean;
  onTap: () => void;
}

/** A word that can be looked for, in a pill. */
export function Chip({ report: [element, elementType, elementId], icon, text, isRecommended, onTap }: ChipProps) {
  return (
    <Reportable data={new ReportableData({ element, elementType, elementId })} isVisibleReporter>
      {(node) => (
        <button
          type="button"
          className={`${css.chip} ${isRecommended ? css.recommended : ""}`}
          onClick={node.onTap(onTap)}
        >
          {icon}
          <span className={css.text}>{text}</span>
        </button>
      )}
    </Reportable>
  );
}
