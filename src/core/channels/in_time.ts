import { within } from "#packages/kt_foundation/within.ts";
import { SilenceError } from "#wire/port_link.ts";

/** So long a tap that pays waits, in milliseconds. */
const PATIENCE = 15_000;

/**
 * For what the app or the service must say before anything is paid or published, such as who reads: it may be busy with
 * that for good, and the tap fails then, so that the reader can go on. What the answer changes by itself it still does,
 * however late.
 */
export async function inTime<T>(asked: string, answer: Promise<T>) {
  const given = await within(
    PATIENCE,
    answer.then((value) => ({ value })),
  );
  if (!given) throw new SilenceError(asked);
  return given.value;
}
