/*
 * Serves the store's list pages: finished, free, new, published and serial books. An operation
 * first derives one filter from the query and then reuses it for its sections, ranks or paged
 * list, so that all of them agree. Two things outlive a request: the counter behind the choice of
 * publications, and the list of serials, sorted once on loading. Books a reader has turned down
 * are kept in their taste and left out of publications.
 */
import { type Call, type Feature, paged } from "../feature.ts";
import { ads } from "../library/ads.ts";
import { type Book, books } from "../library/books.ts";
import {
  among,
  both,
  halfOf,
  isFinished,
  isFree,
  isMemberFree,
  isNew,
  isOnSale,
  isPublished,
  isSerial,
} from "../library/fits.ts";
import { card, choose, chosen, section } from "../library/lists.ts";
import { bought, offer } from "../library/prices.ts";
import { placeCard, ranked, rankRecord } from "../library/ranks.ts";
import { tagCard, tagCards, tagOf } from "../library/tags.ts";
import { tasteOf } from "../library/taste.ts";
import { untilMidnight } from "../library/time.ts";
import type { User } from "../users.ts";

/** Finished books of a half of the store, or its finished short stories. */
const finishedOf = ({ operationTagType, type }: Call["query"]) =>
  operationTagType === "0" ? among("short") : both(halfOf(type), isFinished);

/**
 * Least quiet first. It stands above `NEW_ORDERS` and `serials` because both use it while the
 * module loads.
 */
const latest = (a: Book, b: Book) => a.quiet - b.quiet;
/** The orders of new books: most read, last updated, last begun. */
const NEW_ORDERS = [(a: Book, b: Book) => b.heat - a.heat, latest, (a: Book, b: Book) => a.age - b.age];
/**
 * Computed a single time, so a book that changes later keeps its place here until a restart. Both
 * serial operations page through this list and therefore agree on the order.
 */
const serials = books.filter(both(isSerial, isMemberFree, isOnSale)).sort(latest);

/**
 * Shared by all users. After "publication 49" the names start again at 0; one request for the page
 * uses up two of them, so the round takes 25 requests.
 */
let drawn = 0; // publications come in ever new handfuls

function published(count: number, user: User) {
  // Checked before the choice, so unwanted books do not use up places in the handful.
  const isWanted = ({ id }: Book) => !tasteOf(user).unwanted.has(id);
  return choose(`publication ${drawn++ % 50}`, count, both(isPublished, isWanted)).map(card);
}

