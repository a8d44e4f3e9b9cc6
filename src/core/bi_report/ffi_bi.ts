import type { ReportMap } from "#packages/reportable/controller.ts";
import { nativeFunction } from "#platform/native_function.ts";

/** The host has no analytics function of its own. */
export class FfiBiNotFoundException extends Error {
  override name = "FfiBiNotFoundException";
}

let send: ReturnType<typeof nativeFunction>;

/** Hands an event to a function of the host's own, which saves the way through a channel. */
export async function nativeBiReport(eventId: string | undefined, record: ReportMap) {
  send ??= nativeFunction("native_bi_report");
  if (!send) throw new FfiBiNotFoundException("[BI]未找到native_bi_report方法.");
  if (!eventId) throw new Error("[BI]数据不合法, eventId为空.");
  send(eventId, JSON.stringify(record));
}
