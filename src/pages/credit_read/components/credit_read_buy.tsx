import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { Countdown } from "#components/countdown/countdown.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { ReportableLink } from "#components/link/reportable_link.tsx";
import { PayButton } from "#components/pay_button/pay_button.tsx";
import { HelpCenter } from "#core/help_center.ts";
import { ACTIVITY_SITE } from "#core/http/addresses.ts";
import { Loading } from "#core/modal/loading.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { payments } from "#core/pay/payments.ts";
import type { Order } from "#core/pay/sale.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { device } from "#platform/device.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "../credit_read.module.css";
import { type CreditRead, missionsOf, offerOf } from "../services/api.ts";
import { CHECKING, creditContract, creditStore } from "../services/credit_store.ts";
import { AmountDue, Digits } from "./amount_due.tsx";
import { Logo } from "./logo.tsx";
import { TouchLink } from "./touch_link.tsx";

interface CreditReadBuyProps {
  credit: CreditRead;
  /** The reader agrees to the terms. */
  isAgreed: boolean;
  onAgree: (isAgreed: boolean) => void;
}

/** What the credit is, and the way to it. */
export const CreditReadBuy = observer(function CreditReadBuy({ credit, isAgreed, onAgree }: CreditReadBuyProps) {
  const { creditInfo } = credit;
  const offer = offerOf(credit);
  const isChecking = creditStore.isChecking && payments.standingOf(creditContract) === "confirming";
  const context = usePageContext();
  useEffect(() => {
    if (isChecking && context.isInFront) Loading.hide(); // the card itself tells how long it takes
  }, [isChecking, context]);
  const order = async (): Promise<Order | undefined> => {
    if (!device.isAndroid) return void Toast.show("开通失败，仅限在安卓手机端开通");
    if (creditInfo.debtStatus === 1) return void Toast.show("开通失败，去微信完成还款后可开通");
    if (!offer) return void Toast.show("网络异常");
    return { send: (signal) => creditStore.open(offer, signal) };
  };
  const data = new ReportableData({ eventType: "P", page: "wechatcreditcard", pageType: "charge" });
  return (
    <Reportable data={data} isVisibleReporter>
      <Logo />
      <h1 className={css.title}>先读后付</h1>
      <p className={css.motto}>本月花下月还 · 花多少还多少</p>
      <section className={`${css.offer} ${isChecking ? css.checking : ""}`}>
        <ZqImage className={css.bird} src="resources/imgs/upgraded_membership_normal_bird.png" fit="contain" />
        {offer && (
          <>
            <h2>我的额度</h2>
            <Digits value={offer.product.ktAmount ?? 0} />
            <p>墨柚币(¥{offer.product.amount})</p>
          </>
        )}
        {!isChecking && creditInfo.debtStatus === 0 && (
          <ul>
            {missionsOf(credit).map(
              ({ type, name }) =>
                name && (
                  <li key={type}>
                    <SvgIcon name="resources/icons/check_yes.svg" width={ppx(14)} />
                    {name}
                  </li>
                ),
            )}
          </ul>
        )}
        {!isChecking && creditInfo.debtStatus === 1 && creditInfo.deductMoney !== "0.00" && (
          <AmountDue credit={creditInfo} />
        )}
        {isChecking && (
          <p className={css.waiting}>
            查询开通状态中...{" "}
            <Countdown
              duration={CHECKING * 1000}
              builder={(left) => (
                <span>
                  <b>{Math.ceil(left / 1000)}</b>s
                </span>
              )}
            />
          </p>
        )}
      </section>
      <Reportable data={new ReportableData({ element: "joincreditcard" })} isVisibleReporter>
        {(node) => (
          <PayButton
            sale={creditContract}
            width={`calc(100% - ${ppx(64)})`}
            text="立即开通"
            disabled={!isAgreed}
            order={() => {
              node.reportTap();
              return order();
            }}
          />
        )}
      </Reportable>
      <p className={css.terms}>
        <button type="button" aria-pressed={isAgreed} onClick={() => onAgree(!isAgreed)}>
          <SvgIcon name={`resources/icons/membership_${isAgreed ? "yes" : "contract_no"}.svg`} width={ppx(14)} />
          点击立即授权并同意
        </button>
        <ReportableLink
          url={HelpCenter.helpCenterContUrl(12326, 12327)}
          data={new ReportableData({ element: "rules" })}
          isVisibleReporter={false}
        >
          《委托扣款授权书》
        </ReportableLink>
      </p>
      <TouchLink text="对“先读后付”有疑问" url={`${ACTIVITY_SITE}/mirt/857811610/index`} element="docs" />
    </Reportable>
  );
});
