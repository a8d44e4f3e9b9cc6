import { useEffect } from "react";
import { ReportableButton } from "#components/button/reportable.tsx";
import { Application } from "#core/application.ts";
import { hibridge } from "#core/channels/channels.ts";
import { tellRefusal } from "#core/channels/tell_refusal.ts";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { Loading } from "#core/modal/loading.tsx";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { payments } from "#core/pay/former_payments.ts";
import type { PurchaseEnd } from "#core/pay/purchase.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { whoPays } from "#core/user/user.ts";
import { device } from "#platform/device.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { memberApi } from "../services/api.ts";
import { IPHONES } from "../services/contract.ts";
import { AWAITED, membershipStore } from "../services/membership_store.ts";
import type { OldMembership, UpgradeInfo } from "../services/models/old_membership.ts";
import css from "./old_membership.module.css";
import { AndroidUpdateTip, IosUpdateTip } from "./old_upgrade_tips.tsx";
import { datedTime, freeTime, successorOf } from "./upgrade.ts";

/** The `channelId`s of contracts that were made on Android. */
const ANDROID = [1, 2];
const FAILED = "新会员升级失败";

/** Whether the reader holds the new card. */
async function hasNewCard() {
  await membershipStore.load();
  return !membershipStore.member?.isOldMember;
}

interface OldUpgradeCardProps {
  card: OldMembership;
  upgrade: UpgradeInfo;
  /** A contract renews the old card. */
  hasContract: boolean;
  onContractEnd: () => void;
}

/** Changes the old card for the new one. Whoever has a contract signs a new one; for others the service does it. */
export function OldUpgradeCard({ card, upgrade, hasContract, onContractEnd }: OldUpgradeCardProps) {
  const context = usePageContext();
  const taps = useOneAtATime();
  const days = freeTime(upgrade);
  const { purchase } = membershipStore;
  useEffect(() => void membershipStore.loadProducts().catch(tellRefusal), []);

  const finish = () => {
    Toast.show("已升级新会员");
    void Application.router.navigateTo(context, "/my/upgraded/membership", { replace: true });
  };
  const follow = (end: PurchaseEnd) => {
    if (end === "bought") finish();
    if (end === "awaited") Toast.show(AWAITED);
  };
  const signAnew = async () => {
    const product = successorOf(card, upgrade, membershipStore.products ?? []);
    if (!product) return Toast.show(FAILED); // before the old contract ends
    const payer = await whoPays();
    if (!payer) return;
    const productInfo = JSON.stringify({ ...JSON.parse(product.json), freeAmount: days });
    let hasEnded = false;
    // The old contract ends only where the new one is signed at once: not while another payment is open.
    const signInstead = async (signal: AbortSignal) => {
      await hibridge.invoke("/member/contract/delete", { contractCode: card.contractCode ?? "" }, signal);
      hasEnded = true;
      onContractEnd();
      if (!payer.isPresent) throw new Error("the payer has left");
      await hibridge.invoke("/member/contract/month/recharge", { productInfo }, signal);
    };
    const refuse = (reason?: string) =>
      Toast.show(hasEnded ? "老会员连续包月已关闭，新会员卡升级失败" : reason || "网络异常");
    follow(await purchase.buy(payer, signInstead, hasNewCard, refuse));
  };
  const change = async () => {
    const payer = await whoPays();
    if (!payer) return;
    const request = payments.pay(payer, () => memberApi.upgradeMembership(), {
      what: purchase,
      look: hasNewCard,
    });
    const payment = await Loading.during(context, request);
    if (payment?.outcome === "paid") finish();
    else if (payment) Toast.show(FAILED);
  };
  const tap = async () => {
    const { channelId = 0 } = card;
    if (purchase.isAwaited) return follow(await purchase.check());
    if (!device.isAndroid && hasContract) {
      if (ANDROID.includes(channelId)) return Toast.show("当前渠道无法升级，请使用Android设备操作");
      return Modal.dialog(() => <IosUpdateTip />, context, { label: "如何升级" });
    }
    if (device.isAndroid && channelId === IPHONES) return Toast.show("当前渠道无法升级，请使用iOS设备操作");
    if (!membershipStore.products?.length) {
      Toast.show("拉取档位中，请等待");
      return membershipStore.loadProducts().catch(tellRefusal);
    }
    const isSure = await Modal.dialog<boolean>(() => <AndroidUpdateTip />, context, { label: "确定升级会员权益" });
    if (isSure) await (hasContract ? signAnew() : change());
  };
  const prices = hasContract
    ? "月卡：15元/月，季卡：45元/季，年卡：148元/年"
    : "月卡：18元/月，季卡：50元/季，年卡：158元/年";
  return (
    <section className={css.upgrade}>
      <h2>会员升级</h2>
      <p>{"我们将对会员权益进行升级\n原会员卡不再支持续费，你可免费升级新会员"}</p>
      <ol>
        <li>1.新增连载免费书库，最新7天更新章节不免费</li>
        <li>2.升级后{prices}</li>
        <li>
          3.升级后额外赠送你{days}天会员，会员有效期延长至：{datedTime(card, days)}
        </li>
        <li>4.由于版权原因，出版书籍需订阅阅读</li>
      </ol>
      <ReportableButton
        data={new ReportableData({ element: "upgrademembership", elementType: hasContract ? "1" : "0" })}
        mode="linear"
        skin="primary"
        size="lg"
        width="100%"
        text="立即升级"
        onTap={() => void taps.run(() => tap().catch(defaultOnError) as Promise<unknown>)}
      />
    </section>
  );
}
