/*
 * Answers searches over the library held in memory. A keyword goes through `find`, which filters
 * books, authors, tags, lists and roles; `suggestions` turns the outcome into a short list of
 * entries, and `cards` into the panels above the books. `results` adds the chosen filters, an
 * order and paging, and decides which panels go with which page. No search is remembered between
 * requests, so a later page runs the whole search again.
 */
import { setTimeout as wait } from "node:timers/promises";
import { type Call, type Feature, paged } from "../feature.ts";
import { type BookList, bookLists } from "../library/book_lists.ts";
import { type Book, bookOf, books } from "../library/books.ts";
import { brief, card } from "../library/lists.ts";
import { authorOf, authors } from "../library/people.ts";
import { ranks } from "../library/ranks.ts";
import { roles } from "../library/roles.ts";
import { tags } from "../library/tags.ts";
import type { User } from "../users.ts";
import { followedAuthors } from "./follows.ts";
import { conditions, fitsChoice } from "./tags.ts";

/** This word finds every kind of thing and all books, the other one card alone. A word that is in no name finds nothing. */
const ALL = "全部";
/**
 * `results` checks this word before it calls `find`; the other operations search for it like any
 * other word.
 */
const ONE = "单张";
/**
 * Has to be typed in full, whereas a name is also found by a part of it.
 */
const GIFT_CODE = "墨柚读书季";
/** Suggested behind the name of a tag: its finished books. */
const FINISHED = "完结";

/**
 * Used twice: as the hot list itself, and as the pool of further words to try in card 12. The
 * words are split at spaces, so none may contain one.
 */
const HOT = "先婚后爱 长夜有灯 无限流 破镜重圆 悬疑 美食 治愈 权谋 星际 电竞 种田".split(" ");
const SEARCHED = "将军她不想和亲 一品仵作 仙侠 快穿 短篇 沈昭宁 重生 纯爱 甜宠".split(" ");
/**
 * Dealt out in turn by `i % 5`: of the nine words in SEARCHED, the first three and the sixth to
 * eighth get a label, the fourth, fifth and ninth a blank.
 */
const LABELS = ["热", "新", "荐", "", ""];

/**
 * Keyed by the `type` of the query. A product weighs both factors: under 2, heat 0.5 at price 30
 * gives 15 and stands before heat 0.9 at price 10, which gives 9. Order 4 is the one that rises,
 * least quiet first.
 */
const ORDERS: Record<string, (a: Book, b: Book) => number> = {
  1: (a, b) => b.heat - a.heat,
  2: (a, b) => b.heat * b.price - a.heat * a.price,
  3: (a, b) => b.heat * b.words - a.heat * a.words,
  4: (a, b) => a.quiet - b.quiet,
};

/** Answers come late and out of order, as they do on a phone. */
const linger = () => wait(50 + 750 * Math.random());

function find(keyword = "") {
  // Every string includes the empty one, so without the first check a missing keyword would match
  // everything.
  const fits = (name: string) => keyword !== "" && (keyword === ALL || name.includes(keyword));
  // Undoes the suggestion of type 8: 甜宠完结 leads back to the tag 甜宠, if there is one, and `books`
  // then holds its finished books. The other fields still look for the whole keyword.
  const finished = tags.find(({ name }) => name + FINISHED === keyword);
  return {
    books: finished
      ? books.filter((book) => book.finished && finished.fits(book))
      : books.filter(({ name, author, tags }) => fits(name) || fits(author) || tags.some(fits)),
    titles: books.filter(({ name }) => fits(name)),
    authors: authors.filter(({ name }) => fits(name)),
    tags: tags.filter(({ id, name }) => id > 0 && fits(name)),
    lists: bookLists.filter(({ name }) => fits(name)),
    roles: roles.filter(({ name }) => fits(name)),
    hasGift: keyword === ALL || keyword === GIFT_CODE,
  };
}

type Found = ReturnType<typeof find>;

/**
 * `more` is spread last, so it can add fields or replace the common ones; left out, it adds
 * nothing.
 */
const suggestion = (type: number, id: unknown, name: string, more?: object) => ({
  id: String(id),
  name,
  type,
  ...more,
});

/**
 * The caps add up to at most 22 entries. A tag can appear twice, as itself and with FINISHED
 * behind its name; the second form is a keyword that `find` understands.
 */
function suggestions(found: Found) {
  const activity = { desc: "正在进行的活动", linkUrl: "/rank" };
  return [
    ...found.titles
      .slice(0, 8)
      .map(({ id, name }) => suggestion(1, id, name, { intelliRecomInfoStr: `service_${id}` })),
    ...found.authors.slice(0, 2).map(({ authorId, name }) => suggestion(2, authorId, name)),
    ...found.tags.slice(0, 2).map(({ id, name }) => suggestion(3, id, name)),
    ...found.lists.slice(0, 2).map(({ id, name }) => suggestion(4, id, name)),
    ...found.roles.slice(0, 2).map(({ id, name }) => suggestion(5, id, name)),
    ...(found.hasGift ? [suggestion(6, 1, GIFT_CODE), suggestion(7, 1, "读书季", activity)] : []),
    ...found.tags.slice(0, 4).map(({ id, name }) => suggestion(8, id, name + FINISHED)),
  ];
}

/**
 * `count` is the number of lists that were found, while `bookCount` belongs to this one list.
 */
