import { defaultOnError } from "#core/http/on_error.ts";

/** Tells the reader why a page of a list does not come. The list hears of it as well, and offers to try again. */
export async function loadOrTell<T>(load: Promise<T>, { signal }: { signal: AbortSignal }) {
  try {
    return await load;
  } catch (error) {
    if (!signal.aborted) defaultOnError(error);
    throw error;
  }
}
