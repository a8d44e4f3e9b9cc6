/** Throttles an action: lets at most one call through in a while, so that a double tap acts once. */
export class Throttler {
  readonly #duration: number;
  #lastRunTime = Number.NEGATIVE_INFINITY;

  constructor(duration: number) {
    this.#duration = duration;
  }

  run(action?: () => void) {
    const now = performance.now();
    if (now - this.#lastRunTime <= this.#duration) return;
    this.#lastRunTime = now;
    action?.();
  }
}
