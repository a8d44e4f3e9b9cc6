import { ColorCard } from "#components/color_card/color_card.tsx";
import { ProgressBar } from "#components/progress_bar/progress_bar.tsx";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { HelpCenter } from "#core/help_center.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { MonthTicket } from "../services/ticket_api.ts";
import css from "./ticket.module.css";

interface Rule {
  title: string;
  desc: string;
  /** Coins still missing for the next ticket, and of how many. */
  missing?: number;
  whole?: number;
}

function rulesOf(ticket: MonthTicket): Rule[] {
  const { vipLevel, isYearMember, baseMticketAmountALL, baseMticketNum, moreMticketAmountALL } = ticket;
  const { subscriptionDescription, donateDescription } = ticket;
  const base = {
    title: "保底月票",
    desc: `本月订阅满${baseMticketAmountALL}墨柚币，下月可获得${baseMticketNum}票`,
    ...{ missing: ticket.baseMticketAmount, whole: baseMticketAmountALL },
  };
  const more = {
    title: "订阅月票",
    desc: subscriptionDescription ?? `本月订阅每满${moreMticketAmountALL}墨柚币，可获得1票`,
    ...(vipLevel > 0 && { missing: ticket.moreMticketAmount, whole: moreMticketAmountALL }),
  };
  return [
    ...(vipLevel > 2 ? [base] : []),
    more,
    { title: "打赏月票", desc: donateDescription ?? "单笔打赏每1500墨柚币，将自动投给该作品1票" },
    ...(isYearMember ? [{ title: "年卡会员月票", desc: "年卡会员每月可额外获得1张月票" }] : []),
  ];
}

const Progress = ({ missing, whole }: { missing: number; whole: number }) => (
  <ProgressBar
    text={missing > 0 ? `还差${missing}墨柚币` : `已满${whole}墨柚币`}
    progress={missing > 0 && whole ? (whole - missing) / whole : missing > 0 ? 0 : 1}
  />
);

/** Until the service has answered there are no amounts to speak of, nor is it known who may have tickets. */
const UNKNOWN = MonthTicket.fromJson({ subscriptionDescription: "", donateDescription: "" });

const descOf = ({ vipLevel, monthTicketNumALL }: MonthTicket) =>
  vipLevel > 0 ? `本月共获得${monthTicketNumALL}票，当月有效` : "升级至VIP1可开启月票福利";

/** How many tickets the reader has, and how more are earned. */
export function TicketRules({ ticket }: { ticket?: MonthTicket }) {
  const navigate = useNavigate();
  const explain = () => {
    BIReport.report("monthticket", "A", { uiName: "docs" });
    const url = HelpCenter.helpCenterUrl({ iosCat: 11571, androidCat: 11484 });
    navigate(url);
  };
  return (
    <>
      <ColorCard
        amount={ticket && String(ticket.monthTicketNum)}
        unit="月票"
        desc={ticket && descOf(ticket)}
        icon="resources/icons/month-ticket.svg"
        iconColor="#ffffff4c"
        shadowColor="#ff61884c"
        linkText="查看规则"
        onTap={explain}
      />
      <ul className={css.rules}>
        {rulesOf(ticket ?? UNKNOWN).map(({ title, desc, missing, whole }) => (
          <li key={title}>
            <div>
              <h2>{title}</h2>
              <p>{desc}</p>
            </div>
            {missing !== undefined && whole !== undefined && <Progress missing={missing} whole={whole} />}
          </li>
        ))}
      </ul>
    </>
  );
}
