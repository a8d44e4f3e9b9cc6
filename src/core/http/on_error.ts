import { Toast } from "#core/modal/toast.tsx";
import { connectivity } from "#platform/connectivity.ts";
import { HttpError } from "./client.ts";
import { OfflineError, UnexpectCodeError } from "./error.ts";

export const NO_NETWORK = "网络异常，请检查网络设置";
const TRY_LATER = "出错了，请稍后重试";

type CodeHandler = (error: UnexpectCodeError) => void;

const causeOf = (error: unknown) => (error instanceof HttpError ? error.cause : undefined);
/** Says what the service wants said. A refusal without a word must not show an empty toast. */
export const toastMessage = ({ msg }: UnexpectCodeError) => Toast.show(msg || TRY_LATER);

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
export function toastOnError(error: unknown, tryLater = TRY_LATER) {
  if (!(error instanceof HttpError)) throw error;
  if (error.cause instanceof UnexpectCodeError) return toastMessage(error.cause);
  const isOffline = error.cause instanceof OfflineError || connectivity() === "none";
  Toast.show(isOffline ? NO_NETWORK : tryLater);
}
