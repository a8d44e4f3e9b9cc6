import { BIReport } from "#core/bi_report/bi_report.ts";
import { hibridge } from "#core/channels/channels.ts";
import { tellRefusal } from "#core/channels/tell_refusal.ts";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { whoPays } from "#core/user/user.ts";
import { device } from "#platform/device.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { membershipStore } from "../services/membership_store.ts";
import { decimal } from "../services/store_products.ts";
import { SPANS, type Tier } from "../services/tiers.ts";
import { PurchaseTerms } from "./purchase_terms.tsx";

interface Order {
  tier?: Tier;
  /** The reader signs the contract that renews it. */
  autoRenew: boolean;
  origin: string;
}

/** On iPhones whoever signs a contract reads its terms first. */
function agrees(context: PageContext, tier: Tier) {
  const text = membershipStore.isMember ? "立即续费" : "立即开通";
  const sheet = ({ close }: PageContext) => <PurchaseTerms tier={tier} text={text} onTap={() => close(true)} />;
  return Modal.bottomSheet<boolean>(sheet, context, { label: "自动续费" });
}

/** Sells what the reader has chosen, at the price that it shows. */
export async function buy(context: PageContext, { tier, autoRenew, origin }: Order) {
  const payer = await whoPays();
  if (!payer) return;
  if (!tier?.product) {
    Toast.show("网络异常");
    return membershipStore.loadProducts().catch(tellRefusal);
  }
  const { product } = tier;
  const needsTerms = autoRenew && !device.isAndroid;
  if (needsTerms && !(await agrees(context, tier))) return;
  BIReport.report(needsTerms ? "autorenewmembershipdocs" : "newmembership", "A", {
    uiName: "joinmembership",
    dt: autoRenew ? "1" : "0",
    did: decimal(product.amount),
    pdid: origin,
  });
  const path = autoRenew ? "/member/contract/month/recharge" : "/member/month/recharge";
  const used = tier.coupon ? SPANS.find((span) => span === tier.key) : undefined;
  await membershipStore.purchase.buy(
    payer,
    (signal) => hibridge.invoke(path, { productInfo: product.json }, signal),
    membershipStore.lookForMore(used),
  );
}