export default {
  "GET /api/v2/bookCity/finishedStaticInfo": ({ query, user }) => {
    // With an `operationTagType` of "0" these are short stories, while the page name and rank tag
    // below still go by `type`.
    const fits = finishedOf(query);
    const parent = query.type === "2" ? -31002 : -31001;
    // One set of options for the three ranks; `fits` in it keeps them to the same books as the
    // sections.
    const options = { count: 10, period: 4, tagId: query.type === "2" ? -10305 : -10304, fits };
    return {
      pageName: query.type === "2" ? "pureLoveFinished" : "loveFinished",
      hotTagList: [...tagCards("治愈 甜宠 虐恋 强强 权谋"), { ...tagCard(tagOf(parent)!), tagName: "全部完结" }],
      selectBooksInfo: chosen("精选完结", 8, fits, "往期"),
      goodBooksInfo: chosen("口碑完结", 4, fits, "往期"),
      hotFinishBooksInfo: chosen("热门完结", 4, fits, "往期"),
      halfPriceBooksInfo: section(
        "半价购书",
        choose("半价购书", 6, fits).map((book) => offer(book, bought(user))),
        "每日更新",
      ),
      ranksInfo: section(
        "完结榜单",
        ["Finish_Gold", "ct_zq", "ZeroRadod_HotSale"].map((id) => rankRecord(id, options)),
      ),
      themeBooks1Info: chosen("一口气读完", 5, fits, "往期推荐"),
      themeBooks2Info: chosen("值得二刷", 5, fits, "往期推荐"),
    };
  },
  "GET /api/v2/bookCity/finishedRankInfo": ({ query }) => {
    // Pages the ranked places first and makes cards of the current page alone.
    const page = paged(ranked("Finish_Gold", 4, finishedOf(query)), query, 10);
    const rank = { rankId: "Finish_Gold", rankName: "完结榜", rankPeriod: 4, tagId: -1, subTagId: 0 };
    // `rank` comes last, so its fixed fields win over equal keys from the page or section.
    return { ...page, ...section("完结好书", page.items.map(placeCard), "完整榜单"), ...rank };
  },
  "GET /api/v2/bookCity/free": ({ query }) => {
    // Every section of this page starts from this filter; the last one narrows it further to
    // finished books.
    const fits = both(halfOf(query.type), isFree);
    return {
      pageName: "free",
      actList: ads(686, 232).slice(7, 10),
      limitFreeBooksInfo: { ...chosen("限时免费", 8, fits), endTime: untilMidnight() },
      newFreeBooksInfo: chosen("新书免费", 5, fits),
      themeBooks1Info: chosen("熬夜也要看完", 6, fits),
      themeBooks2Info: chosen("读者强推", 4, fits),
      themeBooks3Info: chosen("通勤路上", 4, fits),
      themeBooks4Info: chosen("轻松一刻", 4, fits),
      finishFreeBooksInfo: chosen("免费完结", 8, both(fits, isFinished)),
    };
  },
  "GET /api/v2/bookCity/newBookStaticInfo": ({ query }) => {
    const fits = both(halfOf(query.type), isNew);
    return {
      pageName: query.type === "2" ? "pureLoveNewBook" : "loveNewBook",
      hotBooksInfo: chosen("热门新书", 8, fits, "往期"),
      newBooksInfo: chosen("新鲜上架", 6, fits, "往期"),
      themeBooks1Info: chosen("新人新作", 5, fits, "往期推荐"),
    };
  },
  "GET /api/v2/bookCity/newBookRankInfo": ({ query }) => {
    // A wider net than `isNew`, used by the page above: here the bound on age is written out, and
    // books must be on sale.
    const list = books.filter(both(halfOf(query.type), isOnSale, ({ age }) => age < 400));
    // `rankType` counts from 1, so "2" takes the second order, by last update. Sorting in place is
    // fine as `list` is a fresh array.
    const page = paged(list.sort(NEW_ORDERS[Number(query.rankType) - 1]), query);
    return { rankType: Number(query.rankType), ...page, items: page.items.map(card) };
  },
  "GET /api/v2/bookCity/publication": ({ user }) => ({
    todayRecommend: { title: "今日推荐", displayNum: 8, items: published(14, user) },
    moreRecommendBook: { title: "更多好书", items: published(16, user) },
    hotTagList: tagCards("文学 古典 经典 散文 世情 志怪"),
  }),
  "POST /api/v1/bookCity/recommendNeg": ({ body, user }) => {
    // Takes effect with the next handful that `published` draws; sections elsewhere on these pages
    // do not look at it.
    tasteOf(user).unwanted.add(body.bookId);
  },
  "GET /api/v1/bookCity/serialIndex": ({ query }) => ({
    memberGoldRankBooks: section(
      "会员金榜",
      ranked("yup_zq_hyyd_a", 2, both(isSerial, isMemberFree)).slice(0, 8).map(placeCard),
      "",
    ),
    recentUpdateBooks: section("最近更新", paged(serials, query).items.map(card), "全部精品"),
  }),
  "GET /api/v1/bookCity/recentUpdateBooks": ({ query }) => {
    // Continues the section of recent updates in `serialIndex`, which pages the same list.
    const page = paged(serials, query);
    return { ...page, items: page.items.map(card) };
  },
} satisfies Feature;
