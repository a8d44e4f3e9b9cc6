import { makeObservable, observable, runInAction } from "mobx";
import { BaseStore } from "#core/store/base_store.ts";
import { forgetWithReader } from "#core/user/reader.ts";
import { decorationUser } from "./decoration_user.ts";
import { type DecorationKind, DecorationStatus, isHad, type Price } from "./decorations.ts";
import type { Skin } from "./skins.ts";

export interface Item {
  id?: string;
  status: number;
  priceList?: readonly Price[];
}

const keyOf = (kind: DecorationKind, id = "") => `${kind} ${id}`;

/** What the reader has and wears, by kind and id: what one view finds out or changes shows in all of them. */
class Wardrobe {
  /** Counts what may have given the reader something that only the service knows: lists of its things load anew. */
  version = 0;
  /** No list has loaded since. */
  #isStale = false;
  readonly #known = new BaseStore<Omit<Item, "id">>();
  /** The theme and the background that the app has on. It keeps that itself; the service may think otherwise. */
  readonly #onApp = new BaseStore<{ id: string }>();

  constructor() {
    makeObservable(this, { version: observable });
  }

  learn(kind: DecorationKind, items: readonly Item[]) {
    this.#isStale = false;
    for (const { id, status, priceList } of items) this.#known.learn(keyOf(kind, id), { status, priceList });
  }

  /** Whether the service has said what it is to the present reader. */
  knows(kind: DecorationKind, id: string | undefined) {
    return this.#known.getItem(keyOf(kind, id)) !== undefined;
  }

  /** Whether they have it, on or off; nothing while the service has not said so. */
  isTheirs(kind: DecorationKind, id: string | undefined) {
    const known = this.#known.getItem(keyOf(kind, id));
    return known && isHad(known.status);
  }

  /** The ways to buy it, as the service last told of them. */
  pricesOf(kind: DecorationKind, { id, priceList = [] }: Pick<Item, "id" | "priceList">) {
    return this.#known.getItem(keyOf(kind, id))?.priceList ?? priceList;
  }

  statusOf(kind: DecorationKind, { id, status }: Item) {
    const known = this.#known.getItem(keyOf(kind, id))?.status ?? status;
    const worn = this.wornId(kind);
    if (worn === undefined) return known;
    if (worn === id) return DecorationStatus.inUse;
    return known === DecorationStatus.inUse ? DecorationStatus.owned : known;
  }

  /** Nothing while nobody has said it. */
  wornId(kind: DecorationKind) {
    return kind === "pendant" || kind === "bgc" ? decorationUser.worn(kind).id : this.#onApp.getItem(kind)?.id;
  }

  /** What the app says that it has on. */
  learnWorn(kind: Skin, id: string) {
    this.#onApp.learn(kind, { id });
  }

  /** They have had the app put it on. */
  wear(kind: Skin, id: string) {
    this.#onApp.change(kind, { id });
  }

  /** They have bought it. */
  own(kind: DecorationKind, id: string | undefined) {
    this.#known.change(keyOf(kind, id), { status: DecorationStatus.owned });
  }

  /** They may have bought or been given something of which only the service knows: lists of their things load anew. */
  invalidate() {
    this.#isStale = true;
    runInAction(() => this.version++);
  }

  /**
   * Before they pay: lists that could not load since then try again, as what they bring also tells of the reader's
   * coins.
   */
  retry() {
    if (this.#isStale) this.invalidate();
  }

  forget() {
    this.#known.clear();
  }
}

export const wardrobe = new Wardrobe();
forgetWithReader(() => wardrobe.forget());
