import { Reportable } from "#packages/reportable/reportable.tsx";
import { CommentItem, type CommentItemProps } from "./comment_item.tsx";
import { commentElement, type Element, reportCommentInBook } from "./reports.ts";

interface ReportedCommentProps extends CommentItemProps {
  /** What its exposures say beside its id. */
  data?: Element;
  /** The same for taps on it. */
  tapData?: Element;
  /** How it looks. */
  Item?: typeof CommentItem;
}

/** A comment in a list of a book, a chapter or a paragraph, which reports that it was seen and used. */
export const ReportedComment = ({ data, tapData = data, Item = CommentItem, ...row }: ReportedCommentProps) => (
  // The comment's id stays out of the node: answers below it report under ids of their own.
  <Reportable
    isVisibleReporter
    onReportVisible={(node) => node.child(commentElement(row.comment, data)).reportVisible()}
  >
    {(node) => <Item {...row} controller={reportCommentInBook(node, row.comment, row.controller, tapData)} />}
  </Reportable>
);
