/*
 * Checks how the list of the app's store is read, through a test host that answers with whatever
 * `sells` holds at the time of the call. Each test therefore sets `sells` before it asks.
 */
import { expect, it, vi } from "vitest";
import { connectTestHost } from "#platform/test_host.ts";
import { membershipStore } from "./membership_store.ts";
import { getStoreProducts } from "./store_products.ts";

const year = { productId: "year", amount: "128.0", days: 365, store: "their own" };
let sells: unknown;
connectTestHost().handle("com.kostra.hibridge", () => ({ code: 0, data: sells }));

it("sells what the app's store can price, and names the field that it can't read of another", async () => {
  const report = vi.fn();
  vi.stubGlobal("reportError", report);
  // The first row has a price but no amount, so it is reported by its index and left out, while
  // the two after it still come through.
  sells = [{ productId: "month", price: "18.0" }, year, { productId: "trial", amount: "0.0" }];
  const [sold, trial] = await getStoreProducts();
  // The amount becomes a number, but `json` keeps the row as it came, with the field `store` that
  // the model doesn't name.
  expect(sold).toMatchObject({ productId: "year", amount: 128, days: 365, json: JSON.stringify(year) });
  expect(trial!.amount).toBe(0);
  expect(report).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ message: expect.stringContaining("/member/product/conflist[0].amount") }),
  );
});

it("is not known where the app sends none, and names what readers are offered and the app does not sell", async () => {
  const warn = vi.spyOn(console, "warn").mockReturnValue();
  sells = null;
  await expect(membershipStore.findProduct("month")).rejects.toThrow("/member/product/conflist");
  expect(membershipStore.products).toBeUndefined();
  // The failed read has left no products behind, so the next search asks again and gets this list.
  sells = [year];
  expect(await membershipStore.findProduct("month")).toBeUndefined();
  expect(warn).toHaveBeenLastCalledWith(expect.stringContaining('lacks what is offered as "month": year'));
  warn.mockRestore();
});
