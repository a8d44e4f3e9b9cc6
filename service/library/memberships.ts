import { Refusal } from "../feature.ts";
import { perUser, type User } from "../users.ts";

const DAY = 86_400_000;

type Span = "month" | "quarter" | "year";
/** How a length is sold: the first time or again, with a contract that renews it or without, or with a coupon. */
type Way = "first" | "firstAuto" | "card" | "auto" | "coupon";

const LENGTHS: Record<Span, { days: number; months: number; yuan: Record<Way, number> }> = {
  month: { days: 31, months: 1, yuan: { first: 8, firstAuto: 6, card: 18, auto: 15, coupon: 15 } },
  quarter: { days: 93, months: 3, yuan: { first: 42, firstAuto: 38, card: 50, auto: 45, coupon: 45 } },
  year: { days: 372, months: 12, yuan: { first: 138, firstAuto: 128, card: 158, auto: 148, coupon: 138 } },
};
/** Two are known by name to cards that sell nothing else. */
const NAMED: Record<string, string> = {
  "month firstAuto": "com.velumarnew.continue.month.first.600.1500zqb",
  "month first": "com.velumarnew.month.first.800zqb",
};
const idOf = (span: Span, way: Way) => NAMED[`${span} ${way}`] ?? `com.velumarnew.${span}.${way}`;
const TRIAL = "com.velumarnew.trial.7days";
const ACTIVITY = "com.velumarnew.activity.73days";

/** What the app's store sells, as it describes it. */
export const products = [
  { productId: TRIAL, productName: "7天体验", amount: "0.0", days: 7 },
  { productId: ACTIVITY, productName: "读书节73天", amount: "33.0", days: 73 },
  ...(["month", "quarter", "year"] as const).flatMap((span) => {
    const { yuan, days, months } = LENGTHS[span];
    return Object.entries(yuan).map(([way, price]) => ({
      productId: idOf(span, way as Way),
      productName: `会员${months}个月`,
      amount: price.toFixed(1),
      ...{ days, months },
    }));
  }),
  // What the module's console for developers buys by name.
  ...["first", "update"].map((way) => ({
    productId: `com.velumarnew.continue.7daytrial.month.${way}.1500zqb`,
    ...{ productName: "7天体验后每月续费", amount: "0.0", days: 7 },
  })),
];

interface Membership {
  /** Until when it holds; 0: it has never held. */
  until: number;
  isYear?: boolean;
  /** The product that a contract renews. */
  contract?: string;
  /** It is the card that is no longer sold. */
  isOld?: boolean;
  hasCoupon?: boolean;
  /** The first week is free. */
  hasTrial?: boolean;
  records: { time: string; money: string; desc: string }[];
}

const PAST = Array.from({ length: 26 }, (_, i) => ({
  time: `${2026 - Math.floor((i + 3) / 12)}-${String(12 - ((i + 3) % 12)).padStart(2, "0")}-08 09:12`,
  money: i % 9 === 8 ? "0.00" : "15.00",
  desc: i % 9 === 8 ? "活动赠送3天会员" : "会员自动续费1个月",
}));
const inDays = (days: number) => Date.now() + days * DAY;
const known: Record<string, () => Partial<Membership>> = {
  10002: () => ({ until: inDays(19), contract: idOf("month", "auto"), records: PAST }),
  10003: () => ({ until: inDays(214), isYear: true, records: PAST.slice(0, 2) }),
  10004: () => ({ until: inDays(-40), hasCoupon: true, records: PAST.slice(4, 9) }),
  10005: () => ({ until: inDays(120), isOld: true, contract: "old.month.auto", records: PAST.slice(0, 5) }),
  10006: () => ({ until: 0, hasTrial: true }),
  10007: () => ({ until: inDays(3), records: PAST.slice(0, 1) }),
};
export const membershipOf = perUser((user): Membership => ({ until: 0, records: [], ...known[user.id]?.() }));

const note = (membership: Membership, desc: string, money = "0.00") => {
  const time = new Date().toISOString().slice(0, 16).replace("T", " ");
  membership.records = [{ time, money, desc }, ...membership.records];
};

/** The app's store has been paid. A contract renews what was bought. */
export function grant(user: User, productId: string, withContract: boolean) {
  const product = products.find((one) => one.productId === productId);
  if (user.isGuest || !product) throw new Refusal(400, "a user, and a product");
  const membership = membershipOf(user);
  membership.until = Math.max(membership.until, Date.now()) + product.days * DAY;
  membership.isYear ||= product.days > 300;
  if (withContract) membership.contract = productId;
  if (productId.endsWith(".coupon")) membership.hasCoupon = false;
  Object.assign(membership, { hasTrial: false, isOld: false });
  user.membership = membership.isYear ? 2 : 1;
  note(membership, product.productName, product.amount);
}

/** Changes from the old card to the new one. */
export function upgrade(user: User) {
  const membership = membershipOf(user);
  if (!membership.isOld) throw new Refusal(-31005, "畅读会员已下线");
  membership.isOld = false;
  membership.until += 18 * DAY;
  note(membership, "升级为新会员");
}

const sold = (span: Span, way: Way, tip = "购买后不会自动续费。") => {
  const { yuan } = LENGTHS[span];
  return { id: idOf(span, way), discount: yuan.card - yuan[way], tip };
};
const renewal = { month: "15元/月", quarter: "45元/季", year: "148元/年" };

/** The membership's products as its page offers them to somebody. */
export function offers({ until, hasTrial, isYear }: Membership) {
  const isFirst = until ? 0 : 1;
  const period = (span: Span) => {
    const tip = `到期后按${renewal[span]}自动续费，可随时取消。`;
    const once = ["first", "card", "coupon"] as const;
    const renewed = ["firstAuto", "auto"] as const;
    return {
      isFirst,
      ...Object.fromEntries(once.map((way) => [way, sold(span, way)])),
      ...Object.fromEntries(renewed.map((way) => [way, sold(span, way, tip)])),
    };
  };
  return {
    productInfo: {
      experience: hasTrial ? { id: TRIAL, discount: 0, tip: "" } : undefined,
      ...{ month: period("month"), quarter: period("quarter"), year: period("year") },
    },
    activityProductInfoList: hasTrial
      ? []
      : [
          {
            id: ACTIVITY,
            desc: "读书节",
            discount: 9,
            tip: "到期后按45元/季自动续费，可随时取消。",
            isAuto: 0,
            jumpUrl: isYear ? "https://m.kostra.example/activity/reading" : undefined, // sold on a page of its own
          },
        ],
    superMemberGiftList: (["first", "firstAuto", "card", "auto"] as const).map((way) => ({
      productId: idOf("year", way),
      giftDesc: "年卡礼包",
      rewardList: [
        { prizeType: 1, name: "200枚" },
        { prizeType: 2, name: "7天" },
        { prizeType: 5, name: "2张" },
      ],
    })),
  };
}

/** How the old card was sold, and what takes its place. */
export const oldOffers = {
  product: Object.fromEntries(
    (["month", "quarter", "year"] as const).map((span) => [
      span,
      Object.fromEntries(
        ["first", "firstAuto", "auto", "card"].map((way) => [way, { id: `old.${span}.${way}`, discount: 0, tip: "" }]),
      ),
    ]),
  ),
  updateProductId: { month: idOf("month", "auto"), quarter: idOf("quarter", "auto"), year: idOf("year", "auto") },
};
