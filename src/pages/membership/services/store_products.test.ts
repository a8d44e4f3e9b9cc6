import { expect, it, vi } from "vitest";
import { connectTestHost } from "#platform/test_host.ts";
import { getStoreProducts } from "./store_products.ts";

it("sells what the app's store can price, and names the field that it can't read of another", async () => {
  const report = vi.fn();
  vi.stubGlobal("reportError", report);
  const year = { productId: "year", amount: "128.0", days: 365, store: "their own" };
  connectTestHost().handle("com.kostra.hibridge", () => ({
    code: 0,
    data: [{ productId: "month", price: "18.0" }, year, { productId: "trial", amount: "0.0" }],
  }));
  const [sold, trial] = await getStoreProducts();
  expect(sold).toMatchObject({ productId: "year", amount: 128, days: 365, json: JSON.stringify(year) });
  expect(trial!.amount).toBe(0);
  expect(report).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ message: expect.stringContaining("/member/product/conflist[0].amount") }),
  );
});
