import type { ReactNode } from "react";
import { BIReport } from "#core/bi_report/bi_report.ts";
import type { ReportableController, ReportMap } from "#packages/reportable/controller.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";

function send(idType: string, eventType: "A" | "E", data: ReportMap) {
  const parts = ["zq", idType, data.pagename, data.uiname].filter((part) => part != null);
  void BIReport.reportWithData({ event_id: parts.join("_"), event_type: eventType, ...data });
}

/** Sends every tap and exposure to the analytics service. An event type stays with the node that gives it. */
export const defaultReportableController: ReportableController = {
  visibleFraction: 0.5,
  mergeData: ({ event_type: _, ...parent }, own) => ({ ...parent, ...own }),
  tapReporter: (data) => send("A", "A", data),
  visibleReporter: (data) => send(data.event_type ?? "E", "E", data),
};

/** Stands around the whole application, so that all reports below reach the analytics service. */
export const DefaultReportableController = ({ children }: { children: ReactNode }) => (
  <Reportable controller={defaultReportableController}>{children}</Reportable>
);
