import { observer } from "mobx-react-lite";
import { Badge } from "#components/badge/badge.tsx";
import { badgeStore } from "#components/badge/store/badge.ts";
import { Button } from "#components/button/button.tsx";
import { ExpLevel } from "#components/level/exp_level.tsx";
import { VipLevel } from "#components/level/vip_level.tsx";
import { TipsButton } from "#components/tips/tips_button.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Sample } from "../components/sample.tsx";

const POSITION = "demo";
const MESSAGES = "resources/icons/icon_tabbar_sns.svg";

const RedDot = observer(function RedDot() {
  const show = badgeStore.showBadge(POSITION);
  return (
    <>
      <Badge show={show} size={ppx(6)} offset={[ppx(12), ppx(10)]}>
        <SvgIcon name={MESSAGES} width={ppx(40)} color="var(--color2)" />
      </Badge>
      <Badge show={show} alignment="centerRight" offset={[ppx(-6)]}>
        共12部作品
      </Badge>
      <Button size="sm" text={show ? "看过了" : "来消息"} onTap={() => badgeStore.setBadges({ [POSITION]: !show })} />
    </>
  );
});

export default function Badges() {
  return (
    <>
      <Sample title="Badge, badgeStore">
        <RedDot />
        <Badge type="Num" text="1.2万" offset={[ppx(30)]}>
          <SvgIcon name={MESSAGES} width={ppx(40)} color="var(--color2)" />
        </Badge>
      </Sample>
      <Sample title="ExpLevel, VipLevel">
        {[1, 9, 10, 20, 30, 31].map((level) => (
          <ExpLevel key={level} level={level} />
        ))}
        <VipLevel level={1} />
        <VipLevel level={8} />
      </Sample>
      <Sample title="TipsButton">
        <TipsButton type="primary" text="限时特惠" />
        <TipsButton type="normal" text="首月6元" />
      </Sample>
    </>
  );
}
