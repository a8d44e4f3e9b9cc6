import type { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { Button, type ButtonProps } from "./button.tsx";

interface ReportableButtonProps extends ButtonProps {
  data: ReportableData;
  /** Reports each time that it comes into sight, too. */
  isVisibleReporter?: boolean;
}

/** A button whose taps are also reported. */
export function ReportableButton({ data, isVisibleReporter, onTap, ...button }: ReportableButtonProps) {
  return (
    <Reportable data={data} isVisibleReporter={isVisibleReporter}>
      {(node) => <Button {...button} onTap={node.onTap(onTap)} />}
    </Reportable>
  );
}
