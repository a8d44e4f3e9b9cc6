import { observable, reaction, runInAction } from "mobx";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { connectivity } from "#platform/connectivity.ts";
import type { PageContext } from "#toolkit/page_context.ts";

/** How often anybody has tried again, the same whoever reads. */
const tries = observable.box(1);

/** A list begins anew, or another tab shows: what pages still lack is asked for again. */
export const askAgain = () => runInAction(() => tries.set(tries.get() + 1));

/** Calls back once, when a list begins anew or the network is back: what has failed to load may come then. */
export function atNextTry(again: () => void) {
  const stop = reaction(
    () => connectivity() !== "none" && tries.get(),
    (isChance) => {
      if (!isChance) return;
      stop();
      again();
    },
  );
  return stop;
}

interface Asker {
  page: PageContext | null;
  signal: AbortSignal;
  /** Hears of the first failure. */
  onFailure: (error: unknown) => void;
}

/**
 * Asks, and retries until there is an answer: after a failure as soon as a list begins anew, or the network, the app or
 * the page is back. Also when the reader leaves the page: what stands above a list can come only then.
 */
export async function untilAnswered<T>(
  ask: (signal: AbortSignal) => Promise<T>,
  { page, signal, onFailure }: Asker,
  take: (answer: T) => void,
) {
  let chances = 0;
  let goOn = () => {};
  const unfollow = reaction(
    () => connectivity() !== "none" && (page?.isInSight === false ? "left" : tries.get()),
    (isChance) => {
      if (!isChance) return;
      chances++; // a chance that comes while the question is on its way counts afterwards
      goOn();
    },
    { signal },
  );
  for (let isFirst = true; !signal.aborted; isFirst = false) {
    const used = chances;
    try {
      const answer = await ask(signal);
      unfollow();
      if (!signal.aborted) take(answer);
      return;
    } catch (error) {
      if (signal.aborted) return;
      if (isFirst) onFailure(error);
      else ZqLogger.debug(`still no answer: ${error}`);
    }
    if (used === chances)
      await new Promise<void>((next) => {
        goOn = next;
      });
  }
}
