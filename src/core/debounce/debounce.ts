/** Debounces an action: runs it once calls have stopped for a while. */
export class Debouncer {
  readonly #milliseconds: number;
  #timer?: ReturnType<typeof setTimeout>;

  constructor(milliseconds: number) {
    this.#milliseconds = milliseconds;
  }

  run(action: () => void) {
    clearTimeout(this.#timer);
    this.#timer = setTimeout(action, this.#milliseconds);
  }

  cancel() {
    clearTimeout(this.#timer);
  }
}
