import { observable, runInAction } from "mobx";

/** The shop's tabs in their order, as addresses name them. */
export const SHOP_TABS = ["recommend", "pendant", "reader", "theme", "emoji", "bgc"] as const;
export type ShopTab = (typeof SHOP_TABS)[number];

/** What to bring into sight: an item, or a part by its title. */
export interface Goal {
  id?: string;
  title?: string;
}

type Place = "pendant" | "background" | "bgc";

/** Where the reader wants to go within the shop. The tab that holds it takes it over once it has loaded. */
export class Goals {
  readonly #goals = observable.map<Place, Goal>([], { deep: false });

  get(place: Place) {
    return this.#goals.get(place);
  }

  set(place: Place, goal: Goal) {
    runInAction(() => this.#goals.set(place, goal));
  }

  clear(place: Place) {
    runInAction(() => this.#goals.delete(place));
  }
}
