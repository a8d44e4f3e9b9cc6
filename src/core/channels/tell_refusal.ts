import { Toast } from "#core/modal/toast.tsx";
import { HiBridgeResult } from "#packages/hibridge/hibridge_result.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { CallError } from "#wire/port_link.ts";

/**
 * What the app has said of its refusal. Nothing when it has not answered, or without a word: then the console names what was
 * asked, as the reader can't.
 */
export function wordsOfRefusal(error: unknown) {
  if (error instanceof CallError) return error.message;
  const words = error instanceof HiBridgeResult && !(error.data instanceof Error) ? error.msg : undefined;
  if (!words) console.warn(`velt: ${error}`);
  return words;
}

/** Tells the reader why the app has not done something: in its own words, if it has any. */
export const tellRefusal = (error: unknown, otherwise = "网络异常") => Toast.show(wordsOfRefusal(error) || otherwise);

/** As `tellRefusal`, for what a page has asked by itself: whoever is on another page by then is told nothing. */
export const tellRefusalOn = (page: PageContext) => (error: unknown) =>
  page.isInSight ? tellRefusal(error) : void wordsOfRefusal(error);
