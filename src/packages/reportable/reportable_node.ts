import type { ReportableController, ReportMap } from "./controller.ts";

/** A record of analytics fields. */
export interface BaseReportableData {
  toMap(): ReportMap;
}

/** One place in the tree of analytics data. What it reports is merged from the root down when it reports. */
export class ReportableNode {
  parent: ReportableNode | undefined;
  controller: ReportableController;
  data: BaseReportableData | undefined;

  constructor(parent: ReportableNode | undefined, controller: ReportableController, data?: BaseReportableData) {
    this.parent = parent;
    this.controller = controller;
    this.data = data;
  }

  /** A node below this one, for a part that has no view of its own. */
  child(data: BaseReportableData) {
    return new ReportableNode(this, this.controller, data);
  }

  /** A node in this one's place with other data. */
  copyWith(data: BaseReportableData) {
    return new ReportableNode(this.parent, this.controller, data);
  }

  mergedData(): ReportMap {
    return this.controller.mergeData(this.parent?.mergedData() ?? {}, this.data?.toMap() ?? {});
  }

  reportTap() {
    this.controller.tapReporter(this.mergedData());
  }

  reportVisible() {
    this.controller.visibleReporter(this.mergedData());
  }

  /** A tap handler that acts first and then reports the tap: `onClick={node.onTap(open)}`. */
  onTap<Args extends unknown[]>(act?: (...args: Args) => unknown) {
    return (...args: Args) => {
      act?.(...args);
      this.reportTap();
    };
  }
}
