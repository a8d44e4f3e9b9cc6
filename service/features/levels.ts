/*
 * Works out a reader's experience level, yearly spending and medals. Points are derived from the
 * level and not stored, so one formula feeds the reader's own figures and the table of levels. The
 * medal list and the medal detail draw on the same wall, which puts the reader's medals before
 * those still to be won.
 */
import { Dice } from "../dice.ts";
import { type Feature, loggedIn, paged } from "../feature.ts";
import { personOf } from "../library/people.ts";
import type { User } from "../users.ts";
import { MEDALS, medalsOf } from "./people.ts";

const TOP = 30;
/** All that it takes to reach a level. */
const pointsFor = (level: number) => 20 * level * (level + 4);
const SPENT: Record<string, [amount: number, level: number]> = {
  10001: [13_000, 2],
  10002: [20_000, 3],
  10003: [960_000, 9],
};
/** Coins that a reader has spent within a year, and the VIP level that they bring. */
export const vipOf = ({ id }: User) => {
  // Users outside the table have spent nothing and are at VIP level 0.
  const [amount, level] = SPENT[id] ?? [0, 0];
  return { amount, level };
};

const EARNED = ["阅读30分钟", "发表书评", "每日签到", "订阅章节", "投月票", "书评被点赞"];

const levelOf = (user: User) => Math.min(personOf(loggedIn(user)).expLevel, TOP);
/**
 * A reader stands 12 points above their level's threshold. Level 5 takes 20 × 5 × 9 = 900, so they
 * have 912 and lack 288 to the 1,200 of level 6. At the top level nothing is added, and the
 * difference comes out as 0.
 */
const pointsOf = (user: User) => pointsFor(levelOf(user)) + (levelOf(user) < TOP ? 12 : 0);

function recordsOf(user: User) {
  const dice = new Dice(`experience of ${user.id}`);
  const now = new Date();
  // Two records for each day of this month so far, newest first: even indexes are at 20:15, odd
  // ones at 12:15. On the 3rd that makes six, and index 5 falls on the 1st.
  return Array.from({ length: now.getDate() * 2 }, (_, i) => {
    const time = new Date(now.getFullYear(), now.getMonth(), now.getDate() - Math.floor(i / 2), 20 - (i % 2) * 8, 15);
    // The Swedish locale writes year-month-day and then the time; the first 16 characters drop the
    // seconds.
    const createTimeStr = time.toLocaleString("sv-SE").slice(0, 16);
    return { id: String(i), title: dice.one(EARNED), createTimeStr, obtain: dice.whole(1, 30) };
  });
}

/** Every medal that there is: those of the reader come first, the others can still be won. */
function wallOf(user: User) {
  const own = medalsOf(personOf(loggedIn(user)));
  // Skipping as many medals as the reader owns relies on `medalsOf` handing them out from the
  // start of MEDALS. The numbering goes on from there: after three own medals the next is
  // `medal3`, which keeps the ids distinct for the detail route.
  const others = MEDALS.slice(own.length).map(([character, badgeName, tip], i) => ({
    curLv: 0,
    coverUrl: `/pictures/medal/${character}/old`,
    badgeLogo: `medal${own.length + i}`,
    badgeName,
    isValid: 1,
    tip,
  }));
  return { own, all: [...own, ...others] };
}

/** The reader's experience, VIP level and medals. */
export default {
  "GET /api/v1/exp/info": ({ user }) => {
    const curLevel = levelOf(user);
    const nextLevel = Math.min(curLevel + 1, TOP);
    const curPoint = pointsOf(user);
    const diffPoint = Math.max(0, pointsFor(nextLevel) - curPoint);
    return { curLevel, nextLevel, curPoint, diffPoint, giftInfo: {}, upgradeInfo: [] };
  },
  "GET /api/v1/exp/config": () => ({
    items: Array.from({ length: TOP }, (_, i) => ({
      expLevel: i + 1,
      expPoint: pointsFor(i + 1),
      obtainRedBean: Math.ceil((i + 1) / 3),
      obtainCoin: i % 5 === 4 ? (i + 1) * 10 : 0,
    })),
  }),
  "GET /api/v1/exp/list": ({ query, user }) => paged(recordsOf(loggedIn(user)), query),
  "GET /api/v1/user/levelVip": ({ user }) => ({ ...vipOf(loggedIn(user)), nickName: user.name }),
  "GET /api/v1/medal/index": ({ query, user }) => {
    const { own, all } = wallOf(user);
    const page = paged(all, query);
    // This reply carries `isLast` as a boolean, unlike the other paged replies here, where it
    // stays a number.
    return { ...page, isLast: page.isLast === 1, totalAmount: all.length, ownAmount: own.length };
  },
  "GET /api/v1/medal/detail": ({ query, user }) => {
    // An unknown badge spreads to nothing, which leaves only a zero share. A medal not yet won has
    // `curLv` 0 and so gets no date either.
    const medal = wallOf(user).all.find(({ badgeLogo }) => badgeLogo === query.badgeLogo);
    return { ...medal, receiveTime: medal?.curLv ? "2026-11-09" : undefined, precent: medal?.curLv ? 45 : 0 };
  },
} satisfies Feature;
