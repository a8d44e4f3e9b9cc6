/*
 * Keeps each user's monthly coin package: what it costs, how long it has run, what it pays a day
 * and what its page shows. A payment arrives through grant, which extends the time, pays a fixed
 * sum and then calls receive for the day's coins; receive can also be called by itself and pays at
 * most once a day. The level is never stored but worked out from the start and end of the package,
 * so those two times decide the daily coins.
 */
import { Refusal } from "../feature.ts";
import { perUser, type User } from "../users.ts";
import { now, stampOf, today } from "./day.ts";

const DAY = 86_400_000;
/**
 * The products' ids begin with this, and sold finds them again by the ending.
 */
const ID = "com.velumarnew.benefit.month";

/** What the app's store sells: once, renewed, and the first month of a contract. */
export const products = [
  { productId: `${ID}.card`, productName: "领币福利包1个月", amount: "10" },
  { productId: `${ID}.auto`, productName: "领币福利包连续包月", amount: "10" },
  { productId: `${ID}.firstAuto`, productName: "领币福利包首月", amount: "8" },
];
/**
 * Coins paid with every month bought, besides the daily ones.
 */
const AT_ONCE = 1000;

/** From which day on how many coins come, and how many more with a contract. */
const LEVELS = [
  ["1-30", 1, 10],
  ["31-60", 31, 11],
  ["61-90", 61, 12],
  ["91-180", 91, 14],
  ["181-270", 181, 16],
  ["271-365", 271, 18],
  ["365+", 366, 20],
] as const;
const GAIN = 5;

interface Package {
  /** Since when and until when it runs; 0: never. */
  since: number;
  /**
   * This stays set after the package has run out, which tells a former holder from somebody who
   * never had one.
   */
  until: number;
  hasContract?: boolean;
  /** What it has paid out, and on which day it did so last. */
  total: number;
  /**
   * A day as today() counts it, not a time in milliseconds.
   */
  paidOn: number;
  records: { time: string; money: string; desc: string }[];
}

const inDays = (days: number) => Date.now() + days * DAY;
/**
 * The newest payment comes first, so the last entry is the cheaper first month: paid(2) gives
 * 10.00 from 17 days ago and 8.00 from 47 days ago.
 */
const paid = (months: number) =>
  Array.from({ length: months }, (_, i) => ({
    time: stampOf(inDays(-30 * i - 17)),
    money: i === months - 1 ? "8.00" : "10.00",
    desc: i === months - 1 ? "领币福利包首月" : "领币福利包自动续费",
  }));
/**
 * Functions, so that each call reckons the dates afresh and makes its own array of records.
 */
const known: Record<string, () => Partial<Package>> = {
  10002: () => ({ since: inDays(-106), until: inDays(13), hasContract: true, total: 4780, records: paid(4) }),
  // A lapsed package: its duration stopped about 61 days after the start, which leaves it on the
  // level "61-90".
  10004: () => ({ since: inDays(-64), until: inDays(-3), hasContract: true, total: 2650, records: paid(2) }),
  10007: () => ({ since: inDays(-28), until: inDays(2), total: 1280, records: paid(1) }),
};
const packages = perUser(
  (user): Package => ({ since: 0, until: 0, total: 0, paidOn: 0, records: [], ...known[user.id]?.() }),
);

export const recordsOf = (user: User) => packages(user).records;
const isRunning = ({ until }: Package) => until > now();
/**
 * A day that has begun counts in full, so one hour gives 1. After the end the count stands still,
 * and a package never bought gives 0.
 */
const durationOf = (own: Package) => (own.since ? Math.ceil((Math.min(now(), own.until) - own.since) / DAY) : 0);
/**
 * The last level whose first day has been reached: 45 days give index 1, "31-60". Duration 0
 * reaches none, and the maximum turns -1 into the first level.
 */
const levelOf = (own: Package) =>
  Math.max(
    0,
    LEVELS.findLastIndex(([, from]) => from <= durationOf(own)),
  );
/**
 * On day 45 that is 11 coins, or 16 with a contract.
 */
