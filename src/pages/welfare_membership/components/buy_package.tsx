import { BIReport } from "#core/bi_report/bi_report.ts";
import { nativeBridge } from "#core/channels/channels.ts";
import { tellRefusal } from "#core/channels/tell_refusal.ts";
import { Loading } from "#core/modal/loading.tsx";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { rawList } from "#core/model/decode.ts";
import { isMap } from "#core/model/field.ts";
import { whoPays } from "#core/user/user.ts";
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
    const products = await nativeBridge.appChannel.ask("member.benefit.conflist", rawList.required);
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

/** The page is covered until it is known what the reader has. Then they see it: it may be an older order than today's choice. */
async function follow(context: PageContext, purchase: Promise<unknown>) {
  const end = await Loading.during(context, purchase);
  const { info } = packageStore;
  if (end !== "bought" || !info) return;
  const offer = offerOf(info, info.memberInfo.contractStatus === 1);
  void Modal.dialog(() => <BoughtDialog offer={offer} />, context, { label: "开启成功" });
}

/** Sells the package at the price that the button shows. */
export async function buyPackage(context: PageContext, offer: Offer) {
  const { purchase } = packageStore;
  if (purchase.isAwaited) return follow(context, purchase.check());
  BIReport.report("benefitpackage", "A", { uiName: "packcoins" });
  const payer = await whoPays();
  const product = payer && (await findProduct(offer.product.id));
  if (!product) return;
  if (!device.isAndroid) {
    if (!(await agrees(context))) return;
    BIReport.report("confirmpaypop", "A", { uiName: "pay" });
  }
  const method = offer.withContract ? "member.benefit.monthpay.contract" : "member.benefit.monthpay";
  const send = (signal: AbortSignal) => nativeBridge.appChannel.invoke(method, product, signal);
  await follow(context, purchase.buy(payer, send, packageStore.lookForMonth()));
}
