import type { Book } from "#components/book_item/book.ts";
import { DioManager } from "#core/http/dio_manager.ts";
import { forgetWithReader, hasLeft, presentReader } from "#core/user/reader.ts";
import { isToday } from "#packages/kt_foundation/date_time.ts";
import { ZqData } from "#packages/zq_data/zq_data.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { api } from "./api.ts";
import { type Feed, FeedCache } from "./feed_cache.ts";
import { deduplicate, isPinned, rotate } from "./rotate.ts";

export interface RecommendLoadResult {
  title: string;
  /** The header's books to show. */
  headerItems: Book[];
  /** The groups of books that were there before. */
  previousGroups: Book[][];
  /** Those that this load has brought, the newest first. */
  newGroups: Book[][];
  /** The service could not be asked: this is what was there before. */
  hasFailed?: boolean;
}

const HALF_HOUR = 1_800_000;
/** With fewer books the header can't take turns. */
const FEW = 12;
const GROUP_SIZE = 8;
const MOST_GROUPS = 9;
/** With fewer books to take the place of another, the header gets more ahead. */
const LOW = 5;

const isDue = (last: Date | undefined) => Date.now() - (last?.getTime() ?? 0) >= HALF_HOUR;
const isOfAnotherDay = (last: Date | undefined) => !!last && !isToday(last);

const nothing = (): Feed => ({ title: "", displayCount: 8, headerItems: [], flowItemsGroup: [] });

function inGroups(books: readonly Book[]) {
  const groups: Book[][] = [];
  for (let at = 0; at < books.length; at += GROUP_SIZE) groups.push(books.slice(at, at + GROUP_SIZE));
  return groups;
}

/**
 * What the reader is recommended: a header whose books take turns, and groups of books below it, which pile up from load
 * to load. The phone keeps it for the next visit.
 */
export class RecommendFeed {
  /** The user whose feed this is. */
  #ktguid = "";
  /** Whose load has begun last. */
  #reader?: string | null;
  #feed = nothing();
  #cache?: FeedCache;
  #displayHeaderItems: Book[] = [];
  /** Waved off from the header. The service may be asked for others before it has heard of that. */
  readonly #unwanted = new Set<string | undefined>();
  #lastUpdateTime?: Date;

  forget() {
    this.#ktguid = "";
    this.#feed = nothing();
    this.#cache = undefined;
    this.#displayHeaderItems = [];
    this.#unwanted.clear();
    this.#lastUpdateTime = undefined;
  }

  /** The first load of a page: asks for what is due. */
  getFirstScreenData = () => this.#getData(false);

  /** Every later one: always asks for something new. */
  getMoreData = () => this.#getData(true);

