import { autorun, makeObservable, observable } from "mobx";
import { expect, test } from "vitest";
import { BaseStore } from "./base_store.ts";

class Likes {
  constructor(public count?: number) {
    makeObservable(this, { count: observable });
  }
  merge(other: Likes) {
    this.count = other.count ?? this.count;
  }
}

test("keeps one observed item for each id", () => {
  const store = new BaseStore<Likes>();
  const seen: (number | undefined)[] = [];
  const stop = autorun(() => seen.push(store.getItem("7")?.count));
  const first = store.setItem("7", new Likes(1));
  expect(store.setItem("7", new Likes(2))).toBe(first);
  store.setItem("7", new Likes());
  stop();
  expect(seen).toEqual([undefined, 1, 2]);
});
