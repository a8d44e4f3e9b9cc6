import { Button } from "#components/button/button.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { BenefitCell } from "../shared/benefit_cell.tsx";
import { type Benefit, memberBenefits, openBenefit } from "../shared/benefits.tsx";
import { GiftPaper } from "../shared/gift_paper.tsx";
import css from "./pop_win_sheet.module.css";

const { finished, serials, others, ticket, decorations, beans } = memberBenefits;
const RIGHTS: readonly (Benefit & { showNewTip?: boolean })[] = [
  finished,
  serials,
  others,
  { ...ticket, showNewTip: true },
  decorations,
  { ...beans, showNewTip: true },
];

/** Welcomes a new member with what they have now. Closes with true by its button. */
export function MembershipRightsCard({ bookId = "0", chapterId = "0" }: { bookId?: string; chapterId?: string }) {
  const context = usePageContext();
  const fromRead = bookId !== "0" && chapterId !== "0";
  const data = new ReportableData({
    eventType: "E",
    page: "reader",
    pageType: fromRead ? "reader" : "bookstore",
    pageId: bookId,
    module: chapterId,
    element: "paysuccess",
    extend1: { issix: "1" },
  });
  return (
    <Reportable data={data} isVisibleReporter>
      <GiftPaper>
        <p>95%女生小说免费，专享以下特权</p>
        <div className={css.rights}>
          {RIGHTS.map(({ url, dialog, ...right }) => (
            <BenefitCell key={right.title} {...right} onTap={() => openBenefit(context, { ...right, url, dialog })} />
          ))}
        </div>
        <Button mode="linear" skin="primary" text="知道了，开始畅读" onTap={() => context.close(true)} />
      </GiftPaper>
    </Reportable>
  );
}
