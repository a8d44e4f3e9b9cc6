import { Button } from "#components/button/button.tsx";
import { ReportableButton } from "#components/button/reportable.tsx";
import { tellRefusal } from "#core/channels/tell_refusal.ts";
import { Loading } from "#core/modal/loading.tsx";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Actor } from "#core/user/user.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { device } from "#platform/device.ts";
import { type PageContext, usePageContext } from "#toolkit/page_context.ts";
import css from "../credit_read.module.css";
import { type CreditRead, owes } from "../services/api.ts";
import { creditStore } from "../services/credit_store.ts";

const options = { closeable: false, closeOnTapBackdrop: true };
/** So long the page is covered at most while the app ends the credit, in seconds. */
const COVER = 15;

/** Ends the credit, once the reader knows what they lose. Nobody who owes money can end it. */
export async function closeCredit(context: PageContext, reload: () => Promise<unknown>) {
  const { credit } = creditStore;
  if (!credit) return;
  const { debtStatus, balanceAmount } = credit.creditInfo;
  if (debtStatus === 1) return void Modal.dialog(() => <Refusal />, context, { ...options, label: "关闭失败" });
  const isSure = await Modal.dialog<boolean>(() => <Question credit={credit} />, context, {
    ...options,
    label: "关闭先读后付服务",
  });
  if (!isSure) return;
  if (!device.isAndroid) return Toast.show("关闭失败，仅限在安卓手机端关闭");
  const reader = new Actor();
  try {
    await Loading.during(context, creditStore.close(), { timeOut: COVER });
  } catch (error) {
    return tellRefusal(error);
  }
  if (!reader.isPresent) return; // the next one has lost nothing
  const data = new ReportableData({ eventType: "P", page: "closecreditcardtoast" });
  const message = balanceAmount ? `已关闭，已从你的账户中移除可用额度${balanceAmount}币` : `已关"闭先读后付"服务`;
  Toast.showReportable(message, data);
  await Loading.during(context, creditStore.awaitEnd()).catch((error) => {
    ZqLogger.error(`the credit's end is not seen: ${error}`);
    creditStore.forget(); // the credit that the page shows has ended
    return reload();
  });
}

function Question({ credit: { creditInfo, missionInfo } }: { credit: CreditRead }) {
  const { close } = usePageContext();
  const hasMissions = missionInfo.items.some(({ type, status }) => (type === 1 || type === 2) && status !== 2);
  const data = (element: string) => new ReportableData({ element });
  const look = { skin: "primary", width: ppx(100) } as const;
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "cancelcreditcard" })} isVisibleReporter>
      <div className={css.dialog}>
        <h2>关闭先读后付服务</h2>
        <ul>
          <li>当前可用{creditInfo.balanceAmount}墨柚币将从你的账户中移除</li>
          {owes(creditInfo) && <li>微信将从你的账户中自动扣款已花费的{creditInfo.deductMoney}元</li>}
          {hasMissions && <li>当前奖励任务将失效</li>}
          <li>将无法享“先读后付，自动还款”的便捷体验</li>
        </ul>
        <div className={css.choice}>
          <ReportableButton {...look} data={data("submitclose")} text="关闭" onTap={() => close(true)} />
          <ReportableButton {...look} data={data("save")} mode="linear" text="不关闭" onTap={() => close()} />
        </div>
      </div>
    </Reportable>
  );
}

function Refusal() {
  const { close } = usePageContext();
  return (
    <Reportable isVisibleReporter>
      {(node) => (
        <div className={css.dialog}>
          <h2>关闭失败</h2>
          <ul>
            <li>当前你有一笔欠款未还，无法关闭</li>
            <li>请保证微信账户余额充足，自动还款成功后可再次尝试关闭（一般需等待1-2小时）</li>
          </ul>
          <Button skin="primary" mode="linear" width={ppx(100)} text="我知道了" onTap={node.onTap(() => close())} />
        </div>
      )}
    </Reportable>
  );
}
