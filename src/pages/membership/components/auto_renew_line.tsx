import { observer } from "mobx-react-lite";
import { Modal } from "#core/modal/modal.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { device } from "#platform/device.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { membershipStore } from "../services/membership_store.ts";
import type { Offers } from "../services/offers.ts";
import { contractExplain } from "../services/tiers.ts";
import css from "./auto_renew_line.module.css";
import { PurchaseTerms } from "./purchase_terms.tsx";

/** Whether a contract is signed with the purchase, and what that means. */
export const AutoRenewLine = observer(function AutoRenewLine({ offers }: { offers: Offers }) {
  const context = usePageContext();
  const { chosen, autoRenew, hasContract } = offers;
  const activity = chosen?.activity;
  if (!offers.showsRenewal) return null;
  const isFixed = !!activity?.isAuto;
  const explain = () =>
    void Modal.bottomSheet(
      ({ close }) => chosen && <PurchaseTerms tier={chosen} text="我知道了" onTap={close} />,
      context,
    );
  return (
    <div className={css.line}>
      {!hasContract && (
        <Reportable data={new ReportableData({ element: "autorenew", elementType: autoRenew ? "0" : "1" })}>
          {(node) => (
            <button
              type="button"
              aria-pressed={autoRenew || isFixed}
              aria-label="自动续费"
              className={css.box}
              onClick={node.onTap(() => isFixed || offers.tick())}
            >
              <SvgIcon
                name={`resources/icons/membership_${autoRenew || isFixed ? "yes" : "contract_no"}.svg`}
                width={ppx(14)}
              />
            </button>
          )}
        </Reportable>
      )}
      <span>{contractExplain(chosen, membershipStore.member, autoRenew)}</span>
      {!device.isAndroid && (
        <button type="button" className={css.link} onClick={explain}>
          说明
          <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} />
        </button>
      )}
    </div>
  );
});
