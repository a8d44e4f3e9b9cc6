/*
 * Checks the rules of offers and dates without a page or a server. The table runs a member's
 * state, the tick and the platform through offerOf and compares product, contract and daily coins.
 * The second test follows one end time through datesOf on both platforms.
 */
import { afterEach, expect, test } from "vitest";
import { device } from "#platform/device.ts";
import { PackageInfo } from "./api.ts";
import { datesOf } from "./dates.ts";
import { offerOf } from "./offer.ts";

// The device object is shared by the tests, so an Android set in one would change the results of
// the next.
afterEach(() => {
  device.isAndroid = false;
});

/**
 * The id is the sole difference between products, so it proves which one was picked.
 */
const product = (id: string) => ({ id, price: "10", returnAmount: 1000, extraAmount: 300 });
/**
 * Goes through the real decoder, so fields left out of a case are treated as in an answer from the
 * server.
 */
const infoOf = (memberInfo: object) =>
  PackageInfo.fromJson({
    memberInfo,
    todayExtraAmount: 10,
    todayExtraAmountForAuto: 15,
    productInfo: { month: { card: product("card"), auto: product("auto"), firstAuto: product("firstAuto") } },
    statusInfo: {},
    levelInfo: { signedItems: [], unsignedItems: [] },
  });

test.each([
  ["firstAuto and a contract", { status: 0, isFirst: 1 }, true, false],
  ["card", { status: 0, isFirst: 1 }, false, false],
  ["auto and a contract", { status: 2 }, true, false],
  // The button shows the price of a month, so that is what is paid, and no second contract is signed.
  ["card", { status: 2, contractStatus: 1 }, true, false],
  ["auto and a contract", { status: 2, contractStatus: 1 }, true, true],
])("sells %s to %j, renewed: %s, on Android: %s", (what, member, autoRenew, isAndroid) => {
  device.isAndroid = isAndroid;
  const offer = offerOf(infoOf(member), autoRenew);
  expect(`${offer.product.id}${offer.withContract ? " and a contract" : ""}`).toBe(what);
  // The gain is 15 - 10 = 5 in every case, ticked or not; the daily coins depend on the contract.
  expect([offer.daily, offer.gain]).toEqual([offer.withContract ? 15 : 10, 5]);
});

test("what follows from the package's end is reckoned by the phone's calendar", () => {
  // Months count from 0, so this is 31 January at 23:00 in local time. Midnight of that day plus
  // 35 hours is 1 February at 11:00.
  const end = new Date(2027, 0, 31, 23).getTime();
  const dates = datesOf(String(end))!;
  expect([dates.deduction, dates.opening]).toEqual(["1月31日", "2月1日"]);
  expect(dates.remind).toBe(new Date(2027, 1, 1, 11).getTime());
  expect(dates.search).toEqual({ beginTime: end, endTime: end + 32 * 86_400_000 });
  device.isAndroid = true;
  // On Android the search begins at the reminder itself, elsewhere at the package's end.
  expect(datesOf(String(end))!.search.beginTime).toBe(dates.remind);
  // A missing end time and one that isn't all digits both give nothing.
  expect([datesOf(), datesOf("soon")]).toEqual([undefined, undefined]);
});
