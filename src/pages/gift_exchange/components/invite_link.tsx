import { Application } from "#core/application.ts";
import { WEB_SITE } from "#core/http/addresses.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "../gift_exchange_screen.module.css";

/** For whoever has used up this week's codes. */
export function InviteLink() {
  const context = usePageContext();
  return (
    <Reportable data={new ReportableData({ element: "invite" })} isVisibleReporter>
      {(node) => (
        <button
          type="button"
          className={css.invite}
          onClick={node.onTap(() => void Application.router.navigateTo(context, `${WEB_SITE}/mirt/58010650`))}
        >
          邀请好友，领全场免费读
          <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} />
        </button>
      )}
    </Reportable>
  );
}
