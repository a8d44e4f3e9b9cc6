/*
 * Checks how the offers are built from what the service says of the reader, what the store sells
 * and what the reader has chosen. Most tests make an info with `infoOf`, pass it to `tiersOf`
 * together with `store`, and compare the kinds, products or captions that come out. Products are
 * named by length and form, so an expected id tells at once which price was taken. The last two
 * tests go through the shared `membershipStore` instead, and have to fill it before they read from
 * it.
 */
import "fake-indexeddb/auto";
import { expect, test } from "vitest";
import { Storage } from "#core/storage/storage.ts";
import { hasCoupon, membershipStore } from "./membership_store.ts";
import { MembershipInfo } from "./models/membership_info.ts";
import { Offers } from "./offers.ts";
import type { StoreProduct } from "./store_products.ts";
import { contractExplain, firstChoice, tiersOf, tipOf } from "./tiers.ts";

/**
 * Each form gets an id such as "month firstAuto", which matches a row of `store`, and a tip that
 * names it too.
 */
const period = (span: string, isFirst: number) =>
  Object.assign(
    { isFirst },
    ...["first", "firstAuto", "auto", "card", "coupon"].map((form) => ({
      [form]: { id: `${span} ${form}`, discount: 5, tip: `tip of ${span} ${form}` },
    })),
  );
/**
 * By default a reader without a membership, first prices, activities or gifts; `member` overrides
 * the first of these.
 */
const infoOf = (member: object, { isFirst = 0, activities = [] as object[], gifts = [] as object[] } = {}) =>
  MembershipInfo.fromJson({
    superMemberInfo: { isMembership: 0, ...member },
    productInfo: {
      ...{ month: period("month", isFirst), quarter: period("quarter", isFirst), year: period("year", isFirst) },
      experience: { id: "trial" },
    },
    activityProductInfoList: activities,
    superMemberGiftList: gifts,
  });
/** The app's store sells all that the service names, but for one activity. */
const store = [
  ...["month", "quarter", "year"].flatMap((span) =>
    ["first", "firstAuto", "auto", "card", "coupon"].map((form) => ({ productId: `${span} ${form}`, amount: 18 })),
  ),
  { productId: "trial", amount: 15 }, // what follows the free days
  { productId: "known", amount: 45, days: 73 },
] as StoreProduct[];
const none = { month: false, quarter: false, year: false };
/**
 * The box for the contract is ticked here, so a test that wants the plain prices has to pass
 * `autoRenew: false`.
 */
const bare = { autoRenew: true, coupons: none, isCouponRunning: false };
const sold = (...[info, choice = {}]: [MembershipInfo, object?]) =>
  tiersOf(info, store, { ...bare, ...choice }).map(
    ({ product, elementType }) => `${elementType} ${product?.productId}`,
  );

test("the offers follow what the reader is, has and wants", () => {
  // The kind is 2 + 4 × place + 2 with a contract + 1 when it isn't a first purchase: 5, 9 and 13.
  const renewal = ["5 month auto", "9 quarter auto", "13 year auto"];
  expect(sold(infoOf({}))).toEqual(renewal);
  // The trial takes the month's place and has kind 1. The others lose the 1 for a repeated
  // purchase: 2 + 4 + 2 = 8 and 2 + 8 + 2 = 12.
  expect(sold(infoOf({ experienceStatus: 1 }, { isFirst: 1 }))).toEqual([
    "1 trial",
    "8 quarter firstAuto",
    "12 year firstAuto",
  ]);
  // A running contract rules out a second one, so the ticked box is ignored and the card prices
  // apply.
  expect(sold(infoOf({ contractStatus: 1 }))).toEqual(["3 month card", "7 quarter card", "11 year card"]);
  // Status 2 takes the first price away from the month alone, though the service still marks it as
  // first.
  expect(sold(infoOf({ experienceStatus: 2 }, { isFirst: 1 }), { autoRenew: false })[0]).toBe("3 month card");
  const coupons = { ...none, quarter: true };
  expect(sold(infoOf({}), { coupons })).toEqual(renewal); // a contract has prices of its own
  // Coupon kinds start at 14, and the quarter's place is 1, hence 15.
  expect(sold(infoOf({}), { coupons, autoRenew: false })[1]).toBe("15 quarter coupon");
  // The store has no row for "gone", so that activity is dropped without a gap.
  const activities = [{ id: "gone" }, { id: "known", desc: "限时", tip: "每月续费" }];
  expect(sold(infoOf({}, { activities }))).toEqual(["17 known", ...renewal]);
});

