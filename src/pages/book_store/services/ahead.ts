/** So long an answer is good for the store that is about to open, in milliseconds. */
const FRESH = 10_000;

/** Prefetches an answer that the store needs, while the store itself is still on its way. */
export class Ahead<T> {
  #answer?: Promise<T>;

  constructor(readonly question: () => Promise<T>) {}

  ask() {
    this.#answer = this.question();
    this.#answer.catch(() => undefined); // whoever takes the answer hears of it
    setTimeout(() => this.forget(), FRESH);
  }

  /** The answer, if it was asked for ahead and nobody has taken it; else it is asked for now. */
  take() {
    const answer = this.#answer ?? this.question();
    this.forget();
    return answer;
  }

  forget() {
    this.#answer = undefined;
  }
}
