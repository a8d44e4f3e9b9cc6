import type { HttpAnswer, HttpError, HttpRequest, Step } from "#core/http/client.ts";
import { TimeoutError } from "#core/http/error.ts";
import { requestAddress } from "#core/http/request_address.ts";
import { isMap } from "#core/model/field.ts";
import { connectivity } from "#platform/connectivity.ts";
import { MonitorNavigatorObserver } from "./monitor_navigator_observer.ts";
import { sendMonitorRecord } from "./monitor_report.ts";
import { printedSize } from "./printed_size.ts";

/** Stands for the status of an answer that never came. */
const CONNECT_TIMEOUT = 9991;

interface Marks {
  startPage: string | null;
  startTime: number;
}

function report(request: HttpRequest, answer?: HttpAnswer) {
  const { startPage, startTime } = request.extra as unknown as Marks;
  const [uri, ...query] = requestAddress(request).split("?");
  const envelope = isMap(answer?.data) ? answer.data : undefined;
  const buCode: number | undefined = envelope?.code;
  if (buCode !== undefined && !Number.isInteger(buCode)) return;
  void sendMonitorRecord("request", {
    startPage,
    startTime,
    uri,
    query: query.join("?"),
    costTime: Date.now() - startTime,
    code: answer ? answer.status : CONNECT_TIMEOUT,
    buCode,
    netType: connectivity(),
    requestSize: request.headers["content-length"] ?? 0,
    responseSize: envelope && printedSize(envelope),
  });
}

/** Times every request that is answered, or that finds nobody to connect to. */
export const monitorInterceptor = {
  request(request: HttpRequest) {
    request.extra = { startPage: MonitorNavigatorObserver.currentPage ?? null, startTime: Date.now() } satisfies Marks;
  },
  answer(answer: HttpAnswer) {
    report(answer.request, answer);
  },
  error({ request, cause }: HttpError) {
    if (cause instanceof TimeoutError && cause.phase === "connect") report(request);
  },
} satisfies Step;
