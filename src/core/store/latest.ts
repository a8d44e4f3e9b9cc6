import { runInAction } from "mobx";
import { useEffect, useState } from "react";
import { forgetWithReader } from "#core/user/reader.ts";
import { askedNow } from "./asked.ts";

/**
 * Loads what a view or a store shows, outside a list. Only the newest answer counts, and only for the reader who asked:
 *
 *     const latest = useLatest(); // in a component; a store has `new Latest()`
 *     latest.load((signal) => api.getTicket(ticketId, signal), ({ data }) => setTicket(data));
 *
 * A request that a newer load has overtaken is aborted, and its stale answer or failure dropped. A log-in or log-out
 * meanwhile asks again, for the new reader.
 */
export class Latest {
  #running?: AbortController;
  #newest?: Promise<boolean>;

  /**
   * `isShared`: several load the same, such as a page and a look after a payment. Whoever is overtaken then waits for the
   * newest answer, as a page shows nothing without it.
   */
  constructor(private readonly isShared = false) {}

  /** Gives whether the answer was taken, or no longer counts; fails as the newest load does. */
  load<T>(ask: (signal: AbortSignal) => Promise<T>, take: (answer: T) => unknown): Promise<boolean> {
    const loading = this.#load(ask, take);
    this.#newest = loading;
    return loading;
  }

  async #load<T>(ask: (signal: AbortSignal) => Promise<T>, take: (answer: T) => unknown): Promise<boolean> {
    this.cancel();
    const load = new AbortController();
    const { signal } = load;
    this.#running = load;
    const unfollow = forgetWithReader(() => load.abort());
    const taking = askedNow(take);
    try {
      const answer = await ask(signal);
      if (!signal.aborted) await runInAction(() => taking(answer));
    } catch (error) {
      if (!signal.aborted) throw error;
    } finally {
      unfollow();
    }
    if (!signal.aborted) return true;
    if (this.#running === load) return this.#load(ask, take);
    if (this.isShared && this.#running) await Promise.allSettled([this.#newest]);
    return false;
  }

  /** What is under way no longer counts. */
  cancel() {
    this.#running?.abort();
    this.#running = undefined;
  }
}

/** The `Latest` of a component: it ends with it. */
export function useLatest() {
  const [latest] = useState(() => new Latest());
  useEffect(() => () => latest.cancel(), [latest]);
  return latest;
}
