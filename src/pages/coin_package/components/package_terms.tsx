/*
 * Fills the shared subscription terms with the package's own texts and agreement. The caller
 * supplies the button's text and what a tap on it does.
 */
import { useEffect } from "react";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { HelpCenter } from "#core/help_center.ts";
import { STORE_TERMS, SubscriptionTerms } from "#pages/membership/shared/subscription_terms.tsx";

/**
 * The order here is the order handed on: the store's general terms stand between duration and
 * renewal.
 */
const TERMS = [
  { title: "购买项目", text: "领币福利包-自动续费。" },
  {
    title: "时长",
    text: "福利期30天，福利期到期后开始自动续费，价格为10元/月。",
    note: "（每个AppleID最多享受1次首购8元优惠）",
  },
  ...STORE_TERMS,
  {
    title: "续订",
    text: "用户的自有充值帐户或苹果itune帐户会在到期前24小时内扣费，扣费成功后订阅周期顺延一个订阅周期。",
  },
];

/** What a reader on an iPhone agrees to with the package. */
export function PackageTerms(button: { text: string; onTap: () => void }) {
  // The empty list reports the terms once when they appear, not at each new drawing.
  useEffect(() => BIReport.report("confirmpaypop", "P"), []);
  return (
    <SubscriptionTerms
      bar="福利期到期后自动续费，可随时取消"
      terms={TERMS}
      agreement={{ name: "自动续费领币福利包服务协议", url: HelpCenter.helpCenterContUrl(12275, 12275) }}
      refusal="恢复失败，您当前不在福利期"
      {...button}
    />
  );
}
