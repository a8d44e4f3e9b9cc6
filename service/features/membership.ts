/*
 * Describes the user's membership, its offers and savings, and decides when a pop-up should speak
 * of it. The state sits in the record from `membershipOf`, and the handlers derive their flags
 * from its end time, contract and other marks. The development routes change that record as a
 * payment or the end of a contract would, and later requests then show the result. Routes for the
 * older kind of membership pass through one shared check first.
 */
import { drawMembership } from "../drawing/membership.ts";
import { type Feature, loggedIn, paged, Refusal } from "../feature.ts";
import { ads } from "../library/ads.ts";
import { bookOf } from "../library/books.ts";
import { isMemberFree } from "../library/fits.ts";
import { card, choose } from "../library/lists.ts";
import { grant, membershipOf, offers, oldOffers, products, upgrade } from "../library/memberships.ts";
import { type User, userOf } from "../users.ts";
import { picture } from "./pictures.ts";

/**
 * In milliseconds, to match `Date.now()` and `until`.
 */
const DAY = 86_400_000;
const priced = (book: ReturnType<typeof bookOf>) => ({ ...card(book), bookPrice: book.price.toFixed(1) });

/** What the books that a pop-up shows speak for, and whether it concerns the reader. */
function popUp(user: User, place = "") {
  // The place decides the rule: the coupon place asks for a coupon, the book city for a membership
  // about to end, and any other place for a user without membership.
  const { until, contract, hasCoupon } = membershipOf(user);
  if (place === "fallMemberCoupon") return { isShowPopWindow: hasCoupon ? 1 : 0 };
  if (place !== "bookCityExpire") return { isShowPopWindow: user.membership ? 0 : 1 };
  // True only within the last seven days and without a contract. With three days left the pop-up
  // shows; with eight days left, after the end, or with a contract it does not.
  const isEnding = until > Date.now() && until < Date.now() + 7 * DAY && !contract;
  return {
    isShowPopWindow: isEnding ? 1 : 0,
    saveMoneyAmountStr: "会员平均每月为你节省|41.90元/月",
    memberExpireTime: Date.now() + DAY,
  };
}

/**
 * Login is checked first, then the kind of card. Both routes for the old membership start here, so
 * holders of a newer one get the refusal and not half-filled data.
 */
function oldCard(user: User) {
  const membership = membershipOf(loggedIn(user));
  if (!membership.isOld) throw new Refusal(-31005, "畅读会员已下线");
  return membership;
}

/** The membership: what it costs, what it brings, and who has it. */
export default {
  "GET /api/v1/superMember/info": ({ user }) => {
    const membership = membershipOf(user);
    // Without a contract, `contractCode` and `nextDeductTime` below become undefined and drop out
    // of the JSON. `isMembership` is 1 while `until` lies ahead, 2 once it has passed and 0 when
    // it was never set. The next deduction is dated one day before the end.
    const { until, contract, isYear, isOld, hasCoupon, hasTrial } = membership;
    return {
      superMemberInfo: {
        userId: user.id || "0",
        expiredTime: until,
        isOldMember: isOld ? 1 : 0,
        isMembership: until > Date.now() ? 1 : until ? 2 : 0,
        isYearMembership: isYear && until > Date.now() ? 1 : 0,
        amount: user.membership ? "本月已为你节省23.6元" : "平均节省41.90元/月",
        showAmount: user.membership ? 1 : 0,
        contractStatus: contract ? 1 : 0,
        contractCode: contract && `contract-${user.id}`,
        channelId: contract ? 1 : 0,
        nextDeductTime: contract && new Date(until - DAY).toISOString().slice(0, 10),
        deductAmount: "15.00",
        experienceStatus: hasTrial ? 1 : 0,
        isQualifyFallMemberCoupon: hasCoupon ? 1 : 0,
      },
      ...offers(membership),
      adList: ads(686, 160).slice(2, 4),
    };
  },
  "GET /api/v1/superMember/books": () => ({
    finishFreeBooks: choose("free for members", 9, isMemberFree).map(card),
    selectedBooks: choose("selected serials", 9, isMemberFree).map(card),
  }),
  "GET /api/v1/superMember/popWindowBooks": ({ query, user }) => {
    // Missing ids become an empty string, whose split yields one empty entry; the Boolean filter
    // removes it before the lookup. Books that members cannot read free are dropped too.
    const own = (query.bookIds ?? "").split(",").filter(Boolean).map(bookOf).filter(isMemberFree);
    // With none of the reader's own books left, six others stand in. The shelf tab is the
    // exception: its list stays empty, and an empty list keeps the pop-up hidden below, whatever
    // `popUp` found.
    const books = own.length || query.wherePage === "switchShelfTab" ? own : choose("members read", 6, isMemberFree);
    const found = popUp(user, query.wherePage);
    // The total covers all the books, though at most six are listed: with eight given, the price
    // is that of eight.
    return {
      ...found,
      isShowPopWindow: books.length ? found.isShowPopWindow : 0,
      fullBookPrice: books.reduce((sum, { price }) => sum + price, 0).toFixed(1),
      bookList: books.slice(0, 6).map(priced),
    };
  },
  "POST /api/v1/superMember/upgradeMember": ({ user }) => upgrade(loggedIn(user)),
  "GET /api/v2/membership/info": ({ user }) => {
    const { until, contract, isYear } = oldCard(user);
    return {
      normalMembership: {
        status: `${new Date(until).toISOString().slice(0, 10)}到期`,
        amount: "已为你节省186.5元",
        contractStatus: contract ? 1 : 0,
        nextDeductTime: new Date(until - DAY).toISOString().slice(0, 10),
        contractCode: contract && `contract-${user.id}`,
        isYearMembership: isYear ? 1 : 0,
        deductAmount: "12.00",
        expiredTime: until,
        userName: user.name,
        channelId: 1,
        ...oldOffers,
      },
    };
  },
  "GET /api/v2/membership/upgradeInfo": ({ user }) => {
    // JSON leaves this field out when there is no contract.
    const { contract: originalContractProductId } = oldCard(user);
    const days = { originalFreeDays: 0, originalPrepayDays: 120, targetFreeDays: 18, targetPrepayDays: 120 };
    return { memberUpgradeInfo: { ...days, originalContractProductId } };
  },
  "GET /api/v1/membership/record": ({ query, user }) => paged(membershipOf(loggedIn(user)).records, query),
  "GET /api/v1/membership/amount": ({ user }) => {
    // Called only for its check; the sums below do not depend on the user.
    loggedIn(user);
    const items = [
      { desc: "免费阅读完结作品", amount: "15.8" },
      { desc: "连载章节75折", amount: "6.3" },
      { desc: "赠送月票", amount: "1.5" },
    ];
    // The total is written by hand and must match the items: 15.8 + 6.3 + 1.5 = 23.6.
    return { total: "23.6", items };
  },
  "GET /dev/membership/products": () => products,
  /** What the app does once a payment has gone through, and when a reader ends a contract. */
  "POST /dev/membership/paid": ({ body }) => grant(userOf(body.user), body.productId, body.withContract),
  "POST /dev/membership/contract/end": ({ body }) => {
    // Only the contract goes. `until` stays, so the membership runs to its end, and the reminder
    // in `popUp` can now apply in its last week.
    membershipOf(userOf(body.user)).contract = undefined;
  },
  "GET /static/member/:name": () => picture(drawMembership("coupon")),
} satisfies Feature;
