import { nativeBridge } from "#core/channels/channels.ts";
import type { ReportMap } from "#packages/reportable/controller.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { device } from "#platform/device.ts";
import type { AnalyticsEvent } from "#wire/features/reports.ts";
import { extendText } from "./extend_text.ts";
import { FfiBiNotFoundException, nativeBiReport } from "./ffi_bi.ts";

/** "P": a page is seen; "A": an action, such as a tap; "E": an element is seen. */
export type EventType = "P" | "A" | "E";

interface ReportFields {
  eventId?: string;
  /** The page's type and id. */
  pdt?: string;
  pdid?: string;
  /** The element's name, the kind of its id, its id and its place. */
  uiName?: string;
  dt?: string;
  did?: string;
  rankid?: string;
  /** The part of the page. */
  col?: string;
  /** The recommendation trace. */
  algrid?: string;
  extend1?: Record<string, unknown>;
  /** Further keys; they replace those above. */
  extendedParams?: ReportMap;
}

/** Analytics events, which the host passes on to the analytics service. */
export class BIReport {
  /** Sends an event and forgets it. One without a page and an id of its own is dropped. */
  static report(page: string | undefined, type: EventType, fields: ReportFields = {}) {
    const record = BIReport.convertToReportParams(page, type, fields);
    if (record.event_id) void BIReport.reportWithData(record);
  }

  static convertToReportParams(page: string | undefined, type: EventType, fields: ReportFields = {}) {
    const { eventId, pdt, pdid, uiName, dt, did, rankid, col, algrid, extend1, extendedParams } = fields;
    const given = {
      event_id: eventId,
      event_type: type,
      pagename: page,
      pdt,
      pdid,
      uiname: uiName,
      dt,
      did,
      rankid,
      col,
      algr_id: algrid,
      extend1: extendText(extend1),
    };
    const present = Object.entries(given).filter((entry): entry is [string, string] => !!entry[1]);
    const record: ReportMap = { ...Object.fromEntries(present), ...extendedParams };
    if (!record.event_id) record.event_id = BIReport.getEventId(record.pagename, record.event_type, record.uiname);
    return record;
  }

  /** Such as "zq_A_postedit_editpicture"; empty without a page or a type. */
  static getEventId(page?: string, type?: string, element?: string) {
    if (page == null || type == null) return "";
    return ["zq", type, page, ...(element == null ? [] : [element])].join("_");
  }

  /** Hands a finished record to the host. Always resolves: a lost event disturbs nobody. */
  static async reportWithData(record: ReportMap) {
    const { event_id, ...others } = record;
    const sendOverChannel = () => nativeBridge.appChannel.invoke("bi.report", record as AnalyticsEvent);
    const sendNatively = () =>
      nativeBiReport(event_id, others).catch((error) => {
        if (error instanceof FfiBiNotFoundException) return sendOverChannel();
        throw error;
      });
    await (device.isAndroid ? sendOverChannel() : sendNatively()).catch((error) =>
      ZqLogger.debug(`analytics event lost: ${error}`),
    );
  }
}
