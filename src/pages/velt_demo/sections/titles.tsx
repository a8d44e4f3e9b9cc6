/*
 * Shows the module title with its optional parts, such as icon, tag, countdown and action, and
 * then the colourful title with different gradients. One counter in state makes taps on the action
 * visible.
 */
import { useState } from "react";
import { Button } from "#components/button/button.tsx";
import { ColorfulTitle } from "#components/module_title/colorful_title.tsx";
import { ModuleTitle } from "#components/module_title/module_title.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { StringColor } from "#core/theme/string_color.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Sample } from "../components/sample.tsx";

/**
 * The parsed result can be spread, so one sample joins this list with the violet one into a longer
 * gradient, the pinks first.
 */
const PINK = StringColor.fromMultiple(["#FF98C2", "#FF6188"]);
const VIOLET = StringColor.fromMultiple(["#BF92FF", "#FE79E2"]);
const CROWN = "resources/icons/crown.svg";

export default function Titles() {
  // Zero is falsy, so the action reads 更多 until the first tap and then shows the count. The
  // countdowns next to it are picked for their units: 90061 seconds is one day, one hour, one
  // minute and one second, while 3599 is one second short of an hour.
  const [taps, setTaps] = useState(0);
  return (
    <>
      <Sample title="ModuleTitle" isWide>
        <ModuleTitle title="精品书库" />
        <ModuleTitle
          icon={<SvgIcon name={CROWN} width={ppx(24)} color="var(--primary1)" />}
          title="完本免费"
          titleTag="NEW"
          actionTitle={taps ? `点了${taps}次` : "更多"}
          actionIcon="link"
          onTapAction={() => setTaps(taps + 1)}
        />
        <ModuleTitle title="限时免费" seconds={90061} actionTitle="换一批" actionColor="var(--primary1)" />
        <ModuleTitle title="一个长得放不下的栏目标题怎么办" titleSize={ppx(18)} seconds={3599} actionTitle="全部作品" />
        <ModuleTitle title="TA的书单" action={<Button size="min" text="管理" />} />
      </Sample>
      <Sample title="ColorfulTitle">
        <ColorfulTitle icon={CROWN} iconColors={PINK} title="会员专享" titleColors={VIOLET} />
        <ColorfulTitle title="日榜" titleColors={PINK} titleSize={ppx(18)} />
        <ColorfulTitle title="周榜" titleColors={[...PINK, ...VIOLET]} titleSize={ppx(18)} />
        <ColorfulTitle title="月榜" titleSize={ppx(18)} />
      </Sample>
    </>
  );
}
