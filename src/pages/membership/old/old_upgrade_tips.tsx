import { Button } from "#components/button/button.tsx";
import { ReportableButton } from "#components/button/reportable.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./old_membership.module.css";

const look = { skin: "primary", width: ppx(100) } as const;

/** Closes with true when the reader is sure. */
export function AndroidUpdateTip() {
  const { close } = usePageContext();
  const data = (element: string) => new ReportableData({ page: "membership", element });
  return (
    <div className={css.dialog} style={{ width: ppx(252) }}>
      <h2>确定升级会员权益</h2>
      <div className={css.choice}>
        <ReportableButton {...look} data={data("cancleupgrademembership")} text="取消" onTap={() => close()} />
        <ReportableButton
          {...look}
          data={data("submitupgrademembership")}
          mode="linear"
          text="升级"
          onTap={() => close(true)}
        />
      </div>
    </div>
  );
}

const STEPS = [
  "请在iOS 设备“设置” → “查看 Apple ID” → 在账户设置页面点击“订阅” → 订购vuzuz。",
  "若无法进行订购，则需待当前会员过期后再开通升级。",
  "操作完成后，请耐心等待，10分钟内可完成升级。",
];

/** On iPhones the phone's own settings change the contract. */
export function IosUpdateTip() {
  const { close } = usePageContext();
  return (
    <div className={css.dialog}>
      <h2>如何升级</h2>
      {STEPS.map((step) => (
        <p key={step}>{step}</p>
      ))}
      <Button mode="linear" skin="primary" width="100%" text="我知道了" onTap={() => close()} />
    </div>
  );
}
