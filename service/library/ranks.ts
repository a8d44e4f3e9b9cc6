/*
 * Makes up the rankings of books that pages show. A table describes each rank, and `ranked` turns
 * an entry into an ordered list by mixing a book's heat with a seeded roll, so no standings are
 * stored between calls. `rankRecord` cuts that list to a section and has `placeCard` merge each
 * place with the card of its book.
 */
import { Dice } from "../dice.ts";
import { type Book, books } from "./books.ts";
import { both, type Fits, isFinished, isFree, isNew, isOnSale, isSerial, isWebNovel } from "./fits.ts";
import { brief, card } from "./lists.ts";

export interface Rank {
  id: string;
  name: string;
  /** Ranks of one group stand together. */
  group: number;
  description: string;
  periods: readonly number[];
  /** What is counted: the key of the mark beside each score; "like" lists authors in place of books. */
  score?: "popularity" | "monthticket" | "time" | "money" | "redbean" | "words" | "like";
  isPast?: boolean;
  /**
   * Narrows the rank further, on top of `isOnSale` and the filter that the caller passes.
   */
  fits?: Fits;
}

export const PERIODS: Record<number, { name: string; description: string }> = {
  1: { name: "日", description: "每日零点更新，统计昨日数据" },
  2: { name: "周", description: "每周一更新，统计最近七天" },
  3: { name: "月", description: "" },
  4: { name: "总", description: "自上架以来的累计成绩" },
};

/**
 * The first entry doubles as the fallback of `ranked` for an unknown id, so moving it changes what
 * such a request gets.
 */
export const ranks: Rank[] = [
  {
    id: "yup_zq_hyyd_a",
    name: "会员榜",
    group: 1,
    description: "会员读得最多的书",
    periods: [2, 3],
    score: "time",
    isPast: true,
  },
  {
    id: "Popularity",
    name: "人气榜",
    group: 1,
    description: "按阅读人数排名",
    periods: [1, 2, 3],
    score: "popularity",
  },
  {
    id: "NewBook_Ability",
    name: "新书榜",
    group: 1,
    description: "上架四个月以内的新书",
    periods: [2, 3],
    score: "popularity",
    fits: isNew,
  },
  { id: "Finish_Gold", name: "完结榜", group: 1, description: "一口气读完的好书", periods: [2, 4], fits: isFinished },
  {
    id: "Month_Ticket",
    name: "月票榜",
    group: 2,
    description: "读者用月票投出来的书，每月一日清零",
    periods: [3],
    score: "monthticket",
    isPast: true,
  },
  {
    id: "Donate",
    name: "打赏榜",
    group: 2,
    description: "最舍得为它花钱的读者选出来的书",
    periods: [2, 3, 4],
    score: "money",
  },
  { id: "Red_Bean", name: "红豆榜", group: 2, description: "收到红豆最多的书", periods: [2], score: "redbean" },
  {
    id: "Hard_Work",
    name: "勤更榜",
    group: 3,
    description: "一天不更新就浑身难受的作者们",
    periods: [2, 3],
    score: "words",
    isPast: true,
    fits: isSerial,
  },
  { id: "Author_Like", name: "作者榜", group: 3, description: "最受喜爱的作者", periods: [], score: "like" },
  {
    id: "ZeroRadod_NewBook",
    name: "免费榜",
    group: 1,
    description: "不花一分钱也能读的新书",
    periods: [2],
    fits: isFree,
  },
  { id: "ct_zq", name: "长读榜", group: 1, description: "完结多年仍有人读的书", periods: [4], fits: isFinished },
  { id: "ZeroRadod_HotSale", name: "热销榜", group: 3, description: "订阅最多的书", periods: [1, 2] },
  { id: "Hot_Book", name: "一品红文榜", group: 4, description: "编辑部每周选出的红文", periods: [] },
];

/**
 * The score that a worth of 1 would give. Each `score` key of a rank needs an entry here, because
 * `ranked` looks it up without a check.
 */
const UNITS = {
  popularity: 900_000,
  monthticket: 60_000,
  time: 400_000,
  money: 300_000,
  redbean: 80_000,
  words: 90_000,
  like: 500_000,
};

interface Place {
  book: Book;
  rankNum: number;
  /**
   * Missing for ranks that have no `score`, such as Finish_Gold.
   */
  score?: string;
}

/** The books of a rank in their order; `issue` tells one day, week or month from another. */
export function ranked(id: string, period = 0, fits: Fits = isWebNovel, issue = ""): Place[] {
  const { score, fits: belongs = isOnSale } = ranks.find((rank) => rank.id === id) ?? ranks[0]!;
  // Heat 0.8 and roll 0.4 give 0.6; the fourth power below then makes 900,000 into 116,640. The
  // seed holds the period and the issue, so each of them gets its own order.
  const worth = ({ id: bookId, heat }: Book) => heat * 0.5 + new Dice([bookId, id, period, issue].join()).roll() * 0.5;
  // Used only for "like": as the filter runs after the sort, an author stays with their best
  // placed book. Places are numbered after that, which leaves no gaps.
  const authors = new Set<string>();
  return books
    .filter(both(isOnSale, fits, belongs))
    .map((book) => ({ book, worth: worth(book) }))
    .sort((a, b) => b.worth - a.worth)
    .filter(({ book: { author } }) => score !== "like" || (!authors.has(author) && authors.add(author)))
    .map(({ book, worth }, i) => ({ book, rankNum: i + 1, score: score && brief(UNITS[score] * worth ** 4) }));
}

/** The record of a book in a rank. */
export const placeCard = ({ book, rankNum, score }: Place) => ({
  ...card(book),
  rankNum,
  sortStr: score,
  authorLogo: `/pictures/avatar/${book.authorId}`,
  authorBookNum: books.filter(({ author }) => author === book.author).length,
});

/** A rank as a section of a page shows it. */
export function rankRecord(
  id: string,
  { count = 8, period = 2, tagId = -1, subTagId = 0, fits = undefined as Fits | undefined } = {},
) {
  // The id must exist in `ranks`: there is no fallback here, and an unknown one throws.
  const { name } = ranks.find((rank) => rank.id === id)!;
  return {
    rankName: name,
    tagId,
    subTagId,
    rankId: id,
    rankPeriod: period,
    items: ranked(id, period, fits).slice(0, count).map(placeCard),
  };
}
