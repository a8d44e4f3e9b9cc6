import { makeObservable, observable, runInAction } from "mobx";
import { BaseStore } from "#core/store/base_store.ts";
import { forgetWithReader } from "#core/user/reader.ts";
import { decorationUser } from "./decoration_user.ts";
import { type DecorationKind, DecorationStatus } from "./decorations.ts";

export interface Item {
  id?: string;
  status: number;
}

const keyOf = (kind: DecorationKind, id = "") => `${kind} ${id}`;

/** What the reader has and wears, by kind and id: what one view finds out or changes shows in all of them. */
class Wardrobe {
  /** Counts what may have given the reader something that only the service knows: lists of its things load anew. */
  version = 0;
  readonly #known = new BaseStore<{ status: number }>();
  /** The theme and the background that the app has on. It keeps that itself; the service may think otherwise. */
  readonly #onApp = observable.map<DecorationKind, string>();

  constructor() {
    makeObservable(this, { version: observable });
  }

  learn(kind: DecorationKind, items: readonly Item[]) {
    for (const { id, status } of items) this.#known.update(keyOf(kind, id), { status });
  }

  /** Whether the service has said what it is to the present reader. */
  knows(kind: DecorationKind, id: string | undefined) {
    return this.#known.getItem(keyOf(kind, id)) !== undefined;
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
    return kind === "pendant" || kind === "bgc" ? decorationUser.worn(kind).id : this.#onApp.get(kind);
  }

  /** What the app has on: a theme or a background. */
  learnWorn(kind: DecorationKind, id: string) {
    runInAction(() => this.#onApp.set(kind, id));
  }

  /** They have bought it. */
  own(kind: DecorationKind, id: string | undefined) {
    this.#known.update(keyOf(kind, id), { status: DecorationStatus.owned });
  }

  /** They have been where they may have bought or been given something. */
  doubt() {
    runInAction(() => this.version++);
  }

  forget() {
    this.#known.clear();
  }
}

export const wardrobe = new Wardrobe();
forgetWithReader(() => wardrobe.forget());
