import { wait } from "#packages/kt_foundation/wait.ts";

/** The least time from one to the next, in milliseconds: much on the shelf asks for a synchronisation. */
const PAUSE = 5000;

/**
 * A rate limit for pieces of work: one at a time, and with a pause between. Whoever comes too soon shares the next one.
 */
export class Turns<T> {
  /** How the newest ends. */
  latest?: Promise<T | undefined>;
  readonly #work: (end: AbortSignal) => Promise<T>;
  readonly #end = new AbortController();
  #startTime = 0;
  #isRunning = false;
  #next?: Promise<T | undefined>;

  /** The signal tells the work when all turns end. */
  constructor(work: (end: AbortSignal) => Promise<T>) {
    this.#work = work;
  }

  /** A clock that was set back holds nothing up. */
  get #timeLeft() {
    const time = Date.now() - this.#startTime;
    return time >= 0 && time <= PAUSE ? PAUSE - time + 1 : 0;
  }

  /** The work can begin at once. */
  get isFree() {
    return !this.#isRunning && !this.#next && !this.#timeLeft;
  }

  take() {
    this.#startTime = Date.now();
    this.#isRunning = true;
    this.latest = this.#work(this.#end.signal).finally(() => {
      this.#isRunning = false;
    });
    return this.latest;
  }

  /** Begins as soon as it may. */
  takeNext() {
    this.#next ??= this.#await();
    return this.#next;
  }

  async #await() {
    await this.latest;
    await wait(this.#timeLeft);
    this.#next = undefined;
    return this.#end.signal.aborted ? undefined : this.take();
  }

  end() {
    this.#end.abort();
  }
}
