import type { EventType } from "#core/bi_report/bi_report.ts";
import { extendText } from "#core/bi_report/extend_text.ts";
import type { ReportMap } from "#packages/reportable/controller.ts";
import type { BaseReportableData } from "#packages/reportable/reportable_node.ts";

interface ReportableFields {
  /** Nodes below don't inherit it. */
  eventType?: EventType;
  /** The page's name. */
  page?: string;
  pageType?: string;
  pageId?: string;
  /** The part of the page. */
  module?: string;
  element?: string;
  /** What kind of id `elementId` is: "bookid", "postid" … */
  elementType?: string;
  elementId?: string;
  /** The element's place in its list. */
  elementIndex?: number;
  /** The recommendation trace. */
  elementAI?: string;
  extend1?: Record<string, unknown>;
}

/** In the order in which they are sent. */
const KEYS = {
  eventType: "event_type",
  page: "pagename",
  pageType: "pdt",
  pageId: "pdid",
  module: "col",
  element: "uiname",
  elementType: "dt",
  elementId: "did",
  elementIndex: "rankid",
  elementAI: "algr_id",
} as const;

/** The analytics fields of a page, a part of it or an element. */
export class ReportableData implements BaseReportableData {
  readonly fields: ReportableFields;

  constructor(fields: ReportableFields) {
    this.fields = fields;
  }

  toMap() {
    const map: ReportMap = {};
    for (const [field, key] of Object.entries(KEYS)) {
      const value = this.fields[field as keyof typeof KEYS];
      if (value != null && value !== "") map[key] = String(value);
    }
    const extend = extendText(this.fields.extend1);
    if (extend) map.extend1 = extend;
    return map;
  }

  /** Given fields win, those of `extend1` one by one; the event type is always the given one. */
  copyWith(given: ReportableFields) {
    const present = Object.fromEntries(Object.entries(given).filter(([, value]) => value != null));
    const { extend1, eventType: _, ...own } = this.fields;
    return new ReportableData({ ...own, ...present, extend1: { ...extend1, ...given.extend1 } });
  }

  merge(other?: ReportableData): ReportableData {
    return other ? this.copyWith(other.fields) : this;
  }
}
