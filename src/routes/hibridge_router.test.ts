/*
 * Asks the coupon path as the host would, for a card never shown, shown 6.9 days ago and shown 7
 * days ago; the last is refused. The row without an age must run first, while nothing is stored
 * yet.
 */
import "fake-indexeddb/auto";
import { expect, test } from "vitest";
import { Storage } from "#core/storage/storage.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { registerEventRouter } from "./hibridge_router.ts";

const DAY = 86_400_000;
const host = connectTestHost();
host.handle("zq_data", () => "7");
registerEventRouter();

test.each([
  ["was never offered", undefined, true],
  ["still holds", 6.9 * DAY, true],
  ["has run out", 7 * DAY, false],
])("the app may point to a coupon that %s: %s ago", async (_, age, data) => {
  if (age) await Storage.setItem("7-lastPopMembershipCouponCardTime", Math.floor(Date.now() - age));
  const url = "/membership/reader/canShowCouponTipsButton?x=1";
  const answer = await host.call("com.kostra.hibridge", "invoke", { url });
  // The answer is an address whose query carries the JSON as "result".
  expect(JSON.parse(new URLSearchParams(answer.split("?")[1]).get("result")!)).toEqual({ code: 0, msg: "成功", data });
});
