import { Book } from "#components/book_item/book.ts";
import { by, extras, type Field, int, rawList, text } from "#core/model/decode.ts";
import { HiveManager } from "#core/storage/hive_manager.ts";
import type { Box } from "#platform/box_store.ts";

/** What a reader was recommended. */
export interface Feed {
  /** Of the header. */
  title: string;
  /** How many of the header's books are shown at a time. */
  displayCount: number;
  /** Every book that the header has, in the order in which they take turns. */
  headerItems: Book[];
  /** The books below the header as they came, the newest group first. */
  flowItemsGroup: Book[][];
}

const KEYS = {
  title: "-RecommendHeaderTitleDbIdentifier",
  displayCount: "-RecommendHeaderItemsDisplayCountDbIdentifier",
  headerItems: "-RecommendHeaderItemsDbIdentifier",
  updateTime: "-RecommendLastUpdateTimeDbIdentifier",
  flowItemsGroup: "-RecommendFlowItemsDbIdentifier",
};

const toJson = (books: readonly Book[]) => books.map((book) => book.toJson());
/** Those that can be read. */
const books = extras(Book).or([]);
const groups = by((found) =>
  rawList
    .or([])
    .read(found, {})
    .map((group) => books.read(group, {})),
);

/** The feed that the phone keeps for one reader, whoever reads by the time that something is written. */
export class FeedCache {
  readonly #box: Box;
  readonly #userId: string | null;

  private constructor(box: Box, userId: string | null) {
    this.#box = box;
    this.#userId = userId;
  }

  static async open(userId: string | null | undefined) {
    return new FeedCache(await HiveManager.recommendBox, userId ?? null);
  }

  #key(name: keyof typeof KEYS) {
    return `${this.#userId}${KEYS[name]}`;
  }

  #get<T>(name: keyof typeof KEYS, field: Field<T>) {
    return this.#box.getIfReady(this.#key(name), field);
  }

  /** When the feed was last found to be due for something new. */
  get updateTime() {
    const time = this.#get("updateTime", int);
    return time === undefined ? undefined : new Date(time);
  }

  async putUpdateTime(time: Date) {
    await this.#box.put(this.#key("updateTime"), time.getTime());
  }

  /** Nothing unless all of it is there. */
  read(): Feed | undefined {
    const feed = {
      title: this.#get("title", text.or("")),
      displayCount: this.#get("displayCount", int.or(8)),
      headerItems: this.#get("headerItems", books),
      flowItemsGroup: this.#get("flowItemsGroup", groups),
    };
    return feed.title && feed.headerItems.length && feed.flowItemsGroup.length ? feed : undefined;
  }

  async put({ title, displayCount, headerItems, flowItemsGroup }: Feed) {
    await Promise.all([
      this.#box.put(this.#key("title"), title),
      this.#box.put(this.#key("displayCount"), displayCount),
      this.putHeader(headerItems),
      this.putFlow(flowItemsGroup),
    ]);
  }

  async putHeader(books: readonly Book[]) {
    await this.#box.put(this.#key("headerItems"), toJson(books));
  }

  async putFlow(groups: readonly Book[][]) {
    const key = this.#key("flowItemsGroup");
    await (groups.length ? this.#box.put(key, groups.map(toJson)) : this.#box.delete(key));
  }

  async clear() {
    await this.#box.delete(...(Object.keys(KEYS) as (keyof typeof KEYS)[]).map((name) => this.#key(name)));
  }
}
