import { useEffect } from "react";
import { HeaderTabs } from "#components/tabify/header_tabs.tsx";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { own } from "#core/user/own.tsx";
import { useReader } from "#core/user/reader.ts";
import { ExperienceLevel } from "./components/experience_level.tsx";
import { MyMedals } from "./components/my_medals.tsx";
import { VipLevel } from "./components/vip_level.tsx";

const TABS = [
  { name: "exp", title: "经验等级", Scene: ExperienceLevel },
  { name: "vip", title: "VIP等级", Scene: VipLevel },
  { name: "badge", title: "我的勋章", Scene: MyMedals },
];

/** The reader's levels and medals. */
function LevelScreen({ tabName }: { tabName: string }) {
  const reader = useReader();
  useEffect(() => BIReport.report("level", "P", { pdid: tabName === "exp" ? "experience" : tabName }), [tabName]);
  return (
    <HeaderTabs tabs={TABS} name={tabName} width={224}>
      {({ Scene }) => <Scene key={reader} />}
    </HeaderTabs>
  );
}
export default own(LevelScreen);