const bookListCard = ({ id, name, about, books }: BookList, count: number) => ({
  cardType: 15,
  cardInfo: {
    bookListId: id,
    bookListName: name,
    bookListDesc: about,
    bookCount: books.length,
    bookListCnt: count,
  },
  items: books.map(card),
});

/** What stands above the books. */
function cards(found: Found, keyword: string, user: User) {
  // Just the first match of each kind gets a panel; without a match the variable is undefined and
  // its panel drops out below.
  const [tag] = found.tags;
  const [author] = found.authors;
  const [role] = found.roles;
  const [list] = found.lists;
  const ofTag = tag ? books.filter(tag.fits) : [];
  const ofAuthor = author ? books.filter((book) => book.author === author.name) : [];
  const gift = { commandId: 1, commandType: 2, commandWord: GIFT_CODE, desc: "兑换后可免费读七天" };
  const covers = books.slice(0, 3).map(({ id }) => id);
  const banner = `/pictures/banner/blossom/686x232?${new URLSearchParams({ title: "读书季", note: "好书免费读" })}`;
  // Conditions that fail leave false, 0 or undefined in the array, and the closing
  // `filter(Boolean)` removes them.
  return [
    found.hasGift && {
      cardType: 1001,
      cardInfo: { ...gift, bookName: books[0]!.name, bookCoverList: covers, isMember: 0 },
    },
    found.hasGift && { cardType: 1002, cardInfo: { title: "读书季", imageUrl: banner, linkUrl: "/rank" } },
    found.titles.length && {
      cardType: 1,
      items: [card(found.titles.find(({ name }) => name === keyword) ?? found.titles[0]!)],
    },
    tag && {
      cardType: 3,
      cardInfo: {
        tagId: String(tag.id),
        tagName: tag.name,
        tagDesc: `${tag.name}的好故事都在这里`,
        total: ofTag.length,
        totalStr: String(ofTag.length),
      },
      items: ofTag.slice(0, 6).map(card),
    },
    author && {
      cardType: 4,
      cardInfo: {
        avatar: `/pictures/avatar/${author.name}`,
        summary: `写过${ofAuthor.length}本书，最喜欢听读者讲自己的故事。`,
        authorName: author.name,
        authorId: author.authorId,
        userId: authorOf(author.name).id,
        isCollect: followedAuthors(user).has(author.authorId!) ? 1 : 0,
        total: ofAuthor.length,
        totalStr: String(ofAuthor.length),
      },
      items: ofAuthor.slice(0, 4).map(card),
    },
    role && {
      cardType: 5,
      total: 1,
      cardInfo: { roleId: String(role.id), roleName: role.name, summary: role.about },
      items: [card(bookOf(role.bookId))],
    },
    list && bookListCard(list, found.lists.length),
    found.books.length && {
      cardType: 12,
      cardInfo: { recWords: HOT.filter((word) => word !== keyword).slice(0, 6) },
    },
  ].filter(Boolean);
}

async function results({ query, user }: Call) {
  const { keyword = "", origin, type = "1" } = query;
  await linger();
  if (keyword === ONE) return { isLast: 1, cards: [{ cardType: 1, items: [card(books[0]!)] }], conditions };
  const found = find(keyword);
  // Filters and order touch the rows alone. `cards` gets the unfiltered `found`, so the totals on
  // its panels stay the same whatever the reader has chosen.
  const page = paged(found.books.filter(fitsChoice(query)).sort(ORDERS[type] ?? ORDERS[1]), query);
  const rows = { cardType: 0, items: page.items.map(card) };
  if (origin === "2") return { isLast: page.isLast, cards: [rows] };
  // Panels belong to the first page in the default order; otherwise they would come back on later
  // pages or after a change of order.
  const isStart = page.pageIndex === 1 && type === "1";
  const others = books.filter(({ heat }) => heat > 0.97).slice(0, 4);
  const advice = { cardType: 11, cardInfo: { reason: "大家还在看" }, items: others.map(card) };
  // The advice closes the last page, but not an empty result. Without hits the filters are left
  // out too, and the row card stays with no items.
  return {
    isLast: page.isLast,
    cards: [...(isStart ? cards(found, keyword, user) : []), rows, ...(page.isLast && page.total ? [advice] : [])],
    conditions: page.total ? conditions : [],
  };
}

export default {
  "GET /api/v1/search/getHot": () => {
    const { id, name } = ranks[0]!;
    return {
      recommend: "将军她不想和亲",
      hot: HOT,
      rank: `/rank?rankId=${id}&rankName=${name}`,
      hotSearchs: SEARCHED.map((word, i) => ({ word, showLabel: LABELS[i % LABELS.length] })),
    };
  },
  "GET /api/v2/search/getAssociation": async ({ query: { keyword } }) => {
    // The keyword goes back with the answer, so that a late answer can be matched to the text it
    // was asked for.
    await linger();
    return { keyword, items: suggestions(find(keyword)) };
  },
  "GET /api/v3/search/getResult": results,
  "GET /api/v1/bookList/search": async ({ query: { keyword } }) => {
    // Lists are not paged: `total` is the length of `items`, and 0 when no keyword came.
    await linger();
    const { lists } = find(keyword);
    return {
      total: lists.length,
      items: lists.map(({ id, name, owner, books, collected }) => ({
        bookListId: id,
        bookListName: name,
        ownerName: owner,
        collectCntStr: brief(collected),
        bookCntStr: String(books.length),
        bookCoverList: books.slice(0, 3).map(({ id }) => id),
      })),
    };
  },
} satisfies Feature;
