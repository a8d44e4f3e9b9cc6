import type {
  ActivityProduct,
  Gift,
  MembershipInfo,
  Period,
  Product,
  SuperMemberInfo,
} from "./models/membership_info.ts";
import type { StoreProduct } from "./store_products.ts";

export type Span = "month" | "quarter" | "year";
export const SPANS = ["month", "quarter", "year"] as const;

/** For which lengths the reader has a coupon. */
export type Coupons = Readonly<Record<Span, boolean>>;
export const NO_COUPONS: Coupons = { month: false, quarter: false, year: false };

/** One offer of the membership, as its cell shows it and as it is paid for. */
export interface Tier {
  /** Tells it from the others, whatever form it takes. */
  key: string;
  /** Its kind in reports. */
  elementType: string;
  day: string;
  /** The price. Absent: the store does not sell it. */
  product?: StoreProduct;
  /** What it saves, in yuan. */
  discount: number;
  isFirst: boolean;
  isTrial: boolean;
  /** What the coupon is worth, in yuan. */
  coupon?: number;
  gift?: Gift;
  activity?: ActivityProduct;
  /** What is said of its renewal. */
  tip: string;
}

const DAYS: Record<Span, string> = { month: "1个月", quarter: "3个月", year: "12个月" };
const COUPONS: Record<Span, number> = { month: 3, quarter: 5, year: 20 };
const ACTIVITY_DAYS: Record<number, string> = { 31: "1个月", 372: "1年" };

type Form = Record<"isFirst" | "withContract" | "hasCoupon", boolean>;

/** How a length is offered, with its kind in reports. */
function formOf(span: Span, period: Period, { isFirst, withContract, hasCoupon }: Form) {
  const place = SPANS.indexOf(span);
  if (hasCoupon) return { product: period.coupon, elementType: String(14 + place) };
  const number = 2 + 4 * place + (withContract ? 2 : 0) + (isFirst ? 0 : 1);
  const product = withContract ? (isFirst ? period.firstAuto : period.auto) : isFirst ? period.first : period.card;
  return { product, elementType: String(number) };
}

interface Choice {
  /** The box that signs a contract is ticked. */
  autoRenew: boolean;
  coupons: Coupons;
  /** The coupon still holds. */
  isCouponRunning: boolean;
}

/** What the reader is offered: activities first, then a month, a quarter and a year. */
export function tiersOf(info: MembershipInfo, products: readonly StoreProduct[], choice: Choice): Tier[] {
  const { superMemberInfo, productInfo, activityProductInfoList, superMemberGiftList } = info;
  const { contractStatus, experienceStatus } = superMemberInfo;
  const sold = ({ id }: Pick<Product, "id"> = { id: undefined }) => products.find(({ productId }) => productId === id);
  const giftOf = (product?: Product) => superMemberGiftList.find(({ productId }) => productId === product?.id);
  const withContract = choice.autoRenew && !contractStatus;

  const activities = activityProductInfoList.flatMap((activity): Tier[] => {
    const product = sold(activity);
    if (!product) return []; // the app's store no longer knows the product
    const { days = 0 } = product;
    const { discount, tip, id } = activity;
    const day = ACTIVITY_DAYS[days] ?? `${days}天`;
    return [
      {
        key: `activity ${id}`,
        elementType: "17",
        day,
        product,
        discount,
        isFirst: false,
        isTrial: false,
        activity,
        tip,
      },
    ];
  });
  const tierOf = (span: Span): Tier => {
    const period: Period = productInfo[span];
    const isFirst = period.isFirst && !(span === "month" && experienceStatus === 2);
    if (withContract && span === "month" && experienceStatus === 1 && period.isFirst) {
      const product = sold(productInfo.experience);
      const free = product && { ...product, amount: 0 }; // the store may name what follows the free days
      const trial = { key: span, elementType: "1", day: "7天", product: free, discount: 0 };
      return { ...trial, isFirst: false, isTrial: true, tip: period.firstAuto.tip ?? "" };
    }
    const hasCoupon = !withContract && choice.coupons[span];
    const { product, elementType } = formOf(span, period, { isFirst, withContract, hasCoupon });
    return {
      key: span,
      elementType,
      day: DAYS[span],
      product: sold(product),
      discount: product?.discount ?? 0,
      coupon: hasCoupon && choice.isCouponRunning ? COUPONS[span] : undefined,
      isFirst,
      isTrial: false,
      gift: giftOf(product),
      tip: product?.tip ?? "",
    };
  };
  return [...activities, ...SPANS.map(tierOf)];
}

/** Which offer is chosen before the reader has chosen. */
export function firstChoice({ superMemberInfo, productInfo }: MembershipInfo, buyYear: boolean): Span {
  const { isMembership, experienceStatus } = superMemberInfo;
  if (buyYear || isMembership === 2) return "year";
  const hasFirstMonth = experienceStatus === 1 || productInfo.month.isFirst;
  return isMembership === 0 && !hasFirstMonth && productInfo.year.isFirst ? "year" : "month";
}

/** What stands under the offers about the contract that renews one. */
export function contractExplain(tier: Tier | undefined, member: SuperMemberInfo | undefined, autoRenew: boolean) {
  if (member?.contractStatus) return "当前已开通自动续费，续费后会员时长叠加。";
  if (!tier) return "";
  if (tier.activity) return autoRenew || tier.activity.isAuto ? tier.tip : "自动续费";
  return !autoRenew && member?.experienceStatus === 1 ? "开启自动续费享优惠，可随时取消。" : tier.tip;
}

/** The bubble over an offer. */
export function tipOf({ activity, product, coupon, gift, isFirst, isTrial, key }: Tier) {
  if (activity) return activity.desc ?? "";
  if (isTrial || product?.amount === 0) return "限时";
  const parts = [isFirst && "首购", coupon && `券抵${coupon}元`, gift && "礼包"].filter(Boolean);
  if (parts.length > (gift && !isFirst && !coupon ? 1 : 0))
    return parts.length === 1 && isFirst ? "首购特惠" : parts.join("+");
  if (gift) return "续费礼包";
  return { month: "月卡", quarter: "季卡", year: "年卡" }[key] ?? "";
}
