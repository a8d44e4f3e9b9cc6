import { Button } from "#components/button/button.tsx";
import { ReportableButton } from "#components/button/reportable.tsx";
import { MOBILE_SITE } from "#core/http/addresses.ts";
import { Toast } from "#core/modal/toast.tsx";
import type { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./subscription_terms.module.css";

interface Term {
  title: string;
  text: string;
  /** Stands out at its end. */
  note?: string;
}

/** What holds for whatever an iPhone's store renews. */
export const STORE_TERMS: readonly Term[] = [
  {
    title: "付款",
    text: "用户确认购买并付款后记入iTunes账户。用户可以通过用户的帐户设置来管理用户的订阅和自动更新。",
  },
  {
    title: "取消续订",
    text: "如需取消续订，请在当前订阅周期到期前24小时以前，手动在iTunes/Apple ID设置管理中关闭自动续订功能。",
  },
];

interface SubscriptionTermsProps {
  /** Above all. */
  bar: string;
  terms: readonly Term[];
  agreement: { name: string; url: string };
  /** Told to whoever has nothing that could be restored. */
  refusal: string;
  /** On the button. */
  text: string;
  onTap: () => void;
  /** Of the button, reported each time that it comes into sight, and with its taps. */
  data?: ReportableData;
  /** In the serif font, over a lower button. */
  isSerif?: boolean;
}

/** What a reader on an iPhone agrees to with a contract. */
export function SubscriptionTerms(props: SubscriptionTermsProps) {
  const { bar, terms, agreement, refusal, text, onTap, data, isSerif } = props;
  const button = { mode: "linear", skin: "primary", size: isSerif ? "md" : "lg", width: "100%", text, onTap } as const;
  const context = usePageContext();
  const navigate = useNavigate();
  const open = (url: string) => {
    context.close();
    navigate(url);
  };
  const restore = () => {
    context.close();
    Toast.show(refusal);
  };
  return (
    <div className={css.sheet}>
      <p className={css.bar}>{bar}</p>
      <div className={isSerif ? `${css.terms} ${css.serif}` : css.terms}>
        {terms.map(({ title, text, note }) => (
          <div key={title}>
            <h3>{title}</h3>
            <p>
              {text}
              {note && <em>{note}</em>}
            </p>
          </div>
        ))}
        <p className={css.links}>
          <button type="button" onClick={() => open(`${MOBILE_SITE}/help/protocol/privacy`)}>
            隐私政策
          </button>
          <button type="button" onClick={() => open(agreement.url)}>
            {agreement.name}
          </button>
          <button type="button" onClick={restore}>
            恢复购买
          </button>
        </p>
      </div>
      {data ? <ReportableButton {...button} data={data} isVisibleReporter /> : <Button {...button} />}
    </div>
  );
}

/** What iPhones want said to readers whose account is their phone's alone. */
export const VisitorTerms = () => (
  <div className={css.notice}>
    <p>
      付款：用户确认购买并付款后记入iTunes账户。用户可以通过用户的帐户设置来管理用户的订阅和自动更新。取消续订：如需取消续订，请在当前订阅周期到期前24小时以前，手动在iTunes/Apple
      ID设置管理中关闭自动续订功能。续订：会员的自有充值账户或苹果iTunes账户会在到期前24小时内扣费，扣费成功后订阅周期顺延一个订阅周期。
    </p>
    <p>隐私政策 连续包月会员服务协议</p>
  </div>
);