const dailyOf = (own: Package) => LEVELS[levelOf(own)]![2] + (own.hasContract ? GAIN : 0);

/** Holders of the old card have theirs with that. */
function packageOf(user: User) {
  if (user.id === "10005") throw new Refusal(-45001, "老会员卡已包含每日领币，无需购买福利包");
  return packages(user);
}

/** Pays the day's coins out, once. */
export function receive(user: User) {
  const own = packages(user);
  if (!isRunning(own) || own.paidOn === today()) return false;
  // Noting the day is what makes a second call on the same day return false.
  own.paidOn = today();
  own.total += dailyOf(own);
  user.balance += dailyOf(own);
  return true;
}

/** A month has been paid for: it begins with the coins of its first day. */
export function grant(user: User, productId: string, hasContract: boolean) {
  const product = products.find((one) => one.productId === productId);
  if (user.isGuest || !product) throw new Refusal(400, "a user, and a product");
  const own = packages(user);
  // This has to come before the new end is set, which would make any package look like a running
  // one. A renewal in time keeps its start and thus its level; a lapsed package begins again at
  // the first.
  if (!isRunning(own)) own.since = now();
  // Time left over is kept: 13 days left become 43, while a lapsed package gets 30 from now.
  own.until = Math.max(own.until, now()) + 30 * DAY;
  // Buying a single month does not end a contract that is already there.
  own.hasContract ||= hasContract;
  own.total += AT_ONCE;
  user.balance += AT_ONCE;
  own.records = [{ time: stampOf(now()), money: `${product.amount}.00`, desc: product.productName }, ...own.records];
  // Only now does the package count as running. If the day's coins are already out, this adds
  // nothing.
  receive(user);
}

export function endContract(user: User) {
  // The paid time stays as it is; only the extra daily coins stop.
  packages(user).hasContract = false;
}

const sold = (way: string, extra: number) => {
  const product = products.find(({ productId }) => productId === `${ID}.${way}`)!;
  // The extra is reckoned for 30 days at today's level: 10 coins a day make 300, and 15 with a
  // contract 450.
  return { id: product.productId, price: product.amount, returnAmount: AT_ONCE, extraAmount: extra * 30 };
};
const levels = (more: number) =>
  LEVELS.map(([dayRange, , coins]) => ({ dayRange, returnAmount: String(coins + more) }));

/** All that the package's page shows. */
export function infoOf(user: User) {
  // The page goes through packageOf, so a holder of the old card is refused here. The status below
  // is 1 while the package runs, 2 once it has lapsed and 0 if there never was one.
  const own = packageOf(user);
  const level = levelOf(own);
  const coins = LEVELS[level]![2];
  return {
    memberInfo: {
      status: isRunning(own) ? 1 : own.until ? 2 : 0,
      isFirst: own.until ? 0 : 1,
      contractStatus: own.hasContract ? 1 : 0,
      contractCode: own.hasContract ? `package-${user.id}` : "",
      nextDeductTime: own.until ? stampOf(own.until).slice(0, 10) : undefined,
      deductAmount: "10.00",
      channelId: 1,
    },
    todayExtraAmount: coins,
    todayExtraAmountForAuto: coins + GAIN,
    productInfo: {
      month: {
        card: sold("card", coins),
        auto: sold("auto", coins + GAIN),
        firstAuto: sold("firstAuto", coins + GAIN),
      },
    },
    showStatus: true,
    statusInfo: {
      remainDay: Math.max(0, Math.floor((own.until - now()) / DAY)),
      duration: durationOf(own),
      totalAmount: String(own.total),
      todayAmount: own.paidOn === today() ? dailyOf(own) : 0,
      memberEndTime: String(own.until),
      calendarTitle: "领币福利包可以续费啦",
      calendarMessage: "及时续费，保留领币等级",
    },
    levelInfo: {
      currentLevelIndex: level,
      toastMsg: `已持续${durationOf(own)}天，每日可领${coins}币\n自动续费期间每日多领${GAIN}币`,
      signedItems: levels(GAIN),
      unsignedItems: levels(0),
    },
  };
}
