import { UgcInputerValidator } from "#components/ugc_inputer/ugc_inputer_validator.ts";
import { Application } from "#core/application.ts";
import { BIReport } from "#core/bi_report/bi_report.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { SendInvitationParamsModel } from "./publish.ts";

/** What makes the text of a post fit to be sent. */
export const contentValidators = (mostBooks: number) => [
  UgcInputerValidator.text({ minMessageTpl: "内容最少%s个字，再写点吧", maxMessageTpl: "最多输入%s字哦" }),
  UgcInputerValidator.emoji(),
  UgcInputerValidator.emoticon(),
  UgcInputerValidator.book(mostBooks),
];

/** Taps in both editors. The page's name is misspelt there, and known so. */
export const reportEdit = (uiName: string, did?: string) =>
  BIReport.report("posteidt", "A", { eventId: `zq_A_postedit_${uiName}`, uiName, did });

interface From {
  tabId?: string;
  titleLength: number;
}

/** Goes on to the page that publishes the post, and then closes the editor too. */
export async function pickTopics(
  context: PageContext,
  params: SendInvitationParamsModel["params"],
  { tabId, titleLength }: From,
) {
  const url = `/community/sendpost/picktopic?tabId=${tabId ?? "0"}`;
  const post = new SendInvitationParamsModel(params, context);
  const closed = Application.router.navigateTo(context, url, { arguments: post });
  reportEdit("next", String(titleLength));
  await closed;
}
