/*
 * Serves the two halves of the store, each as two scenes loaded by separate requests, and a paged
 * list of new books. The `type` of the query becomes a filter through `halfOf`, and that filter
 * runs through the sections and ranks of a scene, joined with narrower ones where needed.
 */
import { type Feature, paged } from "../feature.ts";
import { books } from "../library/books.ts";
import { both, type Fits, halfOf, isFinished, isFree, isNew } from "../library/fits.ts";
import { card, chosen, section } from "../library/lists.ts";
import { rankRecord } from "../library/ranks.ts";
import { LOVE, PURE_LOVE } from "../library/tags.ts";
import { untilMidnight } from "../library/time.ts";

/**
 * The ranks come out in the order of `ids`, all limited to the same half and tag.
 */
const ranksOf = (title: string, half: Fits, tagId: number, ids: string[]) =>
  section(
    title,
    ids.map((id) => rankRecord(id, { count: 10, tagId, fits: half })),
  );

function first(type?: string) {
  const half = halfOf(type);
  // Page, tabs and tag are chosen together so that they cannot drift apart; a type other than "2",
  // or none, gives the first half. The top ranks below take the tag negated, -10304, the donation
  // ranks as it is.
  const [page, tabs, tag] = type === "2" ? (["plove", PURE_LOVE, 10305] as const) : (["love", LOVE, 10304] as const);
  return {
    topRankInfo: ranksOf("热门榜单", half, -tag, ["Popularity", "NewBook_Ability", "Finish_Gold"]),
    pureLoveTags: tabs.map(({ id, title, name }) => ({ id, name: title, linkUrl: `/store/${page}?name=${name}` })),
    editorBooks: chosen("主编力荐", 13, half, "往期"),
    praiseBooks: chosen("口碑佳作", 12, half, "往期"),
    limitFreeBooks: { ...chosen("限时免费", 4, both(half, isFree)), endTime: untilMidnight(), noFreeBooks: 0 },
    donateRanks: ranksOf("打赏榜单", half, tag, ["Donate", "Month_Ticket"]),
    jumpExtraInfo: { finishType: 1, limitHasFreeBooks: 1 },
  };
}

function second(type?: string) {
  const half = halfOf(type);
  const news = chosen("新书上架", 12, both(half, isNew));
  // Looks the book up by its id, since the items at hand are cards rather than books.
  const isFreeBook = (bookId: string) => books.some(({ id, free }) => id === bookId && free);
  return {
    newBooks: { ...news, items: news.items.map((book: any) => ({ ...book, isFreeBook: isFreeBook(book.bookId) })) },
    finishBooks: chosen("完结精选", 12, both(half, isFinished)),
    themeBooks1: chosen("深夜勿点", 5, half, "往期推荐"),
    themeBooks2: chosen("笑出声的那种", 5, half, "往期推荐"),
    themeBooks3: chosen("哭湿一包纸巾", 5, half, "往期推荐"),
    hardWorkRanks: ranksOf("勤更榜单", half, type === "2" ? 10305 : 10304, ["Hard_Work", "Red_Bean"]),
  };
}

export default {
  "GET /api/v1/bookCity/getTabStaticInfo": ({ query }) => (query.scene === "2" ? second : first)(query.type),
  "GET /api/v1/bookCity/getNewBookReadInfo": ({ query }) => {
    // `filter` makes a new array, so sorting it leaves `books` alone. The lowest age comes first.
    const list = books.filter(both(halfOf("1"), ({ offSale }) => !offSale)).sort((a, b) => a.age - b.age);
    const page = paged(list, query);
    // The section is spread last, so its value wins wherever both have a key.
    return { ...page, ...section("新书抢先读", page.items.map(card)) };
  },
} satisfies Feature;
