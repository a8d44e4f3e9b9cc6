/*
 * Registers a path on the bridge to the host; at each call the membership's coupon service is
 * asked afresh, and its answer goes back as the result's data.
 */
import { hibridge } from "#core/channels/channels.ts";
import { HiBridgeResult } from "#packages/hibridge/hibridge_result.ts";
import { canShowCouponTipsButtonInReaderPurchasedView } from "#pages/membership/services/coupon.ts";

/** Answers the host's paths that belong to no page. */
export function registerEventRouter() {
  hibridge.register("/membership/reader/canShowCouponTipsButton", async () => {
    const data = await canShowCouponTipsButtonInReaderPurchasedView();
    return new HiBridgeResult({ msg: "成功", data });
  });
}
