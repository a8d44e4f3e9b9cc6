/*
 * Lists the benefits that every member has, in the form their cells show, and opens whichever one
 * is tapped. A benefit leads either to a page by its `url` or to an explanation by its `dialog`,
 * and `openBenefit` tells them apart by which field is set.
 */
import { Application } from "#core/application.ts";
import { Modal } from "#core/modal/modal.tsx";
import type { PageContext } from "#toolkit/page_context.ts";
import { BenefitDialog, type BenefitName } from "./benefit_dialog.tsx";

/** Something that the membership brings, as its cell shows it. */
export interface Benefit {
  title: string;
  desc: string;
  image: string;
  reportElement?: string;
  /** Where it leads, or what explains it. */
  url?: string;
  /**
   * Has to be a key of the dialog's own table, which can differ from the key here: `others` opens
   * "serial".
   */
  dialog?: BenefitName;
}

/** What every member has. Some places word it in their own way. */
export const memberBenefits = {
  finished: {
    title: "女生完结",
    desc: "全场免费",
    image: "finished_benefit",
    reportElement: "finishbook",
    url: "/store/finished",
  },
  serials: {
    title: "精品连载",
    desc: "免费（除新章节）",
    image: "best_benefit",
    reportElement: "selectedserial",
    url: "/store/member-serial",
  },
  others: {
    title: "其他书籍",
    desc: "75折订阅",
    image: "serial_benefit",
    reportElement: "serialize",
    dialog: "serial",
  },
  ticket: {
    title: "月票",
    desc: "每月1张",
    image: "ticket_benefit",
    reportElement: "basemonthticket",
    dialog: "ticket",
  },
  decorations: {
    title: "专属装扮",
    desc: "持续更新",
    image: "decorate_benefit",
    reportElement: "capacity",
    url: "/decorate?vipAnchor=pendant",
  },
  beans: { title: "红豆", desc: "每日2个", image: "bean_benefit_normal", reportElement: "baseredbean", dialog: "bean" },
} satisfies Record<string, Benefit>;

/**
 * Does nothing for a benefit with neither field. The two checks are independent, so one with both
 * would navigate and open the dialog; the entries above set just one.
 */
export function openBenefit(context: PageContext, { url, dialog }: Benefit) {
  if (url) void Application.router.navigateTo(context, url);
  // Not waited for, so what the dialog closes with doesn't reach the caller.
  if (dialog) void Modal.dialog(() => <BenefitDialog name={dialog} />, context);
}
