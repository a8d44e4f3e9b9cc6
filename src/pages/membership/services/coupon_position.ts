import { flag, model, one } from "#core/model/decode.ts";
import { Storage } from "#core/storage/storage.ts";
import { ZqData } from "#packages/zq_data/zq_data.ts";
import { type Coupons, NO_COUPONS } from "./tiers.ts";

const no = flag.or(false);
class Position extends model({ month: no, quarter: no, year: no }) {}

/** By whose id the phone keeps what they were offered; empty for a guest. */
export const currentUser = async () => (await ZqData.ktguid) ?? "";
const keyOf = async (userId?: string) => `${userId ?? (await currentUser())}-couponPosition`;

/** For which lengths the reader still has the coupon that lapsed members are offered. */
export const couponPosition = async (userId?: string): Promise<Coupons> => ({
  ...(await Storage.getItem(await keyOf(userId), one(Position).or(NO_COUPONS))),
});

export const keepCoupons = async (userId: string | undefined, coupons: Coupons) =>
  Storage.setItem(await keyOf(userId), { ...coupons });

export const forgetCoupons = async (userId: string) => Storage.removeItem(await keyOf(userId));