test("free days cost nothing, and are bought as the store describes them", () => {
  const info = infoOf({ experienceStatus: 1 }, { isFirst: 1 });
  // The store prices the trial at 15, which must not be shown as the cost of the free days.
  expect(tiersOf(info, store, bare)[0]!.product).toEqual({ productId: "trial", amount: 0 });
});

test("what is said of the contract is about the product that is sold", () => {
  const info = infoOf({ experienceStatus: 2 }, { isFirst: 1 });
  const explain = (autoRenew: boolean, member = info.superMemberInfo) =>
    contractExplain(tiersOf(info, store, { ...bare, autoRenew })[0], member, autoRenew);
  // The tip follows the form that was picked, so unticking the box changes the text along with the
  // product.
  expect([explain(true), explain(false)]).toEqual(["tip of month auto", "tip of month card"]);
  expect(explain(true, infoOf({ contractStatus: 1 }).superMemberInfo)).toContain("时长叠加");
});

test.each([
  [{ isMembership: 0, experienceStatus: 1 }, 1, "month"],
  [{ isMembership: 0 }, 0, "month"],
  [{ isMembership: 2 }, 0, "year"],
  [{ isMembership: 1 }, 1, "month"],
])("%j with first prices %i begins with a %s", (member, isFirst, span) => {
  expect(firstChoice(infoOf(member, { isFirst }), false)).toBe(span);
  expect(firstChoice(infoOf(member, { isFirst }), true)).toBe("year");
});

test("the bubble names what makes an offer special", () => {
  const gifts = [
    { productId: "month first", rewardList: [] },
    { productId: "year card", rewardList: [] },
  ];
  const tips = (isFirst: number, choice: object) =>
    tiersOf(infoOf({}, { isFirst, gifts }), store, { ...bare, autoRenew: false, ...choice }).map(tipOf);
  // Gifts are matched by the id of the form sold. "month first" has one, while the year is sold
  // here as "year first" and so misses the gift of "year card".
  expect(tips(1, {})).toEqual(["首购+礼包", "首购特惠", "首购特惠"]);
  const coupons = { ...none, month: true };
  // The coupon form of the month has no gift. The year is now sold as its card, and a gift that
  // stands alone gets a caption of its own.
  expect(tips(0, { coupons, isCouponRunning: true })).toEqual(["券抵3元", "季卡", "续费礼包"]);
  expect(tips(1, { coupons, isCouponRunning: true })[0]).toBe("首购+券抵3元");
});

test("no contract is signed of which the reader sees nothing", () => {
  const signs = (activity: object, member = {}) => {
    const activities = [{ id: "known", ...activity }];
    // The getters of `Offers` read the shared store, so it is filled first; new offers each time
    // keep an earlier choice out.
    membershipStore.set({ info: infoOf(member, { activities }), products: store });
    const offers = new Offers(false);
    offers.choose(offers.tiers[0]!);
    return offers.signsContract;
  };
  expect(signs({ tip: "每月续费" })).toBe(true);
  // Without a tip nothing is said of renewals, so the ticked box alone signs nothing.
  expect(signs({ tip: "" })).toBe(false);
  expect(signs({ tip: "", isAuto: 1 })).toBe(true); // it is sold in no other way
  expect(signs({ tip: "每月续费", isAuto: 1 }, { contractStatus: 1 })).toBe(false); // they have one
});

test("nothing is sold for a coupon that has run out", async () => {
  membershipStore.set({ info: infoOf({ userId: "1" }) });
  // Eight days back. The positions saved below are all true, so only the age of the coupon can
  // turn them down.
  await Storage.setItem("1-lastPopMembershipCouponCardTime", Date.now() - 8 * 86_400_000);
  await Storage.setItem("1-couponPosition", { month: true, quarter: true, year: true });
  await membershipStore.readCoupons();
  expect(hasCoupon(membershipStore.coupons)).toBe(false);
});
