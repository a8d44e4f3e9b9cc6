/*
 * Maps names to functions that take a page context and act on the spot: they show a membership
 * card, start a popup request, clear a cache or time reports. The console looks a function up by
 * an entry's target, so a key renamed here has to be renamed in the console's list too. The sample
 * offer, books and pictures are built once, when the module loads, and the cards share them.
 */
import { Book } from "#components/book_item/book.ts";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { MembershipAutoSubscriptionCard } from "#pages/membership/pop_win/membership_auto_subscription_card.tsx";
import { MembershipRightsCard } from "#pages/membership/pop_win/membership_rights_card.tsx";
import { MembershipSubscriptionCard } from "#pages/membership/pop_win/membership_subscription_card.tsx";
import { requestMemberPopWin } from "#pages/membership/pop_win/request_member_pop_win.tsx";
import { MembershipCouponCard } from "#pages/membership/reminders/membership_coupon_card.tsx";
import { MembershipRenewCard } from "#pages/membership/reminders/membership_renew_card.tsx";
import {
  cleanUpBookCityExpireCache,
  cleanUpCouponCardPoppedUpCache,
  cleanUpcouponPositionCache,
  requestBookCityExpire,
  requestFallMemberCoupon,
} from "#pages/membership/reminders/reminders.tsx";
import { MemberPopWinModelData } from "#pages/membership/services/models/member_pop_win.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { showOpeningFailed } from "../components/opening_failed.tsx";
import { picture } from "../services/picture.ts";
import { timeReports } from "./time_reports.ts";

const PICTURE = picture("banner/lanterns/718x436?title=会员免费读&note=万本好书&size=_375x218.png");
/**
 * Resolved against the current location, so the root-relative path becomes an absolute URL.
 */
const COUPON = new URL("/static/member/membership_discount.png", location.href).href;
const NOWHERE = { bookId: "0", chapterId: "0", inReader: false };
const offer = MemberPopWinModelData.fromJson({
  isMember: 0,
  popWinImg: PICTURE,
  popWinType: 1,
  popWinOpenMemberText: "8元开会员畅读",
  popWinAutoOpenMemberText: "6元开会员畅读",
});
/**
 * Gives 好书1, 好书2 and 好书3 with the prices 152, 148 and 138, as strings.
 */
const books = ["152", "148", "138"].map((bookPrice, i) => Book.fromJson({ bookName: `好书${i + 1}`, bookPrice }));

/**
 * Takes the card now and the context at the tap, so the table below can hold ready functions. The
 * same card element is used for each opening.
 */
const sheet = (card: React.ReactNode) => (context: PageContext) =>
  void Modal.bottomSheet(() => card, context, { label: "开通会员", withSafeArea: false });
/**
 * The toast appears only if the dialog's promise resolves to something truthy; closing without a
 * result stays silent.
 */
const dialog = (card: React.ReactNode) => (context: PageContext) =>
  void Modal.dialog(() => card, context, { closeButtonOffset: 10 }).then((isUsed) => isUsed && Toast.show("点击事件"));

/** What the console does in place, by the names in its list. */
export const actions: Record<string, (context: PageContext) => void> = {
  timeReports: () => void timeReports(),
  renewCard: dialog(
    <MembershipRenewCard caption="会员平均为每位用户平均节省" amount="41" amountTail=".90元/月" books={books} />,
  ),
  // Written out instead of using the dialog helper, as it sets no offset for the close button and
  // shows no toast afterwards.
  couponCard: (context) =>
    void Modal.dialog(() => <MembershipCouponCard imageUrl={COUPON} place="bookshelf" />, context),
  autoSubscription: sheet(<MembershipAutoSubscriptionCard model={offer} place={NOWHERE} />),
  subscription: sheet(<MembershipSubscriptionCard openText="开通会员免费读" imageUrl={PICTURE} place={NOWHERE} />),
  rightsCard: dialog(<MembershipRightsCard />),
  openingFailed: showOpeningFailed,
  requestMemberPopWin: (context) => void requestMemberPopWin(context),
  // The second argument is a callback that answers true whenever it is asked.
  requestBookCityExpire: (context) => void requestBookCityExpire(context, () => true),
  requestFallMemberCoupon: (context) => void requestFallMemberCoupon(context, "bookshelf"),
  cleanUpBookCityExpireCache: () => void cleanUpBookCityExpireCache(),
  cleanUpCouponCardPoppedUpCache: () => void cleanUpCouponCardPoppedUpCache(),
  cleanUpcouponPositionCache: () => void cleanUpcouponPositionCache(),
};
