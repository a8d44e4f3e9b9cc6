import { Reportable } from "#packages/reportable/reportable.tsx";
import { ReplyItem, type ReplyItemProps } from "./reply_item.tsx";
import { reportReply } from "./reports.ts";

/** An answer on a comment's page, which reports that it was used. */
export const ReportedReply = (row: ReplyItemProps) => (
  <Reportable>{(node) => <ReplyItem {...row} controller={reportReply(node, row.reply, row.controller)} />}</Reportable>
);
