import { int } from "#core/model/decode.ts";
import { Storage } from "#core/storage/storage.ts";
import { currentUser, keepCoupons } from "./coupon_position.ts";
import { NO_COUPONS } from "./tiers.ts";

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
/** So long a reader can use the coupon after the card that offered it, */
const OFFER = 7 * DAY;
/** and so long no other card comes. */
const PAUSE = 30 * DAY;

const placeOf = (user: string) => `${user}-lastPopMembershipCouponCardTime`;
const lastOffer = (user: string) => Storage.getItem(placeOf(user), int);

/** The card with the coupon shows now. */
export const noteOffer = (user: string) => Storage.setItem(placeOf(user), Date.now());
export const forgetOffer = (user: string) => Storage.removeItem(placeOf(user));

/** Whether the app's view of a bought chapter may point to the coupon: not once it has run out. */
export async function canShowCouponTipsButtonInReaderPurchasedView(userId?: string) {
  const last = await lastOffer(userId ?? (await currentUser()));
  return last === undefined || Date.now() - last < OFFER;
}

/** Whether a reader has been offered a coupon lately, and how long it still holds. Absent: the current reader. */
export async function remainCouponCardPoppedUp(userId?: string) {
  const user = userId ?? (await currentUser());
  const elapsed = Date.now() - ((await lastOffer(user)) ?? 0);
  const left = OFFER - elapsed;
  let countDownText = "";
  if (left > 0) {
    const [days, hours, minutes] = [left / DAY, (left % DAY) / HOUR, (left % HOUR) / MINUTE].map(Math.trunc);
    countDownText = `优惠券${days}天${hours}时${minutes}分后过期`;
  } else {
    void keepCoupons(user, NO_COUPONS);
  }
  return { hasCouponCardPoppedUp: elapsed < PAUSE, countDownText };
}
