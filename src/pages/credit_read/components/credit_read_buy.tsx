import { reaction } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect, useEffectEvent, useState } from "react";
import { Button } from "#components/button/button.tsx";
import { Countdown } from "#components/countdown/countdown.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { ReportableLink } from "#components/link/reportable_link.tsx";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { WEB_SITE } from "#core/http/addresses.ts";
import { Toast } from "#core/modal/toast.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { HelpCenter } from "#core/URL/url.ts";
import { hasLeft, presentReader } from "#core/user/reader.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { device } from "#platform/device.ts";
import { lifecycle } from "#toolkit/lifecycle.ts";
import css from "../credit_read.module.css";
import { CHECKING, type CreditStore } from "../credit_store.ts";
import { type CreditRead, missionsOf, offerOf, owes } from "../services/api.ts";
import { AmountDue, Digits } from "./amount_due.tsx";
import { TouchLink } from "./touch_link.tsx";

/** Whoever comes back is here before the app's answer is. In milliseconds. */
const ANSWERING = 2000;

interface CreditReadBuyProps {
  store: CreditStore;
  credit: CreditRead;
}

/** What the credit is, and the way to it. */
export const CreditReadBuy = observer(function CreditReadBuy({ store, credit }: CreditReadBuyProps) {
  const [isAgreed, setAgreed] = useState(true);
  const { creditInfo } = credit;
  const offer = offerOf(credit);
  const { isChecking, isUnsettled } = store;

  const settle = useEffectEvent(async () => {
    const reader = presentReader();
    try {
      const hasOpened = await store.settle();
      if (hasOpened === undefined || hasLeft(reader)) return;
      if (!hasOpened) return Toast.show("未开通，请重试");
      const data = new ReportableData({ eventType: "P", page: "wechatcreditcardsucceed" });
      Toast.showReportable(`开通成功，${offer?.product.ktAmount}墨柚币已到账`, data);
    } catch {
      Toast.show("网络异常");
    }
  });
  // Whoever comes back from where contracts are made may have one, also when the app never says so.
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const unfollow = reaction(
      () => lifecycle.get() === "resumed",
      (isBack) => {
        clearTimeout(timer);
        if (isBack) timer = setTimeout(() => store.isUnsettled && void settle(), ANSWERING);
      },
    );
    return () => {
      unfollow();
      clearTimeout(timer);
    };
  }, [store]);

  const open = async () => {
    if (store.isUnsettled || store.isChecking) return;
    if (!device.isAndroid) return Toast.show("开通失败，仅限在安卓手机端开通");
    if (creditInfo.debtStatus === 1) return Toast.show("开通失败，去微信完成还款后可开通");
    if (!offer) return Toast.show("网络异常");
    const did = await store.open(offer);
    if (did === undefined) await settle();
    else BIReport.report("wechatcreditcard", "A", { uiName: "interfacecode", pdt: "charge", dt: "type", did });
  };
  const data = new ReportableData({ eventType: "P", page: "wechatcreditcard", pageType: "charge" });
  return (
    <Reportable data={data} isVisibleReporter>
      <h1 className={css.title}>先读后付</h1>
      <p className={css.motto}>本月花下月还 · 花多少还多少</p>
      <section className={`${css.offer} ${isChecking ? css.checking : ""}`}>
        <ZqImage className={css.bird} src="resources/imgs/upgraded_membership_normal_bird.png" fit="contain" />
        <h2>我的额度</h2>
        <Digits value={offer?.product.ktAmount ?? 0} />
        <p>墨柚币(¥{offer?.product.amount})</p>
        {!isChecking && creditInfo.debtStatus === 0 && (
          <ul>
            {missionsOf(credit).map(({ type, name }) => (
              <li key={type}>{name}</li>
            ))}
          </ul>
        )}
        {!isChecking && creditInfo.debtStatus === 1 && owes(creditInfo) && <AmountDue credit={creditInfo} />}
        {isChecking && (
          <p className={css.waiting}>
            查询开通状态中... <Countdown duration={CHECKING * 1000} builder={(left) => `${Math.ceil(left / 1000)}s`} />
          </p>
        )}
      </section>
      <Reportable data={new ReportableData({ element: "joincreditcard" })} isVisibleReporter>
        {(node) => (
          <Button
            mode="linear"
            skin="primary"
            size="lg"
            width={ppx(279)}
            text="立即开通"
            disabled={!isAgreed || isChecking || isUnsettled}
            onTap={node.onTap(() => void open())}
          />
        )}
      </Reportable>
      <p className={css.terms}>
        <button type="button" aria-pressed={isAgreed} onClick={() => setAgreed(!isAgreed)}>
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
      <TouchLink text="对“先读后付”有疑问" url={`${WEB_SITE}/mirt/857811610/index`} element="docs" />
    </Reportable>
  );
});
