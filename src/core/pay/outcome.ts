import { wordsOfRefusal } from "#core/channels/tell_refusal.ts";
import { HttpError } from "#core/http/client.ts";
import { OfflineError, SenderLeftError, UnexpectCodeError, UnknownReaderError } from "#core/http/error.ts";
import { NO_NETWORK } from "#core/http/on_error.ts";
import { isMap } from "#core/model/field.ts";
import { HiBridgeResult } from "#packages/hibridge/hibridge_result.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { CallError, NoHandlerError } from "#wire/port_link.ts";

/** What the app or the service says of a payment. Whoever refuses one may say why. "unsent": there is nobody to be told. */
export type Outcome = { is: "paid" | "unknown" | "unsent" } | { is: "refused"; reason?: string };

/** Nothing was sent, as the reader or the page has gone. */
export class NotSentError extends Error {
  override name = "NotSentError";
}

/** The service has answered, and its answer says no. The message is for the reader. */
export class RefusedError extends Error {
  override name = "RefusedError";
}

/** Only an answer of the service's own is a refusal, or what has never left the phone. */
function readRefusal(cause: unknown): Outcome | undefined {
  if (cause instanceof OfflineError) return { is: "refused", reason: NO_NETWORK };
  if (cause instanceof UnexpectCodeError && isMap(cause.response.data)) return { is: "refused", reason: cause.msg };
  if (cause instanceof UnknownReaderError) return { is: "refused" };
  if (cause instanceof SenderLeftError) return { is: "unsent" };
}

/** Whether a request has failed in a way that leaves no doubt: nothing was paid. */
export const isRefused = (error: unknown) => error instanceof HttpError && !!readRefusal(error.cause);

/** What a failure says of the payment. Only the word of the app or the service is a refusal. */
export function readFailure(error: unknown): Outcome {
  if (error instanceof NotSentError) return { is: "unsent" };
  if (error instanceof RefusedError) return { is: "refused", reason: error.message };
  const refusal = error instanceof HttpError && readRefusal(error.cause);
  if (refusal) return refusal;
  const cause = error instanceof HiBridgeResult && error.data instanceof Error ? error.data : error;
  if (cause instanceof HiBridgeResult || cause instanceof CallError || cause instanceof NoHandlerError)
    return { is: "refused", reason: wordsOfRefusal(cause) };
  ZqLogger.error(`a payment's outcome is unknown: ${error}`);
  return { is: "unknown" };
}
