import { BIReport } from "#core/bi_report/bi_report.ts";
import { nativeBridge } from "#core/channels/channels.ts";
import { inTime } from "#core/channels/in_time.ts";
import { tellRefusal } from "#core/channels/tell_refusal.ts";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { rawList } from "#core/model/decode.ts";
import { isMap } from "#core/model/field.ts";
import type { Order } from "#core/pay/sale.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { device } from "#platform/device.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import type { PackageProduct } from "#wire/features/benefit_package.ts";
import { type Offer, offerOf } from "../services/offer.ts";
import { packageStore } from "../services/package_store.ts";
import { BoughtDialog } from "./bought_dialog.tsx";
import { PackageTerms } from "./package_terms.tsx";

/** What the app's store knows of a product: it goes back as it came. */
async function findProduct(id: string) {
  try {
    const asking = nativeBridge.appChannel.ask("member.benefit.conflist", rawList.required);
    const products = await inTime("member.benefit.conflist", asking);
    const product = products.findLast((one) => isMap(one) && one.productId === id);
    if (product) return product as PackageProduct;
    console.warn(`velt: member.benefit.conflist: the app does not sell "${id}"`);
    Toast.show("网络异常");
  } catch (error) {
    ZqLogger.error(`no products: ${error}`);
    tellRefusal(error);
  }
}

/** On iPhones readers see the terms before they pay. */
function agrees(context: PageContext) {
  const sheet = ({ close }: PageContext) => <PackageTerms text="立即购买" onTap={() => close(true)} />;
  return Modal.bottomSheet<boolean>(sheet, context, { label: "自动续费" });
}

/** Has the app sell the package at the price that the button shows. */
export async function orderPackage(context: PageContext, offer: Offer): Promise<Order | undefined> {
  BIReport.report("benefitpackage", "A", { uiName: "packcoins" });
  const product = await findProduct(offer.product.id);
  if (!product || !context.isInFront) return; // no terms over another page
  if (!device.isAndroid) {
    if (!(await agrees(context))) return;
    BIReport.report("confirmpaypop", "A", { uiName: "pay" });
  }
  const method = offer.withContract ? "member.benefit.monthpay.contract" : "member.benefit.monthpay";
  return { send: (signal) => nativeBridge.appChannel.invoke(method, product, signal) };
}

/** What has been bought, however late it comes: it may be an older order than today's choice. */
export function showBought(context: PageContext) {
  const { info } = packageStore;
  if (!info || !context.isInFront) return false;
  const offer = offerOf(info, info.memberInfo.contractStatus === 1);
  void Modal.dialog(() => <BoughtDialog offer={offer} />, context, { label: "开启成功" });
  return true;
}
