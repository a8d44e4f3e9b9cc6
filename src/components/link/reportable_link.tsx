import type { CSSProperties, ReactNode } from "react";
import type { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";

interface ReportableLinkProps {
  /** A page of the module's, of the app's or of the web. Absent: taps are only reported. */
  url?: string;
  data: ReportableData;
  /** Says where it leads when its content is a picture. */
  label?: string;
  className?: string;
  style?: CSSProperties;
  /** Whether it is also reported that it has come into sight. */
  isVisibleReporter?: boolean;
  children: ReactNode;
}

/** Leads to a page, and reports each time that it is seen or tapped. */
export function ReportableLink(props: ReportableLinkProps) {
  const { url, data, label, isVisibleReporter = true, children, ...look } = props;
  const navigate = useNavigate();
  const open = () => {
    if (url) navigate(url);
  };
  return (
    <Reportable data={data} isVisibleReporter={isVisibleReporter}>
      {(node) => (
        <button type="button" aria-label={label} {...look} onClick={node.onTap(open)}>
          {children}
        </button>
      )}
    </Reportable>
  );
}
