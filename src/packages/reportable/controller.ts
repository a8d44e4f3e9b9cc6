export type ReportMap = Record<string, string>;

/** What a controller does with the merged data of a node. */
export interface ReportableController {
  /** The share of an element that must be on screen before its exposure is reported. */
  readonly visibleFraction: number;
  mergeData(parent: ReportMap, own: ReportMap): ReportMap;
  visibleReporter(data: ReportMap): void;
  tapReporter(data: ReportMap): void;
}

/** Stands where no controller is given and none is inherited: reports go to the debug log only. */
export const loggingController: ReportableController = {
  visibleFraction: 0.5,
  mergeData: (parent, own) => ({ ...parent, ...own }),
  visibleReporter: (data) => console.debug("visible", data),
  tapReporter: (data) => console.debug("tap", data),
};
