/*
 * Serves recommended books, a list for young readers and the tags that a reader prefers.
 * Recommendations come from recommend, which is given the user and the books of their shelf, and
 * go out as cards with a reason. Preferred tags and unwanted books both sit in the object from
 * tasteOf, so a change to it shows in later answers.
 */
import { type Feature, paged } from "../feature.ts";
import { books } from "../library/books.ts";
import { among, both, isOnSale } from "../library/fits.ts";
import { card } from "../library/lists.ts";
import { tagCard, tagNamed } from "../library/tags.ts";
import { recommend, tasteOf } from "../library/taste.ts";
import type { User } from "../users.ts";
import { booksOf } from "./bookshelf.ts";

/** How many books the header and the flow below it bring; the first time the flow brings more. */
const HEADER = 16;
const FLOW = 8;
const FIRST_FLOW = 24;

/**
 * Header and flow each make a call of their own, so one answer with both parts asks recommend
 * twice, for 16 and for 24 books.
 */
const recommended = (user: User, count: number) =>
  recommend(user, booksOf(user), count).map(({ book, reason }) => ({ ...card(book), reason }));

const TASTES = "甜宠 治愈 悬疑 强强 仙侠 破镜重圆 权谋 无限流 重生 校园 电竞 美食".split(" ").map(tagNamed);
/**
 * Handed out in turn: the sixth tag starts again with fan4.
 */
const PAINTS = ["fan4", "fan1", "fan3", "fan2", "year"];
/**
 * Built once, when the module loads, with the hottest first. filter makes a new array, so sorting
 * it leaves the order of books alone.
 */
const forTheYoung = books
  .filter(both(isOnSale, among("classics", "literary", "science")))
  .sort((one, other) => other.heat - one.heat);

export default {
  // 1: both parts, 2: the header, 3: the flow
  "GET /api/v2/bookCity/recommend": ({ query, user }) => ({
    headerInfo:
      query.type === "3"
        ? undefined
        : { title: "猜你喜欢|越读越懂你", count: HEADER, displayNum: 8, items: recommended(user, HEADER) },
    flowInfo:
      query.type === "2"
        ? undefined
        : { title: "为你推荐", items: recommended(user, query.type === "1" ? FIRST_FLOW : FLOW) },
  }),
  "GET /api/v2/bookCity/youthIndex": ({ query, user }) => {
    // Unwanted books are dropped before paging, so that the count and the page borders fit what
    // the reader gets to see.
    const open = forTheYoung.filter(({ id }) => !tasteOf(user).unwanted.has(id));
    // This route calls its page beginIndex. It is set after the spread, so it replaces a pageIndex
    // that the query may also hold.
    const { total, items } = paged(open, { ...query, pageIndex: query.beginIndex });
    return { count: total, items: items.map(card) };
  },
  "GET /api/v2/readPreference/getPreferenceList": ({ user }) => ({
    tagList: TASTES.map((tag, i) => ({
      ...tagCard(tag),
      tagId: String(tag.id),
      imgUrl: `/pictures/medal/${tag.name[0]}/${PAINTS[i % PAINTS.length]}`,
    })),
    userList: tasteOf(user).tags,
  }),
  "POST /api/v2/readPreference/savePreference": ({ body, user }) => {
    tasteOf(user).tags = body.tagIds;
  },
} satisfies Feature;
