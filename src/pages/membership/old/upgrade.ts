import { dateText } from "#packages/kt_foundation/date_time.ts";
import type { OldMembership, UpgradeInfo } from "../services/models/old_membership.ts";
import type { StoreProduct } from "../services/store_products.ts";
import { SPANS } from "../services/tiers.ts";

const DAY = 86_400_000;

/** How many days changing to the new card adds. */
export const freeTime = (info: UpgradeInfo) =>
  info.targetPrepayDays + info.targetFreeDays - info.originalPrepayDays - info.originalFreeDays;

/** Until when the new card holds. */
export const datedTime = ({ expiredTime = 0 }: OldMembership, days: number) =>
  dateText(new Date(expiredTime + days * DAY));

/** What takes the place of the contract that the reader has, as the store sells it. Nothing where nobody can tell. */
export function successorOf(
  { product, updateProductId }: OldMembership,
  { originalContractProductId: id }: UpgradeInfo,
  products: readonly StoreProduct[],
) {
  const span = id && SPANS.find((one) => id === product[one].firstAuto.id || id === product[one].auto.id);
  return span ? products.find(({ productId }) => productId === updateProductId[span]) : undefined;
}
