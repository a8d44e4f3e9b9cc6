import { expect } from "vitest";

/** Keeps books of what readers wanted and of what was done in their name: a gift, a payment, a reward. */
export class Books {
  readonly #wanted = new Map<string, number>();
  readonly #done = new Map<string, number>();

  want(reader: string, what: string, count = 1) {
    this.#add(this.#wanted, `${reader}: ${what}`, count);
  }

  do(reader: string, what: string, count = 1) {
    this.#add(this.#done, `${reader}: ${what}`, count);
  }

  #add(entries: Map<string, number>, entry: string, count: number) {
    const sum = (entries.get(entry) ?? 0) + count;
    if (sum) entries.set(entry, sum);
    else entries.delete(entry);
  }

  /** Nobody has paid for more than they wanted and, where nothing went wrong, all got that. */
  check(isCalm: boolean) {
    if (isCalm) return expect(this.#done).toEqual(this.#wanted);
    const tooMuch = [...this.#done].filter(([entry, count]) => count > (this.#wanted.get(entry) ?? 0));
    expect(tooMuch, "done more often than wanted").toEqual([]);
  }
}
