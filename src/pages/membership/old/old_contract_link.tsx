import { Button } from "#components/button/button.tsx";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { Loading } from "#core/modal/loading.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { wait } from "#packages/kt_foundation/wait.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { device } from "#platform/device.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { endContract, HOW_TO_END, IPHONES, wantsToEnd } from "../services/contract.ts";
import type { OldMembership } from "../services/models/old_membership.ts";
import { OldBenefits } from "./old_benefit_cell.tsx";
import css from "./old_membership.module.css";

/** So long the service needs to hear of a contract's end, in milliseconds. */
const ENDING = 6000;
const report = (uiName: string) => BIReport.report("membership", "A", { uiName });

interface OldContractLinkProps {
  card: OldMembership;
  isYear: boolean;
  onEnd: () => void;
}

/** Leads to the end of the contract that renews the old card. */
export function OldContractLink({ card, isYear, onEnd }: OldContractLinkProps) {
  const context = usePageContext();
  const taps = useOneAtATime();
  const { channelId, contractCode } = card;
  const end = async () => {
    if (!(await endContract(context, contractCode))) return;
    Toast.show("已取消自动续费");
    await Loading.during(context, wait(ENDING));
    onEnd();
  };
  const ask = async () => {
    if (channelId !== undefined && device.isAndroid === (channelId === IPHONES))
      return Toast.show(`当前渠道无法关闭，请使用${device.isAndroid ? "iOS" : "Android"}设备`);
    const status = <Status card={card} isYear={isYear} />;
    if (await wantsToEnd(context, "membership", status, <Confirm isYear={isYear} />)) void end(); // the app may never answer
  };
  return (
    <button type="button" className={css.contract} onClick={() => void taps.run(ask)}>
      已开通自动续费·自动续费管理
      <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} />
    </button>
  );
}

const look = { skin: "primary", width: ppx(104) } as const;
const frame = (isYear: boolean) => `${css.dialog} ${css.ofContract} ${isYear ? css.gold : ""}`;

/** Closes with true when the reader wants to end it. On iPhones the phone's own settings do that. */
function Status({ card, isYear }: { card: OldMembership; isYear: boolean }) {
  const context = usePageContext();
  const navigate = useNavigate();
  const showHow = () => {
    report("manageautorenew");
    context.close();
    navigate(HOW_TO_END);
  };
  return (
    <div className={frame(isYear)}>
      <h2>已开开通自动续费</h2>
      <ul className={css.lines}>
        <li>
          <span>自动续费到期时间</span>
          {card.nextDeductTime || "-"}
        </li>
        <li>
          <span>到期前24小时扣款</span>
          {card.deductAmount ? `¥${card.deductAmount}` : "-"}
        </li>
      </ul>
      <Losses />
      {device.isAndroid ? (
        <div className={css.choice}>
          <Button {...look} text="关闭续费" onTap={() => context.close(true)} />
          <Button {...look} mode="linear" text="保留续费" onTap={() => context.close()} />
        </div>
      ) : (
        <div className={css.choice}>
          <Button {...look} mode="linear" width="100%" text="查看如何关闭自动续费" onTap={showHow} />
        </div>
      )}
    </div>
  );
}

function Confirm({ isYear }: { isYear: boolean }) {
  const { close } = usePageContext();
  const end = () => {
    report("cancelconfirm");
    close(true);
  };
  return (
    <div className={frame(isYear)}>
      <h2>关闭连续包月</h2>
      <Losses />
      <div className={css.choice}>
        <Button {...look} text="狠心关闭" onTap={end} />
        <Button {...look} mode="linear" text="我再想想" onTap={() => close()} />
      </div>
    </div>
  );
}

const Losses = () => (
  <>
    <span className={css.lost}>若关闭连续包月，将失去以下权益</span>
    <OldBenefits imageHeight={36} />
  </>
);
