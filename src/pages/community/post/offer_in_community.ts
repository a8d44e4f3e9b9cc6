import type { Comment } from "#components/comment/comment.ts";
import { offerFor } from "#components/comment/offer_for.ts";
import type { Reply } from "#components/comment/reply.ts";
import { reportComment } from "#components/comment/report.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import type { ReportableNode } from "#packages/reportable/reportable_node.ts";
import type { PageContext } from "#toolkit/page_context.ts";

interface Offers {
  id: string;
  elementType: "commentid" | "replyid";
  /** The reader has written the post. */
  isHost: boolean;
  remove: () => Promise<unknown>;
  /** The page's, for the report of a deletion. */
  node: ReportableNode;
}

/** What can be done with a comment on a post, or an answer to it, that is held. */
export function offerInCommunity(context: PageContext, words: Comment | Reply, offers: Offers) {
  const { id, elementType, isHost, remove, node } = offers;
  return offerFor(context, words, {
    isHost,
    async remove() {
      await remove();
      node.child(new ReportableData({ element: "deletereviews", elementType, elementId: id })).reportTap();
    },
    report: () => reportComment({ id, name: "墨柚社区评论回复", extra: "13533292403614004", subType: "1146" }),
  });
}
