import { expect, test } from "vitest";
import { Balance } from "../services/account_api.ts";
import { expiryRows, platformRows } from "./balance_rows.ts";

const DAY = 86_400_000;
const labels = (found: object) => platformRows(Balance.fromJson(found)).map(({ label }) => label);
const expiries = (found: object, now = DAY) =>
  expiryRows(Balance.fromJson(found), now).map(({ label, amount, when }) => `${label}${amount} ${when}`);

test("coins of iPhones and of elsewhere stand apart, and what expires says when", () => {
  expect(labels({ balance: 0, iOS: true })).toEqual([]);
  expect(labels({ balance: 5 })).toEqual([""]);
  expect(labels({ balance: 5, iOS: true, worthBalance: 0, freeBalance: 0 })).toEqual(["iOS端"]);
  expect(labels({ balance: 5, iOS: true, freeBalance: 1 })).toEqual(["iOS端", "其他端"]);
  const both = { expiredAmount: 3, expiredIsIOS: true, expiredDate: 2.5 * DAY, expiredAmountAndroid: 4 };
  expect(expiries({ balance: 9, iOS: true, ...both })).toEqual(["iOS端3 1天后过期", "，其他端4 即将过期"]);
  expect(expiries({ balance: 9, ...both }, 0)).toEqual(["iOS端3 即将过期"]);
});
