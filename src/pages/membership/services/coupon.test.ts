import "fake-indexeddb/auto";
import { expect, it, vi } from "vitest";
import { Storage } from "#core/storage/storage.ts";
import { remainCouponCardPoppedUp } from "./coupon.ts";

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

it.each([
  [0, "优惠券7天0时0分后过期", true],
  [DAY + MINUTE, "优惠券5天23时59分后过期", true],
  [7 * DAY - 1, "优惠券0天0时0分后过期", true],
  [7 * DAY, "", true],
  [30 * DAY, "", false],
])("%i ms after the coupon's card: %s", async (elapsed, countDownText, hasCouponCardPoppedUp) => {
  vi.spyOn(Date, "now").mockReturnValue(1e13);
  await Storage.setItem("1-lastPopMembershipCouponCardTime", 1e13 - elapsed);
  expect(await remainCouponCardPoppedUp("1")).toEqual({ countDownText, hasCouponCardPoppedUp });
});
