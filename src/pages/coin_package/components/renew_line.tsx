/*
 * Shows one of two lines, as the offer decides. Usually it is a box whose tick lives in the shared
 * store; changing it makes the store compute a new offer, which also decides product and price.
 * Where a contract's payment has failed, the box gives way to a button that opens a dialog on how
 * to end that contract. Away from Android a further button shows the terms.
 */
import { observer } from "mobx-react-lite";
import { Button } from "#components/button/button.tsx";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { Modal } from "#core/modal/modal.tsx";
import { payments } from "#core/pay/payments.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { ZqNavigator } from "#packages/zq_navigator/zq_navigator.ts";
import { HOW_TO_END } from "#pages/membership/services/contract.ts";
import { ContractCard } from "#pages/membership/shared/contract_card.tsx";
import { device } from "#platform/device.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import type { Offer } from "../services/offer.ts";
import { packageStore } from "../services/package_store.ts";
import { PackageTerms } from "./package_terms.tsx";
import css from "./renew_line.module.css";

/** Whether a purchase signs a contract, and what that brings. */
export const RenewLine = observer(function RenewLine({ offer }: { offer: Offer }) {
  // The hook stands above the early return below, because React needs the same hooks in the same
  // order at every drawing.
  const context = usePageContext();
  // Read inside the observer, so a change of the tick draws the line anew, wherever it was made.
  const { autoRenew } = packageStore;
  const { gain, hasFailedContract } = offer;
  // Here the terms are just for reading: their button closes the sheet and neither ticks the box
  // nor buys.
  const explain = () => {
    BIReport.report("benefitpackage", "A", { uiName: "docs" });
    void Modal.bottomSheet(({ close }) => <PackageTerms text="我知道了" onTap={() => close()} />, context, {
      label: "自动续费",
    });
  };
  // The offer already ignores the tick in this case and sells without a contract, so a box would
  // promise something that the purchase doesn't do.
  if (hasFailedContract)
    return (
      <button
        type="button"
        className={css.manage}
        onClick={() => void Modal.dialog(() => <FailedContract />, context, { label: "已开通自动续费" })}
      >
        <SvgIcon name="resources/icons/membership_renew_switch.svg" width={ppx(14)} height={ppx(12)} />
        管理自动续费（开启期间每日多得{gain}币）
      </button>
    );
  // While payments.isChosen holds, the tap does nothing. Otherwise the tick would switch the
  // offer, say from auto to card, under a purchase that has begun.
  const tick = () => payments.isChosen || packageStore.set({ autoRenew: !autoRenew });
  return (
    <div className={css.line}>
      <button type="button" aria-pressed={autoRenew} onClick={tick}>
        <SvgIcon
          name={`resources/icons/membership_${autoRenew ? "yes" : "no"}.svg`}
          width={ppx(14)}
          color={autoRenew ? "var(--primary1)" : "var(--color5)"}
        />
        <span>开启自动续费期间，每日多领{gain}币，可随时取消</span>
      </button>
      {!device.isAndroid && (
        <button type="button" className={css.link} onClick={explain}>
          说明
          <SvgIcon name="resources/icons/arrow-right-in.svg" width={ppx(4)} height={ppx(8)} />
        </button>
      )}
    </div>
  );
});

/** The store could not renew the package: only the phone's own settings can end that. */
function FailedContract() {
  // Without info the empty object stands in, so both lines lose their values but the dialog can
  // still be drawn.
  const { nextDeductTime, deductAmount } = packageStore.info?.memberInfo ?? {};
  // The way out is a page to read; nothing in the store changes, so the failed contract stays
  // until a later load says otherwise.
  const showHow = () => ZqNavigator.navigateTo(HOW_TO_END);
  return (
    <ContractCard
      title="已开通自动续费"
      lead={<p className={css.failed}>扣款失败，建议关闭续费，重新购买并开启自动续费</p>}
      lines={{ 原定扣款时日期: nextDeductTime, 原定扣款金额: deductAmount }}
      isLight
    >
      <Button mode="linear" skin="primary" width="100%" text="查看如何关闭连续包月" onTap={showHow} />
    </ContractCard>
  );
}
