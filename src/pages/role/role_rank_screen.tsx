/*
 * Puts the three ranks of characters under tabs, with the reader's supported characters as a
 * header above them. One `above` is shared by the header and all lists, and the page keeps its
 * unsettled style until `above` calls back. Each tab gets the same starting period and then
 * switches on its own.
 */
import { useEffect, useState } from "react";
import { Page } from "#components/page/page.tsx";
import { usePurse } from "#components/red_beans/purse.ts";
import { NormalTabifyTabs } from "#components/tabify/tabify.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useAbove } from "#core/store/above.ts";
import { useOfReader } from "#core/user/reader.ts";
import { isLogin } from "#core/user/user.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { rankName } from "./components/looks.ts";
import { RoleRankListView } from "./components/rank/role_rank_list.tsx";
import { RoleSupportHeader } from "./components/rank/role_support_header.tsx";
import css from "./role_rank_screen.module.css";
import { voicePlayer } from "./services/voice_player.ts";

/**
 * The order of the tabs; a tab's index leads back to its rank type through this array.
 */
const TYPES = [1, 2, 3];
const LOOK = { padding: `0 ${ppx(39)}`, flex: 0, alignment: "space-between" };

interface RoleRankScreenProps {
  /** The rank to begin with: "1" to "3". */
  rankType: string;
  timeType: string;
}

/** The characters that readers love most. */
export default function RoleRankScreen({ rankType, timeType }: RoleRankScreenProps) {
  // Undefined until the answer is there, so the reader counts as a guest at first.
  const isLoggedIn = useOfReader(() => isLogin({ needLogin: false }));
  const [isSettled, setSettled] = useState(false);
  const above = useAbove(() => setSettled(true));
  usePurse();
  // The effect does nothing on mounting; its cleanup stops a voice that would otherwise play on
  // after the page is left.
  useEffect(() => () => void voicePlayer.stop(), []);
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "rolerank" })} isVisibleReporter>
      <Page title="角色榜">
        <div className={isSettled ? undefined : css.unsettled}>
          <Reportable data={new ReportableData({ element: "tab", elementType: "tabname" })}>
            {(node) => (
              <NormalTabifyTabs
                theme={LOOK}
                header={<RoleSupportHeader above={above} />}
                initialIndex={Math.max(0, TYPES.indexOf(Number(rankType)))}
                onTap={(i) => node.child(new ReportableData({ elementId: rankName(TYPES[i]) })).reportTap()}
                tabs={TYPES.map((type) => ({
                  title: rankName(type),
                  scene: <RoleRankListView rankType={type} timeType={timeType} isGuest={!isLoggedIn} above={above} />,
                }))}
              />
            )}
          </Reportable>
        </div>
      </Page>
    </Reportable>
  );
}
