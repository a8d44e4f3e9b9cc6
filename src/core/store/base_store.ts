import { observable, runInAction } from "mobx";

interface Mergeable {
  /** Takes over what the other one knows. */
  merge(other: this): void;
}

/** One shared observable item for each id, so that a change made on one page shows on every page. */
export class BaseStore<Item extends Mergeable> {
  readonly map = observable.map<string, Item>([], { deep: false });

  getItem(id: string) {
    return this.map.get(id);
  }

  /** Keeps the item, or merges it into the one kept before. Gives the one to use from then on. */
  setItem(id: string, item: Item): Item {
    return runInAction(() => {
      const stored = this.map.get(id);
      if (stored) this.mergeItem(id, item);
      else this.map.set(id, item);
      return stored ?? item;
    });
  }

  mergeItem(id: string, item: Item) {
    this.map.get(id)?.merge(item);
  }

  toString() {
    const items = [...this.map].map(([id, item]) => `${id}: ${item}`);
    return `map: {${items.join(", ")}}\n    `;
  }
}
