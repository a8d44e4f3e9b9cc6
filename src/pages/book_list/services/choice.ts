import { action, computed, makeObservable, observable } from "mobx";

/** The lists that the reader has ticked, of those that the tab on show has loaded. */
export class Choice {
  readonly #ids = observable.set<string>();
  isAll = false;

  constructor() {
    makeObservable(this, {
      isAll: observable,
      ids: computed,
      clear: action,
      turn: action,
      turnAll: action,
      load: action,
    });
  }

  get ids(): readonly string[] {
    return [...this.#ids];
  }

  has(id: string) {
    return this.#ids.has(id);
  }

  clear() {
    this.#ids.clear();
    this.isAll = false;
  }

  turn(id: string) {
    if (!this.#ids.delete(id)) this.#ids.add(id);
  }

  turnAll(loaded: readonly string[]) {
    this.isAll = !this.isAll;
    this.#ids.replace(this.isAll ? loaded : []);
  }

  /** A page has come: page 1 takes the place of all others. Each list is ticked by itself once, when it comes. */
  load(ids: readonly string[], isFirst: boolean) {
    if (isFirst) for (const id of this.ids) if (!ids.includes(id)) this.#ids.delete(id);
    if (this.isAll && !isFirst) for (const id of ids) this.#ids.add(id);
  }
}