  /** Never fails: without an answer it gives what is here. */
  async #getData(isWanted: boolean): Promise<RecommendLoadResult> {
    try {
      return await this.#load(isWanted);
    } catch (error) {
      ZqLogger.error(`The recommendations could not be loaded: ${error}`);
      if (DioManager.isOffline) this.#lastUpdateTime = undefined; // nobody was asked, and it is still due
      const { title, headerItems, flowItemsGroup } = this.#feed;
      this.#displayHeaderItems = headerItems.slice(0, Math.max(0, Math.min(headerItems.length - 1, 8)));
      return {
        title,
        headerItems: this.#displayHeaderItems,
        previousGroups: flowItemsGroup,
        newGroups: [],
        hasFailed: true,
      };
    }
  }

  async #load(isWanted: boolean): Promise<RecommendLoadResult> {
    const reader = presentReader();
    const userId = await ZqData.ktguid;
    this.#reader = userId;
    const isOtherUser = (userId ?? "") !== this.#ktguid;
    if (isOtherUser) this.#feed = nothing(); // the last reader's feed must not mix with theirs
    const cache = await FeedCache.open(userId);
    const own = this.#feed;
    const isWhole = own.headerItems.length > 0 && own.flowItemsGroup.length > 0;
    const held = (isWhole ? undefined : cache.read()) ?? own;

    const last = isWanted ? undefined : cache.updateTime;
    const mustRenew = isOtherUser || isOfAnotherDay(last);
    const isExpired = isDue(last);
    this.#lastUpdateTime = last;
    if (isExpired || mustRenew) {
      this.#lastUpdateTime = new Date();
      void cache.putUpdateTime(this.#lastUpdateTime);
    }

    const isEmpty = !held.headerItems.length && !held.flowItemsGroup.length;
    const isHeaderDue = mustRenew || held.headerItems.length < FEW;
    const all = isEmpty ? (await api.getRecommend("all")).data : undefined;
    const header = all?.headerInfo ?? (isHeaderDue ? (await api.getRecommend("header")).data.headerInfo : undefined);
    const isFlowDue = !all && (isExpired || !isHeaderDue);
    const flow = isFlowDue ? (await api.getRecommend("flow")).data.flowInfo.items : [];

    // From here on nothing waits: what the reader has waved off meanwhile is no longer in `held`.
    const newGroups = all ? inGroups(all.flowInfo.items).slice(0, MOST_GROUPS) : flow.length ? [flow] : [];
    const previousGroups = held.flowItemsGroup.slice(0, MOST_GROUPS - newGroups.length);
    const feed: Feed = {
      title: header?.title || held.title,
      displayCount: header?.displayNum ?? held.displayCount,
      headerItems: header?.items.length ? header.items : rotate(held.headerItems, own.displayCount),
      flowItemsGroup: [...newGroups, ...previousGroups],
    };
    void cache.put(feed);
    const headerItems = feed.headerItems.slice(0, feed.displayCount);
    if (userId === this.#reader && !hasLeft(reader)) {
      this.#feed = feed;
      this.#ktguid = userId ?? "";
      this.#cache = cache;
      this.#displayHeaderItems = headerItems;
    } // else somebody else has logged in meanwhile, whose feed must stay theirs
    return { title: feed.title, headerItems, previousGroups, newGroups };
  }

  /** Whether it is time for something new, or another user's turn. */
  async shouldUpdateData() {
    const userId = (await ZqData.ktguid) ?? "";
    return userId !== this.#ktguid || isOfAnotherDay(this.#lastUpdateTime) || isDue(this.#lastUpdateTime);
  }

  /** Takes a book out of the header. Gives the one to show in its place, if there is any. */
  async removeHeaderItem(book: Book) {
    const feed = this.#feed;
    const cache = this.#cache;
    this.#unwanted.add(book.bookId);
    let candidates = this.#candidates(feed.headerItems);
    if (!candidates.length) candidates = this.#candidates(await this.#askForOthers());
    const [replacement] = candidates;
    feed.headerItems = feed.headerItems.filter(({ bookId }) => bookId !== book.bookId); // it may have come twice
    const shown = this.#displayHeaderItems.filter((other) => other !== book);
    this.#displayHeaderItems = replacement ? [...shown, replacement] : shown;
    void cache?.putHeader(feed.headerItems);
    if (candidates.length < LOW) void this.#refill(feed, cache);
    return replacement;
  }

  #candidates(books: readonly Book[]) {
    const shown = new Set(this.#displayHeaderItems.map(({ bookId }) => bookId));
    return deduplicate(books).filter((book) => !isPinned(book) && !shown.has(book.bookId));
  }

  async #askForOthers() {
    const { items } = (await api.getRecommend("header")).data.headerInfo;
    return items.filter(({ bookId }) => !this.#unwanted.has(bookId));
  }

  async #refill(feed: Feed, cache?: FeedCache) {
    try {
      const items = await this.#askForOthers();
      if (!items.length) return;
      feed.headerItems = [...feed.headerItems, ...items];
      await cache?.putHeader(feed.headerItems);
    } catch (error) {
      ZqLogger.error(`The recommendations got no more books: ${error}`); // the next refill asks again
    }
  }

  async removeFlowItem(book: Book) {
    const groups = this.#feed.flowItemsGroup.map((group) => group.filter((other) => other !== book));
    this.#feed.flowItemsGroup = groups.filter((group) => group.length);
    await this.#cache?.putFlow(this.#feed.flowItemsGroup);
  }
}

export const recommendFeed = new RecommendFeed();
forgetWithReader(() => recommendFeed.forget());
