import { hibridge } from "#core/channels/channels.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import type { Measurements } from "#wire/features/reports.ts";

/** What a record measures: a page's first showing, a request, a video's start, or how long it had to wait. */
const DATA_TYPES = { page: "1", request: "2", videoStart: "101", videoStutter: "102" } as const;

type Kind = keyof typeof DATA_TYPES;

/** Sends one measurement to the host's performance monitoring. A lost one disturbs nobody. */
export async function sendMonitorRecord<K extends Kind>(kind: K, record: Measurements[(typeof DATA_TYPES)[K]]) {
  await hibridge
    .invoke("/monitor/report", { dataType: DATA_TYPES[kind], content: JSON.stringify(record) })
    .catch((error) => ZqLogger.debug(`measurement lost: ${error}`));
}
