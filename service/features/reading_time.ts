/*
 * Pays coins for the minutes that a user has read in a week. weekOf compares the stored minutes
 * with the thresholds and tells how many rewards are reached and how many collected. Both routes
 * start from it, and receiving writes the new count back and raises the balance.
 */
import { type Feature, loggedIn, Refusal } from "../feature.ts";
import { perUser } from "../users.ts";

/** Minutes of a week that bring coins. */
const REWARDS = [
  [30, 5],
  [90, 10],
  [180, 15],
  [300, 20],
  [480, 30],
  [720, 40],
  [1000, 60],
] as const;

/**
 * Users not named here start with 0 minutes. They too begin with one reward collected, which
 * weekOf cuts down to the number reached.
 */
const weeks = perUser((user) => ({ minutes: { 10001: 215, 10002: 1100, 10003: 12 }[user.id] ?? 0, collected: 1 }));

function weekOf(user: Parameters<typeof weeks>[0]) {
  const week = weeks(user);
  // The thresholds rise, so this count is also the index of the next one. 215 minutes pass 30, 90
  // and 180: reached is 3, the next threshold is 300, and needTime is 85.
  const reached = REWARDS.filter(([minutes]) => minutes <= week.minutes).length;
  // The stored object goes along as week, because the spread is a copy and a new count written to
  // it would be lost.
  return { ...week, week, reached, collected: Math.min(week.collected, reached) };
}

/** Coins for the time that a reader has read in a week. */
export default {
  "GET /api/v1/readDuration/index": ({ user }) => {
    const { minutes, reached, collected } = weekOf(loggedIn(user));
    return {
      totalMins: minutes,
      needTime: (REWARDS[reached]?.[0] ?? minutes) - minutes,
      status: reached > collected ? 0 : 1,
      listInfo: REWARDS.map(([readMins, amount], i) => ({
        readMins,
        amount,
        completeStatus: i < collected ? 1 : i < reached ? 2 : 0,
      })),
    };
  },
  "POST /api/v1/readDuration/receive": ({ user }) => {
    const { week, reached, collected } = weekOf(loggedIn(user));
    if (reached === collected) throw new Refusal(22101, "没有可以领取的奖励");
    // Pays all open rewards at once: with 3 reached and 1 collected that is 10 + 15 = 25 coins.
    const coins = REWARDS.slice(collected, reached).reduce((sum, [, amount]) => sum + amount, 0);
    week.collected = reached;
    user.balance += coins;
    return { coin: String(coins) };
  },
} satisfies Feature;
