import { Loaded } from "#components/page/loaded.tsx";
import { HelpCenter } from "#core/help_center.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { device } from "#platform/device.ts";
import { api, type VipLevelInfo } from "../services/api.ts";
import { vipHint } from "../services/hints.ts";
import { vipPrivilegeTable } from "../services/vip_privileges.ts";
import { Condition, LevelCard, Line } from "./level_card.tsx";
import { LevelStrip } from "./level_strip.tsx";
import css from "./level_tab.module.css";
import { LevelTitleCard } from "./level_title_card.tsx";
import { RuleCell } from "./rule_cell.tsx";
import { SpendBar } from "./spend_bar.tsx";

const NAMES = vipPrivilegeTable.map((_, i) => `VIP${i}`);

/** How far the reader's spending has come, and what each VIP level brings. */
export const VipLevel = () => (
  <Loaded load={async () => (await api.getVipLevelInfo()).data} onFailure={defaultOnError} isTimed>
    {(info) => (
      <div className={css.tab}>
        <LevelTitleCard title={`VIP${info.level ?? 0}`} subtitle={vipHint(info)} icon="vip_level_crown" />
        <p className={css.hint}>选择会员等级查看特权</p>
        <LevelStrip names={NAMES} level={info.level ?? 0} isVip>
          {(i) => <Privileges level={i} info={info} />}
        </LevelStrip>
        <RuleCell
          title="查看规则"
          url={HelpCenter.helpCenterUrl({ iosCat: 11566, androidCat: 11479 })}
          element="rule"
          pageId="vip"
        />
      </div>
    )}
  </Loaded>
);

function Privileges({ level, info }: { level: number; info: VipLevelInfo }) {
  const { consumeBi, thousandFee, reserveTicket, rewardTicket, lowInsuranceTicket, lowInsuranceNum } =
    vipPrivilegeTable[level]!;
  const isReached = level <= (info.level ?? 0);
  const condition = (
    <Condition>
      12个自然月内消费满{consumeBi}墨柚币{isReached && "(不含系统赠送墨柚币)"}
    </Condition>
  );
  return (
    <LevelCard
      condition={condition}
      progress={!isReached && <SpendBar amount={info.amount} consumeBi={consumeBi} />}
      title="等级特权"
    >
      {device.isAndroid && <Line title="订阅价格">{thousandFee}墨柚币/千字</Line>}
      <Line title="订阅月票">本月订阅每满{reserveTicket}墨柚币，可获得1张月票，无上限</Line>
      <Line title="打赏月票">打赏每满{rewardTicket}墨柚币，可获得1张月票</Line>
      {lowInsuranceTicket && (
        <Line title="保底月票">
          本月订阅满{lowInsuranceTicket}墨柚币，下月可获得{lowInsuranceNum}张月票
        </Line>
      )}
    </LevelCard>
  );
}
