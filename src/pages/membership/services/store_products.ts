import { hibridge } from "#core/channels/channels.ts";
import { by, type Field, int, model, rawList, readEach, text } from "#core/model/decode.ts";
import { fail, failAt } from "#core/model/decode_error.ts";
import type { MembershipProduct } from "#wire/features/membership.ts";

const PATH = "/member/product/conflist";

const yuan = by((found) => {
  const amount = String(found).trim() ? Number(found) : Number.NaN;
  return Number.isFinite(amount) ? amount : fail('must be a price in yuan, such as "18.0"');
});

const terms = { productId: text.required, amount: yuan, days: int, months: int };

class Product extends model(terms satisfies Record<keyof MembershipProduct, Field<unknown>>) {}

/** A product as the app's store describes it: it goes back as it came when the reader pays. */
export type StoreProduct = Readonly<Product> & { readonly json: string };

/** A price as terms and reports write it: "18.0". */
export const decimal = (amount: number) => (Number.isInteger(amount) ? amount.toFixed(1) : String(amount));

function read(found: unknown, index: number): StoreProduct {
  try {
    return { ...Product.fromJson(found), json: JSON.stringify(found) };
  } catch (error) {
    return failAt(`${PATH}[${index}]`, error); // named for whoever writes the app
  }
}

/** What the membership costs: the app's store knows, not the service. */
export const getStoreProducts = async () =>
  readEach(await hibridge.ask(PATH, rawList.required, { productType: "3000" }), read);
