import { Toast } from "#core/modal/toast.tsx";
import { connectivity } from "#platform/connectivity.ts";
import { type HttpAnswer, HttpError, type HttpRequest } from "./client.ts";
import { requestAddress } from "./request_address.ts";

export const NO_NETWORK = "网络异常，请检查网络设置";
const TRY_LATER = "出错了，请稍后重试";

/** Where a request went. What a query says may be the reader's own, and error texts get into logs. */
const placeOf = (request: HttpRequest) => requestAddress(request).split("?")[0];

/** The service has answered with a code other than 0, or with something that is no envelope. */
export class UnexpectCodeError extends Error {
  override name = "UnexpectCodeError";
  readonly code: number;
  readonly msg?: string;
  readonly response: HttpAnswer;
  /** The message is meant for the reader, even where no page handles the code. */
  readonly isShowMsg: boolean;

  constructor(response: HttpAnswer, code: number, msg?: string, isShowMsg = false) {
    super(`url=${placeOf(response.request)}, code=${code}, msg=${msg ?? null}, isShowMsg=${isShowMsg}`);
    this.code = code;
    this.msg = msg;
    this.response = response;
    this.isShowMsg = isShowMsg;
  }
}

/** There is no network, so nothing was sent. */
export class OfflineError extends Error {
  override name = "OfflineError";
  readonly requestOptions: HttpRequest;

  constructor(requestOptions: HttpRequest) {
    super(`url=${placeOf(requestOptions)}`);
    this.requestOptions = requestOptions;
  }
}

/** The HTTP status is outside 200 to 299. */
export class StatusError extends Error {
  override name = "StatusError";
  readonly response: HttpAnswer;

  constructor(response: HttpAnswer) {
    super(`status ${response.status}`);
    this.response = response;
  }
}

/** One phase of the request took longer than its limit. */
export class TimeoutError extends Error {
  override name = "TimeoutError";
  readonly phase: keyof HttpRequest["timeouts"];

  constructor(phase: TimeoutError["phase"]) {
    super(phase);
    this.phase = phase;
  }
}

type CodeHandler = (error: UnexpectCodeError) => void;

const causeOf = (error: unknown) => (error instanceof HttpError ? error.cause : undefined);
const toastMessage = ({ msg = "" }: UnexpectCodeError) => Toast.show(msg);

/**
 * Makes the `catch` of a request: says when there is no network, and gives a code of the service to its handler or
 * to the fallback. Any other error is thrown on.
 */
export function buildOnError(handlers: Record<number, CodeHandler>, fallback?: CodeHandler) {
  return (error: unknown) => {
    const cause = causeOf(error);
    if (cause instanceof OfflineError) return Toast.show(NO_NETWORK);
    const handle = cause instanceof UnexpectCodeError ? (handlers[cause.code] ?? fallback) : undefined;
    if (!handle) throw error;
    handle(cause as UnexpectCodeError);
  };
}

/** The usual `catch` of a request: shows the service's message, or that there is no network. */
export const defaultOnError = buildOnError({}, toastMessage);

/** As `defaultOnError`, but asks to try later after any other failure of the request. */
export function toastOnError(error: unknown) {
  if (!(error instanceof HttpError)) throw error;
  if (error.cause instanceof UnexpectCodeError) return toastMessage(error.cause);
  const isOffline = error.cause instanceof OfflineError || connectivity() === "none";
  Toast.show(isOffline ? NO_NETWORK : TRY_LATER);
}
