import type { CSSProperties, ReactNode } from "react";
import { Application } from "#core/application.ts";
import type { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";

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
  const context = usePageContext();
  const open = () => {
    if (url) void Application.router.navigateTo(context, url);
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
