import { observable, runInAction } from "mobx";
import { forgetWithReader } from "#core/user/reader.ts";
import { askedAt, nextMoment } from "./asked.ts";

type CountOf<Known> = { [K in keyof Known]-?: NonNullable<Known[K]> extends number ? K : never }[keyof Known];

/**
 * A normalized store: what several pages show of the same thing, kept once for each id, so that a change made on one
 * page shows on every page. A view that reads one value follows that value alone, also before anybody knows it.
 *
 *     export const postStore = new BaseStore<{ isLiked: boolean; likeCount: number }>();
 */
export class BaseStore<Known extends object> {
  readonly #items = observable.map<string, Partial<Known>>([], { deep: false });
  /** When each value was changed by the reader, or asked for by the request that told it; by id and key. */
  readonly #moments = new Map<string, number>();

  constructor() {
    forgetWithReader(() => this.#moments.clear());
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

  /** The reader has changed it themselves: answers to earlier requests don't know of that, and leave it as it is. */
  change(id: string | undefined, known: Partial<Known>) {
    this.#take(id, known, nextMoment());
  }

  /** Takes over what an answer says, but for what the reader or a newer answer has changed since it was asked for. */
  learn(id: string | undefined, known: Partial<Known>) {
    this.#take(id, known, askedAt());
  }

  #take(id: string | undefined, known: Partial<Known>, moment: number) {
    const news = Object.entries(known).filter(([key, value]) => {
      const place = `${id} ${key}`;
      const isNews = value !== undefined && moment >= (this.#moments.get(place) ?? 0);
      if (isNews) this.#moments.set(place, moment);
      return isNews;
    });
    this.update(id, Object.fromEntries(news) as Partial<Known>);
  }

  /** What holds from now on for everything that is known. */
  updateAll(known: Partial<Known>) {
    runInAction(() => {
      for (const id of this.#items.keys()) this.update(id, known);
    });
  }

  /** The reader has added one, or taken one away: counts it where the count is known. It never falls below 0. */
  count(id: string | undefined, key: CountOf<Known>, by = 1) {
    const count = this.getItem(id)?.[key] as number | undefined;
    if (count !== undefined) this.change(id, { [key]: Math.max(0, count + by) } as Partial<Known>);
  }

  /** Forgets everything, for example what held for a reader who has logged out. */
  clear() {
    this.#moments.clear();
    runInAction(() => this.#items.clear());
  }
}
