import { Button } from "#components/button/button.tsx";
import { Application } from "#core/application.ts";
import { MOBILE_SITE } from "#core/http/addresses.ts";
import { Toast } from "#core/modal/toast.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { HelpCenter } from "#core/URL/url.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import type { Tier } from "../services/tiers.ts";
import css from "./purchase_terms.module.css";

interface PurchaseTermsProps {
  tier: Tier;
  /** On the button. */
  text: string;
  onTap: () => void;
}

/** Renewals by their length, with what they cost, and the card's name. */
const RENEWALS: Record<string, [length: string, price: string, card: string]> = {
  month: ["1个月", "15/月", "月卡"],
  quarter: ["3个月", "45/季", "季卡"],
  year: ["12个月", "148/年", "年卡"],
};
const decimal = (amount: number) => (Number.isInteger(amount) ? amount.toFixed(1) : String(amount));

/** How long it lasts, and what it costs from then on. */
function lengthOf({ key, day, isTrial, isFirst, activity, product }: Tier) {
  const price = decimal(product?.amount ?? 0);
  if (activity) return { text: `会员时长${day}，会员到期后开始自动续费，价格为${price}元/${day}` };
  if (isTrial)
    return {
      text: "首次开通自动续费可免费体验7天会员服务，7天后开始自动扣费，价格为15元/月",
      note: "（每个AppleID最多享受1次免费体验7天）",
    };
  const [length, renewal, card] = RENEWALS[key] ?? [];
  return {
    text: `会员时长${length}，会员到期后开始自动续费，价格为${renewal}`,
    note: isFirst ? `（每个AppleID最多享受1次首购${card}${price}元）` : undefined,
  };
}

const LINES = [
  ["付款", "用户确认购买并付款后记入iTunes账户。用户可以通过用户的帐户设置来管理用户的订阅和自动更新。"],
  ["取消续订", "如需取消续订，请在当前订阅周期到期前24小时以前，手动在iTunes/Apple ID设置管理中关闭自动续订功能。"],
  ["续订", "会员的自有充值账户或苹果iTunes账户会在到期前24小时内扣费，扣费成功后订阅周期顺延一个订阅周期。"],
];

/** What a reader on an iPhone agrees to with a contract. */
export function PurchaseTerms({ tier, text, onTap }: PurchaseTermsProps) {
  const context = usePageContext();
  const open = (url: string) => {
    context.close();
    void Application.router.navigateTo(context, url);
  };
  const restore = () => {
    context.close();
    Toast.show("恢复失败，您当前无会员身份");
  };
  const length = lengthOf(tier);
  return (
    <Reportable data={new ReportableData({ page: "autorenewmembershipdocs" })} isVisibleReporter>
      <div className={css.sheet}>
        <p className={css.bar}>会员到期后自动续费，可随时取消</p>
        <div className={css.terms}>
          <h3>购买项目</h3>
          <p>{tier.isTrial ? "vuzuz - 自动续费7天免费体验" : "vuzuz - 自动续费"}</p>
          <h3>时长</h3>
          <p>
            {length.text}
            {length.note && <em>{length.note}</em>}
          </p>
          {LINES.map(([title, line]) => (
            <div key={title}>
              <h3>{title}</h3>
              <p>{line}</p>
            </div>
          ))}
          <p className={css.links}>
            <button type="button" onClick={() => open(`${MOBILE_SITE}/help/protocol/privacy`)}>
              隐私政策
            </button>
            <button type="button" onClick={() => open(HelpCenter.helpCenterContUrl(12370, 12370))}>
              自动续费会员服务协议
            </button>
            <button type="button" onClick={restore}>
              恢复购买
            </button>
          </p>
        </div>
        <Button {...{ mode: "linear", skin: "primary", width: "100%", text }} onTap={onTap} />
      </div>
    </Reportable>
  );
}
