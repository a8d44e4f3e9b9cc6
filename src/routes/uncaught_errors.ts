import { onReactionError } from "mobx";
import { nativeBridge } from "#core/channels/channels.ts";
import { HttpError } from "#core/http/client.ts";
import { UnexpectCodeError } from "#core/http/error.ts";
import { toastMessage } from "#core/http/on_error.ts";
import { HiBridgeResult } from "#packages/hibridge/hibridge_result.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { hostLink } from "#platform/host_port.ts";
import { NoHandlerError, SilenceError } from "#wire/port_link.ts";

/** With this code the host's bridge says that it has no such path. */
const UNKNOWN_PATH = -404;

/** Whether the host is missing or does not know what it was asked for, however deep that lies in the error. */
export function isHostMissing(error: unknown): boolean {
  if (error instanceof HiBridgeResult) return error.code === UNKNOWN_PATH || isHostMissing(error.data);
  if (error instanceof HttpError) return isHostMissing(error.cause);
  return error instanceof NoHandlerError || error instanceof SilenceError;
}

async function tellHost(error: unknown, stack: string) {
  await nativeBridge.appChannel
    .invoke("exception.unCatch", { exception: String(error), stack })
    .catch((failure) => ZqLogger.error(`exception.unCatch: ${failure}`));
}

/** What the host can't do, said once. */
const missing = new Set<string>();

/** Takes every error that nobody has handled: the reader hears what the service wants said, the host hears the rest. */
export function handleUncaught(error: unknown) {
  const stack = error instanceof Error ? (error.stack ?? "") : "";
  ZqLogger.debug(`exception: ${error}, stack: ${stack}`);
  if (isHostMissing(error)) {
    const isNews = !hostLink.isAlone && !missing.has(String(error)); // alone: that was said at the start, for all calls
    if (isNews) console.warn(`velt: ${error}`);
    missing.add(String(error));
    return;
  }
  if (!(error instanceof HttpError)) {
    console.error(error instanceof Error ? error : `velt: ${error}`); // a failed bridge call holds what the host knows
    return void tellHost(error, stack);
  }
  const { cause } = error;
  if (cause instanceof UnexpectCodeError && cause.isShowMsg) toastMessage(cause);
  else console.warn(`velt: ${error}`);
}

/** The browser's word for sizes that it tells a frame later, as when a list measures its rows. Nothing went wrong. */
const LATE_SIZES = "ResizeObserver loop";

/** From now on nothing that goes wrong is lost. */
export function watchUncaughtErrors() {
  addEventListener("error", ({ error, message }) => {
    if (!message.startsWith(LATE_SIZES)) handleUncaught(error ?? message);
  });
  addEventListener("unhandledrejection", (event) => {
    event.preventDefault(); // the handler has named the error already
    handleUncaught(event.reason);
  });
  onReactionError(handleUncaught); // MobX keeps errors of reactions to itself
}
