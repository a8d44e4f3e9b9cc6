import type { HttpAnswer, HttpRequest } from "./client.ts";
import { requestAddress } from "./request_address.ts";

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

/** The host has not said who reads or where the service lies, so nothing was sent. The message says what is missing. */
export class UnknownReaderError extends Error {
  override name = "UnknownReaderError";
}

/** The reader whose action it was has logged out, or somebody else has logged in. */
export class SenderLeftError extends Error {
  override name = "SenderLeftError";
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
