import { hibridge } from "#core/channels/channels.ts";
import { isMap } from "#core/model/field.ts";

/** A product as the app's store describes it: it goes back as it came when the reader pays. */
export interface StoreProduct {
  readonly productId: string;
  /** In yuan. */
  readonly amount: number;
  readonly days?: number;
  readonly months?: number;
  readonly json: string;
}

/** A price as terms and reports write it: "18.0". */
export const decimal = (amount: number) => (Number.isInteger(amount) ? amount.toFixed(1) : String(amount));

function read(found: unknown): StoreProduct[] {
  if (!isMap(found) || typeof found.productId !== "string") return [];
  const amount = Number(found.amount);
  if (!Number.isFinite(amount) || found.amount === "") return [];
  const { productId, days, months } = found;
  return [{ productId, amount, days, months, json: JSON.stringify(found) }];
}

/** What the membership costs: the app's store knows, not the service. */
export const getStoreProducts = async () => {
  const { data } = await hibridge.invoke("/member/product/conflist", { productType: "3000" });
  return Array.isArray(data) ? data.flatMap(read) : [];
};
