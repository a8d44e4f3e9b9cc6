import "fake-indexeddb/auto";
import { expect, test, vi } from "vitest";
import { OneAtATime } from "#core/debounce/one_at_a_time.ts";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { newPayments, restartPayments } from "#core/test_orders/payments.ts";
import { playOrders } from "#core/test_orders/play_orders.ts";
import { orderMembership } from "./components/order_membership.tsx";
import { membership, membershipStore } from "./services/membership_store.ts";
import { Offers } from "./services/offers.ts";

vi.spyOn(Toast, "show").mockImplementation(() => {});
vi.spyOn(Modal, "bottomSheet").mockResolvedValue(true);
vi.mock("./services/coupon.ts", () => ({
  remainCouponCardPoppedUp: async () => ({ hasCouponCardPoppedUp: true, countDownText: "优惠券" }),
}));
const coupons = { month: false, quarter: false, year: false };
vi.mock("./services/coupon_position.ts", () => ({
  couponPosition: async () => ({ ...coupons }),
  keepCoupons: async (_user: string, kept: object) => Object.assign(coupons, kept),
}));

const KINDS = {
  never: { isMembership: 0 },
  trial: { isMembership: 0, experienceStatus: 1 },
  lapsed: { isMembership: 2 },
  coupon: { isMembership: 2, isQualifyFallMemberCoupon: 1 },
  member: { isMembership: 1, expiredTime: 100 },
  contract: { isMembership: 1, expiredTime: 100, contractStatus: 1 },
  yearly: { isMembership: 1, isYearMembership: 1, expiredTime: 900 },
};
const FORMS = ["first", "firstAuto", "auto", "card", "coupon"];
const periods = Object.fromEntries(
  ["month", "quarter", "year"].map((span) => [
    span,
    Object.assign({ isFirst: 1 }, ...FORMS.map((form) => ({ [form]: { id: `${span} ${form}`, discount: 1 } }))),
  ]),
);
const products = [
  { productId: "free days", amount: "0.0" },
  ...["month", "quarter", "year"].flatMap((span, i) =>
    FORMS.map((form, j) => ({ productId: `${span} ${form}`, amount: `${10 * (i + 1) + j}.0` })),
  ),
];

test("every kind of member pays what the chosen offer shows, signs only what is ticked, and never pays twice", () =>
  playOrders((world) => {
    const kind = world.dice.one(Object.keys(KINDS) as (keyof typeof KINDS)[]);
    world.tell(`readers are: ${kind}`);
    Object.assign(coupons, { month: kind === "coupon", quarter: false, year: kind === "coupon" });
    const members: Record<string, Record<string, number>> = {};
    const memberOf = (reader: string) => (members[reader] ??= { ...KINDS[kind] });
    /** What the reader saw when they tapped, and whether the service has told them of what they have paid. */
    let wanted = { reader: "", what: "" };
    const isUntold: Record<string, boolean> = {};
    world.answer("/api/v1/superMember/info", ({ reader }) => {
      isUntold[reader] = false;
      return {
        superMemberInfo: { userId: reader, ...memberOf(reader) },
        productInfo: { ...periods, experience: { id: "free days" } },
        activityProductInfoList: [],
        superMemberGiftList: [],
      };
    });
    world.answer("/logreport/groupInfo/reportAppLog", () => ({}));
    world.answer("/member/product/conflist", () => products);
    world.answer("/app/channel", () => ({ channel: "1" }));
    world.answer("member.benefit.hasLostOrders", () => false);
    world.answer("member.benefit.retryLostOrders", () => true);
    for (const path of ["/member/month/recharge", "/member/contract/month/recharge"])
      world.answer(path, ({ reader, data }) => {
        const { productId, amount } = JSON.parse(data.productInfo);
        const isContract = path.includes("contract");
        const sold = `${productId} for ${amount}${isContract ? " and ever" : ""}`;
        if (reader !== wanted.reader) throw new Error("Somebody else has logged in since."); // whom the app asks
        if (sold !== wanted.what) world.faults.push(new Error(`${reader} wanted ${wanted.what}, not ${sold}`));
        if (isUntold[reader]) world.faults.push(new Error(`${reader} has paid twice`));
        isUntold[reader] = true;
        const member = memberOf(reader);
        member.expiredTime = (member.expiredTime ?? 0) + 30;
        member.isMembership = 1;
        if (isContract) member.contractStatus = 1;
      });
    membershipStore.set({ info: undefined, products: undefined });
    let payments = newPayments();
    const restart = () => {
      payments = restartPayments();
    };
    const offers = new Offers(false);
    const taps = new OneAtATime(); // as the button has it
    const load = () => Promise.all([membershipStore.load(), membershipStore.loadProducts()]);
    const join = async () => {
      const { chosen: tier, signsContract: autoRenew } = offers;
      if (!tier) return load();
      const { productId, amount } = tier.product!;
      const { reader, page } = world;
      await payments.sell(page, membership, () => {
        wanted = { reader, what: `${productId} for ${amount}.0${autoRenew ? " and ever" : ""}` };
        return orderMembership(page, { tier, autoRenew, origin: "" });
      });
    };
    return {
      restart,
      moves: {
        "sees the page": load,
        "chooses another offer": () => offers.tiers.length && offers.choose(world.dice.one(offers.tiers)),
        "ticks the box": () => offers.tick(),
        joins: () => taps.run(join),
        "joins at once": () => taps.run(join),
      },
      async end() {
        await payments.follow(membership);
        if (payments.standingOf(membership)) await payments.sell(world.page, membership, async () => undefined);
        expect(payments.standingOf(membership)).toBeUndefined();
      },
    };
  }));
