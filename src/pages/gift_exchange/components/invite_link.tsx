import { ReportableLink } from "#components/link/reportable_link.tsx";
import { WEB_SITE } from "#core/http/addresses.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "../gift_exchange_screen.module.css";

const data = new ReportableData({ element: "invite" });

/** For whoever has used up this week's codes. */
export const InviteLink = () => (
  <ReportableLink url={`${WEB_SITE}/mirt/58010650`} data={data} className={css.invite}>
    邀请好友，领全场免费读
    <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} />
  </ReportableLink>
);
