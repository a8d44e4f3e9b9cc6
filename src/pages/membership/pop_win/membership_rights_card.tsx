import { Button } from "#components/button/button.tsx";
import { Application } from "#core/application.ts";
import { Modal } from "#core/modal/modal.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { BenefitCell } from "../shared/benefit_cell.tsx";
import { BenefitDialog, type BenefitName } from "../shared/benefit_dialog.tsx";
import { GiftPaper } from "../shared/gift_paper.tsx";
import css from "./pop_win_sheet.module.css";

interface Right {
  title: string;
  desc: string;
  image: string;
  reportElement: string;
  showNewTip?: boolean;
  /** Where it leads, or what explains it. */
  url?: string;
  dialog?: BenefitName;
}

const RIGHTS: readonly Right[] = [
  {
    title: "女生完结",
    desc: "全场免费",
    image: "finished_benefit",
    reportElement: "finishbook",
    url: "/store/finished",
  },
  {
    title: "精品连载",
    desc: "免费（除新章节）",
    image: "best_benefit",
    reportElement: "selectedserial",
    url: "/store/member-serial",
  },
  {
    title: "其他书籍",
    desc: "75折订阅",
    image: "serial_benefit",
    reportElement: "serialize",
    dialog: "serial",
  },
  {
    title: "月票",
    desc: "每月1张",
    image: "ticket_benefit",
    showNewTip: true,
    reportElement: "basemonthticket",
    dialog: "ticket",
  },
  {
    title: "专属装扮",
    desc: "持续更新",
    image: "decorate_benefit",
    reportElement: "capacity",
    url: "/decorate?vipAnchor=pendant",
  },
  {
    title: "红豆",
    desc: "每日2个",
    image: "bean_benefit_normal",
    showNewTip: true,
    reportElement: "baseredbean",
    dialog: "bean",
  },
];

/** Welcomes a new member with what they have now. */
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
  const open = ({ url, dialog }: Right) => {
    if (url) void Application.router.navigateTo(context, url);
    if (dialog) void Modal.dialog(() => <BenefitDialog name={dialog} />, context);
  };
  return (
    <Reportable data={data} isVisibleReporter>
      <GiftPaper>
        <p>95%女生小说免费，专享以下特权</p>
        <div className={css.rights}>
          {RIGHTS.map(({ url, dialog, ...right }) => (
            <BenefitCell key={right.title} {...right} onTap={() => open({ ...right, url, dialog })} />
          ))}
        </div>
        <Button mode="linear" skin="primary" text="知道了，开始畅读" onTap={() => context.close()} />
      </GiftPaper>
    </Reportable>
  );
}
