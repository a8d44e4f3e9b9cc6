import { usePictureUrl } from "#components/book_cover/cover_address.ts";
import type { PagePopup } from "#components/popups/popups.ts";
import { Application } from "#core/application.ts";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { Modal } from "#core/modal/modal.tsx";
import { int } from "#core/model/decode.ts";
import { Storage } from "#core/storage/storage.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { BookShelfManager } from "#pages/bookshelf/services/book_shelf_manager.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { memberApi } from "../services/api.ts";
import { forgetOffer, noteOffer, remainCouponCardPoppedUp } from "../services/coupon.ts";
import { currentUser, forgetCoupons, keepCoupons } from "../services/coupon_position.ts";
import { NO_COUPONS } from "../services/tiers.ts";
import { MembershipCouponCard } from "./membership_coupon_card.tsx";
import { MembershipRenewCard } from "./membership_renew_card.tsx";

const expireKey = (user: string) => `${user}-memberExpireTime`;

/** What a place offers. Nothing when the service wants nothing shown, or cannot say. */
async function ask(wherePage: string) {
  try {
    await Application.bookShelf.read(); // after a start it comes later than a reminder
    const { data } = await memberApi.getpopWindowBooks(BookShelfManager.getBookShelfTopIds(), wherePage);
    return data.isShowPopWindow === 1 ? data : undefined;
  } catch (error) {
    ZqLogger.debug(`no reminder for ${wherePage}: ${error}`);
  }
}

/** "节省|41.90元/月" in its parts: what it is, the whole yuan, and the rest. */
function readSaving(text: string) {
  const [caption, saved] = text.split("|");
  if (saved === undefined) return;
  const [whole = "", rest] = saved.split(".");
  if (rest !== undefined) return { caption, amount: whole, amountTail: `.${rest}` };
  const unit = "元/月";
  if (whole.endsWith(unit)) return { caption, amount: whole.slice(0, -unit.length), amountTail: unit };
  return { caption, amount: "", amountTail: "" };
}

const asking = new Map<string, Promise<boolean>>();
/** One at a time: what is asked for a page that readers leave meanwhile shows nothing, and the next page asks after it. */
async function inTurn(name: string, isSeen: () => boolean, remind: () => Promise<boolean>) {
  while (asking.has(name)) {
    await Promise.allSettled([asking.get(name)]);
    if (!isSeen()) return false;
  }
  const reminder = remind();
  asking.set(name, reminder);
  try {
    return await reminder;
  } finally {
    asking.delete(name);
  }
}

/** Reminds a member, in the store, that the membership runs out. Gives whether it has. */
export const requestBookCityExpire: PagePopup = (context, isSeen) =>
  inTurn("renew", isSeen, async () => {
    const user = await currentUser();
    if (Date.now() < ((await Storage.getIfReady(expireKey(user), int)) ?? 0)) return false;
    const offer = await ask("bookCityExpire");
    const saving = offer && readSaving(offer.saveMoneyAmountStr);
    if (!saving || !isSeen() || user !== (await currentUser())) return false;
    void Storage.setItem(expireKey(user), offer.memberExpireTime);
    const report = () => BIReport.report("bookstore_renew", "A", { uiName: "back" });
    void Modal.dialog<boolean>(() => <MembershipRenewCard {...saving} books={offer.bookList} />, context, {
      label: "会员即将到期",
      closeButtonOffset: 10,
      onClose: (inside) => {
        report();
        inside.close();
      },
    }).then((wants) => wants && Application.router.navigateTo(context, "/my/upgraded/membership"));
    return true;
  });

const Coupon = ({ image, place }: { image?: string; place: string }) => {
  const own = usePictureUrl("/static/member/membership_discount.png");
  return <MembershipCouponCard imageUrl={image || own} place={place} />;
};

/**
 * Offers a lapsed member a coupon, at most once in 30 days. Gives whether it has. On the membership's own page, `origin`
 * "member", whoever takes it is where they can use it.
 */
export const requestFallMemberCoupon = (
  context: PageContext,
  pageId: string,
  { origin, isSeen = () => context.isInFront }: { origin?: string; isSeen?: () => boolean } = {},
) =>
  inTurn("coupon", isSeen, async () => {
    const user = await currentUser();
    if ((await remainCouponCardPoppedUp(user)).hasCouponCardPoppedUp) return false;
    const offer = await ask("fallMemberCoupon");
    if (!offer || !isSeen() || user !== (await currentUser())) return false;
    await Promise.all([noteOffer(user), keepCoupons(user, { month: true, quarter: true, year: true })]);
    void Modal.dialog<boolean>(() => <Coupon image={offer.memberCouponImgUrl} place={pageId} />, context, {
      label: "会员优惠券",
      onClose: (inside) => {
        BIReport.report("coupons", "A", { uiName: "back", pdid: pageId });
        inside.close();
      },
    }).then((isUsed) => {
      if (isUsed && origin !== "member") return Application.router.navigateTo(context, "/my/upgraded/membership");
    });
    return true;
  });

/** Forget what was shown when: for the app's developers. */
export const cleanUpBookCityExpireCache = async () => Storage.removeItem(expireKey(await currentUser()));
export const cleanUpcouponPositionCache = async () => keepCoupons(await currentUser(), NO_COUPONS);
export async function cleanUpCouponCardPoppedUpCache() {
  const user = await currentUser();
  await Promise.all([forgetOffer(user), forgetCoupons(user)]);
}
