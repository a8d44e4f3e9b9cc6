/*
 * Serves the pages on which books are browsed by tag: an index of tag groups, and a filtered,
 * sorted and paged list for one tag. A single table of filters yields both the labels sent out and
 * the tests run on the books, so a choice travels as its position in that table. A list request
 * looks its tag up first; then detail joins the tests of the tag, the second tag and the filters
 * before it sorts and pages.
 */
import { type Call, type Feature, paged, Refusal } from "../feature.ts";
import { type Book, books } from "../library/books.ts";
import { both, type Fits, isFinished, isFree, isMemberFree, isSerial } from "../library/fits.ts";
import { card } from "../library/lists.ts";
import { groups, subTagsOf, type Tag, tagCard, tagCards, tagOf } from "../library/tags.ts";

/** A row of choices: its title and key, and each choice with the test or the order that it stands for. */
const FILTERS: [title: string, key: string, choices: Record<string, Fits>][] = [
  [
    "更新",
    "sortTime",
    {
      全部: () => true,
      // The spans overlap: a book quiet for 2 days passes this test and the two below.
      三日内: ({ quiet }) => quiet < 3,
      七日内: ({ quiet }) => quiet < 7,
      一月内: ({ quiet }) => quiet < 30,
    },
  ],
  [
    "字数",
    "size",
    {
      // A lower bound belongs to its range: 300,000 words fall in the second, 1,000,000 in the
      // last.
      全部: () => true,
      "30万以下": ({ words }) => words < 300_000,
      "30-100万": ({ words }) => words >= 300_000 && words < 1_000_000,
      "100万以上": ({ words }) => words >= 1_000_000,
    },
  ],
  ["状态", "finishOrVip", { 全部: () => true, 连载: isSerial, 完结: isFinished, 免费: isFree, 会员精品: isMemberFree }],
];
const ORDERS: Record<string, (a: Book, b: Book) => number> = {
  综合: (a, b) => b.heat - a.heat,
  // Heat weighted by length: heat 0.5 with 400,000 words (200,000) comes before heat 0.9 with
  // 200,000 (180,000).
  最热: (a, b) => b.heat * b.words - a.heat * a.words,
  字数: (a, b) => b.words - a.words,
  最新: (a, b) => a.quiet - b.quiet,
};

const condition = (title: string, key: string, labels: string[], first = 0) => ({
  title,
  key,
  defaultValue: first,
  items: labels.map((label, i) => ({ label, value: first + i })),
});

/** What a list of books offers to be narrowed by, and the test of what a query has chosen. */
export const conditions = FILTERS.map(([title, key, choices]) => condition(title, key, Object.keys(choices)));
/**
 * A missing value means 0, the first choice. One that is no position in the row finds no test, and
 * that filter lets all books through. With size=2 the third choice applies, "30-100万".
 */
export const fitsChoice = (query: Call["query"]) =>
  both(...FILTERS.map(([, key, choices]) => Object.values(choices)[Number(query[key] ?? 0)] ?? (() => true)));

function detail(tag: Tag, query: Call["query"]) {
  const second = subTagsOf(tag);
  const other = tagOf(query.secondTagId);
  // A second tag from outside the sub-tags goes in front, so that the choice in force is still
  // among the labels offered.
  if (other && other !== tag && !second.includes(other)) second.unshift(other);
  // Orders count from 1, as their condition does: 3 takes index 2, 字数, while 0 or 9 finds nothing
  // and falls back to 综合.
  const order = Object.values(ORDERS)[Number(query.orderBy ?? 1) - 1] ?? ORDERS.综合;
  // The filter makes a new array, so sorting it leaves the shared books in their order.
  const list = books.filter(both(tag.fits, other?.fits ?? (() => true), fitsChoice(query))).sort(order);
  const page = paged(list, query);
  return {
    ...page,
    tagId: tag.id,
    tagName: tag.name,
    items: page.items.map(card),
    conditions: [
      {
        title: "标签",
        key: "secondTagId",
        defaultValue: 0,
        items: [{ label: "全部", value: 0 }, ...second.map(({ id, name }) => ({ label: name, value: id }))],
      },
      ...conditions,
      condition("排序", "orderBy", Object.keys(ORDERS), 1),
    ],
    tips: tag.id === -20000 ? { free: "限免书籍每日零点更新" } : {},
  };
}

/** A tag whose second page fails at every other try: how lists look then. */
const UNSTEADY = "短篇";
let tries = 0;

export default {
  "GET /api/v1/tag/index": ({ query }) => {
    const group = groups.find(({ id }) => id === Number(query.tagId)) ?? groups[0]!;
    return {
      oneLevelTagList: groups.map(({ id, name }) => ({ tagId: id, tagName: name })),
      tagId: group.id,
      tagName: group.name,
      tagList: group.tags.map(tagCard),
      hotTagInfo: { title: "热门标签", items: tagCards("甜宠 悬疑 破镜重圆 强强 治愈 权谋") },
      recommendTagInfo: { title: "为你推荐", items: tagCards("先婚后爱 无限流 美食 群像 暗恋 仙侠") },
    };
  },
  "GET /api/v2/tag/list": ({ query }) => {
    const tag = tagOf(query.tagId);
    if (!tag) throw new Refusal(404, "这个标签不见了");
    // The counter stands last, so only requests for page 2 of this tag raise it: the first finds 0
    // and fails, the second finds 1 and passes.
    if (tag.name === UNSTEADY && query.pageIndex === "2" && tries++ % 2 === 0)
      throw new Refusal(500, "稍后再试", false);
    return detail(tag, query);
  },
} satisfies Feature;
