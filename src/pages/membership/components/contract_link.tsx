import { observer } from "mobx-react-lite";
import { Button } from "#components/button/button.tsx";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { Loading } from "#core/modal/loading.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { wait } from "#packages/kt_foundation/wait.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { device } from "#platform/device.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { endContract, HOW_TO_END, IPHONES, wantsToEnd } from "../services/contract.ts";
import { membershipStore } from "../services/membership_store.ts";
import { BenefitCell } from "../shared/benefit_cell.tsx";
import { ContractCard, ContractChoice } from "../shared/contract_card.tsx";
import css from "./dialogs.module.css";

/** So long the service needs to hear of a contract's end, in milliseconds. */
const ENDING = 3000;
const PAGE = "autorenewmembership";

const LOSSES = [
  { title: "完本", desc: "全场免费", image: "finished_benefit" },
  { title: "精品书库", desc: "连载免费", image: "best_benefit" },
  { title: "连载", desc: "75折订阅", image: "serial_benefit" },
  { title: "专属装扮", desc: "持续更新", image: "decorate_benefit" },
];

const Losses = () => (
  <div className={css.lost}>
    若关闭连续包月，将失去以下权益
    <div className={css.losses}>
      {LOSSES.map((benefit) => (
        <BenefitCell key={benefit.title} {...benefit} imageHeight={48} />
      ))}
    </div>
  </div>
);

/** Leads a reader whose membership renews itself to the end of that. */
export const ContractLink = observer(function ContractLink({ origin }: { origin: string }) {
  const context = usePageContext();
  const taps = useOneAtATime();
  const { member } = membershipStore;
  if (!member?.contractStatus) return null;
  const { channelId, deductAmount, nextDeductTime, contractCode } = member;

  const end = async () => {
    BIReport.report(PAGE, "A", { pdid: origin, uiName: "cancelconfirm" });
    if (!(await endContract(context, contractCode))) return;
    Toast.show("已关闭自动续费");
    try {
      await Loading.during(
        context,
        wait(ENDING).then(() => membershipStore.load()),
      );
    } catch (error) {
      ZqLogger.error(`the service does not say that the contract has ended: ${error}`);
      membershipStore.noteContractEnd(member);
    }
  };
  const ask = async () => {
    if (device.isAndroid && channelId === IPHONES) return Toast.show("当前渠道无法关闭，请使用iOS设备");
    const status = <ContractStatus amount={deductAmount} date={nextDeductTime} />;
    if (await wantsToEnd(context, PAGE, status, <ContractConfirm />)) void end(); // the app may never answer
  };
  return (
    <button type="button" className={css.link} onClick={() => void taps.run(ask)}>
      自动续费管理
      <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} />
    </button>
  );
});

/** Closes with true when the reader wants to end it. On iPhones the phone's own settings do that. */
function ContractStatus({ amount, date }: { amount?: string; date?: string }) {
  const context = usePageContext();
  const navigate = useNavigate();
  const showHow = () => {
    BIReport.report(PAGE, "A", { uiName: "manageautorenew" });
    context.close();
    navigate(HOW_TO_END);
  };
  return (
    <ContractCard title="已开通连续包月" lines={{ 下期扣款日期: date || "-", 扣款金额: amount ? `¥${amount}` : "-" }}>
      <Losses />
      {device.isAndroid ? (
        <ContractChoice
          end="关闭续费"
          keep="保留续费"
          onEnd={() => context.close(true)}
          onKeep={() => context.close()}
        />
      ) : (
        <Button mode="linear" skin="primary" width="100%" text="查看如何关闭自动续费" onTap={showHow} />
      )}
    </ContractCard>
  );
}

function ContractConfirm() {
  const { close } = usePageContext();
  return (
    <ContractCard title="关闭连续包月">
      <Losses />
      <ContractChoice end="狠心关闭" keep="我再想想" onEnd={() => close(true)} onKeep={() => close()} />
    </ContractCard>
  );
}
