import { openActivity } from "#core/activity.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import css from "../gift_exchange_screen.module.css";

/** For whoever has used up this week's codes. */
export const InviteLink = () => (
  <Reportable data={new ReportableData({ element: "invite" })} isVisibleReporter>
    {(node) => (
      <button type="button" className={css.invite} onClick={node.onTap(() => void openActivity("58010650"))}>
        邀请好友，领全场免费读
        <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} />
      </button>
    )}
  </Reportable>
);
