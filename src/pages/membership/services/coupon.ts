import { int } from "#core/model/decode.ts";
import { Storage } from "#core/storage/storage.ts";
import { ZqData } from "#packages/zq_data/zq_data.ts";

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
/** So long a reader can use the coupon after the card that offered it, */
const OFFER = 7 * DAY;
/** and so long no other card comes. */
const PAUSE = 30 * DAY;

const currentUser = async () => (await ZqData.ktguid) ?? "";
const lastOffer = (user: string) => Storage.getItem(`${user}-lastPopMembershipCouponCardTime`, int);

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
    void Storage.setItem(`${user}-couponPosition`, { month: false, quarter: false, year: false });
  }
  return { hasCouponCardPoppedUp: elapsed < PAUSE, countDownText };
}
