import { observable, runInAction } from "mobx";
import { forgetWithReader } from "#core/user/reader.ts";
import { isAskedAfter, nextMoment } from "./asked.ts";

type CountOf<Known> = { [K in keyof Known]-?: NonNullable<Known[K]> extends number ? K : never }[keyof Known];

/**
 * What several pages show of the same thing, once for each id: a change made on one page shows on every page. A view
 * that reads one value follows that value alone, also before anybody knows it.
 *
 *     export const postStore = new BaseStore<{ isLiked: boolean; likeCount: number }>();
 */
export class BaseStore<Known extends object> {
  readonly #items = observable.map<string, Partial<Known>>([], { deep: false });
  /** When the reader has changed a value themselves, by id and key. */
  readonly #changes = new Map<string, number>();

  constructor() {
    forgetWithReader(() => this.#changes.clear());
  }

  /** What is known of it; nothing while nobody has said anything. */
  getItem(id: string | undefined): Readonly<Partial<Known>> | undefined {
    return this.#items.get(id ?? "");
  }

  /** Takes over what is known now. A value that is absent leaves the one before. */
  update(id: string | undefined, known: Partial<Known>) {
    runInAction(() => {
      const item = this.#items.get(id ?? "") ?? observable({} as Partial<Known>, {}, { deep: false });
      for (const key of Object.keys(known) as (keyof Known)[]) if (known[key] !== undefined) item[key] = known[key];
      this.#items.set(id ?? "", item);
    });
  }

  /** The reader has changed it themselves: answers that were asked for before don't know of that. */
  change(id: string | undefined, known: Partial<Known>) {
    for (const key of Object.keys(known)) this.#changes.set(`${id} ${key}`, nextMoment());
    this.update(id, known);
  }

  /** Takes over what an answer says, but for what the reader has changed since it was asked for. */
  learn(id: string | undefined, known: Partial<Known>) {
    const news = Object.entries(known).filter(([key]) => isAskedAfter(this.#changes.get(`${id} ${key}`) ?? 0));
    this.update(id, Object.fromEntries(news) as Partial<Known>);
  }

  /** What holds from now on for everything that is known. */
  updateAll(known: Partial<Known>) {
    runInAction(() => {
      for (const id of this.#items.keys()) this.update(id, known);
    });
  }

  /** Counts one up or down where the count is known. It never falls below 0. */
  count(id: string | undefined, key: CountOf<Known>, by = 1) {
    const count = this.getItem(id)?.[key] as number | undefined;
    if (count !== undefined) this.update(id, { [key]: Math.max(0, count + by) } as Partial<Known>);
  }

  /** Forgets everything, for example what held for a reader who has logged out. */
  clear() {
    runInAction(() => this.#items.clear());
  }
}
