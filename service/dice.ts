/** Chance that falls the same way for the same seed, so that a book keeps its cover, price and numbers from run to run. */
export class Dice {
  #state = 2166136261;

  constructor(seed: string) {
    for (const character of seed) this.#state = Math.imul(this.#state ^ character.codePointAt(0)!, 16777619);
  }

  /** From 0 up to 1. */
  roll() {
    this.#state = (this.#state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(this.#state ^ (this.#state >>> 15), 1 | this.#state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  }

  /** A whole number from `low` to `high`, both included. */
  whole(low: number, high: number) {
    return low + Math.floor(this.roll() * (high - low + 1));
  }

  between(low: number, high: number) {
    return low + this.roll() * (high - low);
  }

  one<T>(list: readonly T[]) {
    return list[this.whole(0, list.length - 1)]!;
  }

  /** The list in a new order; with `count`, only that many of it. */
  some<T>(list: readonly T[], count = list.length) {
    const left = [...list];
    return Array.from(
      { length: Math.min(count, list.length) },
      () => left.splice(this.whole(0, left.length - 1), 1)[0]!,
    );
  }
}
