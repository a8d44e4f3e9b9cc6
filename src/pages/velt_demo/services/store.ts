import { hibridge } from "#core/channels/channels.ts";
import { type Field, list, map } from "#core/model/decode.ts";
import { HiBridgeResult } from "#packages/hibridge/hibridge_result.ts";
import type { MembershipProduct } from "#wire/features/membership.ts";

/** What the app's store sells, as it came: also what still lacks a price, and so shows on none of the readers' pages. */
export const getProducts = () =>
  hibridge.ask("/member/product/conflist", list(map as Field<MembershipProduct>).required, { productType: "3000" });

/** Why the store gives nothing: in its own words, if it has any. */
export const reasonOf = (error: unknown) => (error instanceof HiBridgeResult && error.msg) || `err:${error}`;
