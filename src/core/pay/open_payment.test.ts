import { expect, test } from "vitest";
import { OpenPayment, StoredPayment } from "./open_payment.ts";

test("coins that have gone for something else say nothing of a payment, unless somebody has said that it is paid", () => {
  const kept = { what: "book 1", before: [0, -1000], isPaid: false, time: 0, price: 300 };
  const payment = new OpenPayment("1", StoredPayment.fromJson(kept));
  const isThereWith = (coins: number) => payment.isMatchedBy([0, -coins]);
  expect([1000, 900, 700, 3700].map(isThereWith)).toEqual([false, false, true, false]);
  expect(payment.isMatchedBy([1])).toBe(true);
  payment.takeAsPaid();
  expect([1000, 900].map(isThereWith)).toEqual([false, true]);
});
