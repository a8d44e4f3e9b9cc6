import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { ReplyItem, type ReplyItemProps } from "./reply_item.tsx";
import { reportReply } from "./reports.ts";

/** An answer on a comment's page, which reports that it was seen and used. */
export const ReportedReply = (row: ReplyItemProps) => {
  const data = { element: "reply", elementType: "commentid", elementId: row.reply.replyId };
  return (
    <Reportable isVisibleReporter onReportVisible={(node) => node.child(new ReportableData(data)).reportVisible()}>
      {(node) => <ReplyItem {...row} controller={reportReply(node, row.reply, row.controller)} />}
    </Reportable>
  );
};
