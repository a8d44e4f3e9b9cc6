import { device } from "#platform/device.ts";
import type { PackageInfo } from "./api.ts";

const LAPSED = 2;

/** What a purchase brings and costs just now. Button and payment go by the same. */
export function offerOf(info: PackageInfo, autoRenew: boolean) {
  const { memberInfo, productInfo, todayExtraAmount, todayExtraAmountForAuto } = info;
  const { card, auto, firstAuto } = productInfo.month;
  /** iPhones: the contract stands, but its last payment has failed. Another one can't be signed. */
  const hasFailedContract = !device.isAndroid && memberInfo.contractStatus === 1 && memberInfo.status === LAPSED;
  const withContract = autoRenew && !hasFailedContract;
  const isFirst = withContract && memberInfo.isFirst === 1;
  const product = isFirst ? firstAuto : withContract ? auto : card;
  return {
    hasFailedContract,
    withContract,
    /** At a price of its own, in place of the usual one. */
    isFirst,
    product,
    /** Nobody buys at a price that they can't read. */
    isPriced: Number(product.price) > 0,
    usual: withContract ? auto : card,
    today: todayExtraAmount,
    /** Coins a day, and how many more of them a contract brings. */
    daily: withContract ? todayExtraAmountForAuto : todayExtraAmount,
    gain: todayExtraAmountForAuto - todayExtraAmount,
  };
}

export type Offer = ReturnType<typeof offerOf>;
