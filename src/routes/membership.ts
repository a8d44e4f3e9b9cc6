/*
 * Offers the membership's pages and two reminder cards to other features without loading their
 * code up front. A card's module is imported when the card is asked for, a page's module when the
 * page is first needed.
 */
import type { PagePopup } from "#components/popups/popups.ts";
import { lazyPage } from "#toolkit/lazy_page.tsx";

/**
 * Both cards come from this module, so the second one asked for finds it loaded.
 */
const reminders = () => import("#pages/membership/reminders/reminders.tsx");

/** What the membership shows over the store and the shelf. */
export const renewalCard: PagePopup = async (context, isSeen) =>
  (await reminders()).requestBookCityExpire(context, isSeen);
export const couponCard: PagePopup = async (context, isSeen) =>
  (await reminders()).requestFallMemberCoupon(context, "bookshelf", { isSeen });

/** The membership and all that belongs to it. */
export const membership = {
  MembershipScreen: lazyPage(async () => (await import("#pages/membership/membership_screen.tsx")).MembershipScreen),
  MembershipBenefit: lazyPage(async () => (await import("#pages/membership/membership_benefit.tsx")).MembershipBenefit),
  MemRecordList: lazyPage(async () => (await import("#pages/membership/mem_record_list.tsx")).MemRecordList),
  OldMembership: lazyPage(async () => (await import("#pages/membership/old/old_membership.tsx")).OldMembership),
  MembershipDialogScreen: lazyPage(
    async () => (await import("#pages/membership/membership_dialog_screen.tsx")).MembershipDialogScreen,
  ),
};
