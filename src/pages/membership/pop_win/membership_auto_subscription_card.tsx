import { observer } from "mobx-react-lite";
import { useState } from "react";
import { ZqImage } from "#components/image/image.tsx";
import { ReportableLink } from "#components/link/reportable_link.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import type { MemberPopWinModelData } from "../services/models/member_pop_win.ts";
import { OpenButton } from "./open_button.tsx";
import css from "./pop_win_sheet.module.css";
import { heightOf, type PopWinPlace, PopWinSheet } from "./pop_win_sheet.tsx";
import { useFirstMonth } from "./use_first_month.tsx";

interface MembershipAutoSubscriptionCardProps {
  model: MemberPopWinModelData;
  place: PopWinPlace;
}

/** Sells the first month at once: with a contract that renews it, unless the reader unticks that. */
export const MembershipAutoSubscriptionCard = observer(function MembershipAutoSubscriptionCard(
  props: MembershipAutoSubscriptionCardProps,
) {
  const { model, place } = props;
  const { bookId, chapterId, inReader } = place;
  const [autoRenew, setAutoRenew] = useState(true);
  const { text, open, isChosen, comeBack } = useFirstMonth(autoRenew);
  const { popWinImg, popWinAutoOpenMemberText, popWinOpenMemberText } = model;
  const data = { eventType: "E", page: "leadwindows", pageType: inReader ? "reader" : "bookstore" } as const;
  const chapter = { pageId: bookId, module: chapterId };
  return (
    <VisibilityWrapper onRevisible={comeBack}>
      <PopWinSheet inReader={inReader}>
        <Reportable data={new ReportableData({ ...data, extend1: { issix: "1" } })} isVisibleReporter>
          <ZqImage className={css.picture} src={popWinImg} height={heightOf(218)} />
          <button
            type="button"
            className={css.renewal}
            aria-pressed={autoRenew}
            onClick={() => isChosen || setAutoRenew(!autoRenew)}
          >
            <SvgIcon
              name={`resources/icons/membership_${autoRenew ? "yes" : "contract_no"}.svg`}
              width={ppx(14)}
              height={ppx(14)}
            />
            到期后自动续费15/月，可随时取消。
          </button>
          <OpenButton
            data={new ReportableData({ ...chapter, element: "subscribechapter", elementId: autoRenew ? "1" : "0" })}
            text={text ?? (autoRenew ? popWinAutoOpenMemberText : popWinOpenMemberText)}
            onTap={open}
          />
          <ReportableLink
            url="/my/upgraded/membership"
            data={new ReportableData({ ...chapter, element: "details" })}
            isVisibleReporter={false}
            className={css.details}
          >
            连载书7天内更新章节需订阅，查看详情
            <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} />
          </ReportableLink>
        </Reportable>
      </PopWinSheet>
    </VisibilityWrapper>
  );
});
