/*
 * Leads the reader through ending the contract: a first dialog with date and amount, a second one
 * that asks again, then the call to the app. The same component draws both dialogs, and each must
 * close with true for the next step to follow. Once the app has ended the contract, the shared
 * store is told, so that no new load is needed to show it. Refusals by the app are told to the
 * reader and leave the store as it was.
 */
import { Button } from "#components/button/button.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { nativeBridge } from "#core/channels/channels.ts";
import { tellRefusal } from "#core/channels/tell_refusal.ts";
import { HelpCenter } from "#core/help_center.ts";
import { Loading } from "#core/modal/loading.tsx";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { Actor } from "#core/user/user.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { ZqNavigator } from "#packages/zq_navigator/zq_navigator.ts";
import { ContractCard, ContractChoice } from "#pages/membership/shared/contract_card.tsx";
import { device } from "#platform/device.ts";
import { type PageContext, usePageContext } from "#toolkit/page_context.ts";
import type { PackageInfo } from "../services/api.ts";
import { datesOf } from "../services/dates.ts";
import { packageStore } from "../services/package_store.ts";
import css from "./dialogs.module.css";

/** So long the page is covered at most while the app ends the contract, in seconds. */
const COVER = 15;
const PAGE = "manageautorenew";
const TITLE = "自动续费管理";
const report = (uiName: string) => BIReport.report(PAGE, "A", { uiName });

/** Says when the package is paid for again, and lets the reader end that. On iPhones only the phone's settings can. */
export async function manageContract(context: PageContext, info: PackageInfo) {
  // Taken before the first dialog opens, because the dialogs and the app's answer take time, and
  // what follows must still concern the reader who began.
  const reader = new Actor();
  BIReport.report("benefitpackage", "A", { uiName: PAGE });
  // The promise is kept and awaited further down, so that the report of the dialog being shown
  // goes out while it is open and not after it has closed.
  const dialog = Modal.dialog<boolean>(() => <Management info={info} />, context, { label: TITLE });
  BIReport.report(PAGE, "P", { eventId: `zq_P_${PAGE}` });
  // Keeping the contract closes the dialog without a value, which ends the matter here just as
  // false would.
  if (!(await dialog)) return;
  const isSure = await Modal.dialog<boolean>(() => <Management info={info} isAgain />, context, { label: TITLE });
  // Awaiting it would leave this function pending as long as the app is silent, and with it the
  // card's taps.run, which waits for this function.
  if (isSure && reader.isPresent) void end(context, info, reader); // the app may never answer
}

async function end(context: PageContext, { memberInfo: { contractCode } }: PackageInfo, reader: Actor) {
  try {
    // The call starts first, and its promise is then handed to the cover. Both stand in the try,
    // so a failure of either goes to tellRefusal and forgetContract isn't reached.
    const ending = nativeBridge.appChannel.invoke("member.benefit.contract.delete", { contractCode });
    await Loading.during(context, ending, { timeOut: COVER });
  } catch (error) {
    return tellRefusal(error);
  }
  // The store is shared. If the reader has gone in the meantime, the change would fall on somebody
  // else's package.
  if (!reader.isPresent) return;
  // Sets contractStatus to 0 and unticks the renewal, so the next purchase has no contract unless
  // the reader chooses one.
  packageStore.forgetContract();
  Toast.show("取消签约成功");
}

interface ManagementProps {
  info: PackageInfo;
  /** The reader has said once that they want to end it. */
  isAgain?: boolean;
}

/** Closes with true when the reader wants to end the contract. */
function Management({ info, isAgain = false }: ManagementProps) {
  const { close } = usePageContext();
  const { memberInfo, statusInfo, todayExtraAmount, todayExtraAmountForAuto } = info;
  // If the end time isn't made of digits, datesOf gives nothing and the date is left undefined,
  // while the amount still shows.
  const lines = { 下次扣款时间: datesOf(statusInfo.memberEndTime)?.deduction, 扣款金额: `¥${memberInfo.deductAmount}` };
  // Leads to the help page and never closes with true, so without Android the second dialog isn't
  // reached from here.
  const showHow = () => {
    report("howtoclose");
    ZqNavigator.navigateTo(HelpCenter.helpCenterContUrl(12278, 12276));
  };
  // Both rounds close with the same value; just the reported name tells the first wish from the
  // final one.
  const end = () => {
    report(isAgain ? "submitnorenew" : "norenew");
    close(true);
  };
  const keep = () => {
    report(isAgain ? "keepnow" : "stayrenew");
    close();
  };
  return (
    <ContractCard title={TITLE} lines={isAgain ? undefined : lines} isLight>
      <div className={css.loss}>
        关闭连续包月，将失去以下权益
        <ZqImage src="resources/imgs/membership_gift_big.png" width={ppx(40)} height={ppx(36)} />
        <b>额外获得</b>
        <strong>自动续费期间，每日返币+{todayExtraAmountForAuto - todayExtraAmount}</strong>
      </div>
      {device.isAndroid ? (
        <ContractChoice end="关闭续费" keep="保留续费" skin="normal" onEnd={end} onKeep={keep} />
      ) : (
        <Button mode="linear" skin="primary" width="100%" text="查看如何关闭连续包月" onTap={showHow} />
      )}
    </ContractCard>
  );
}
