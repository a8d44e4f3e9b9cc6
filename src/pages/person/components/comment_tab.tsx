import { observer } from "mobx-react-lite";
import { commentController } from "#components/comment/controller.ts";
import { useComments } from "#components/comment/lists.ts";
import { ReportedComment } from "#components/comment/reported_comment.tsx";
import { emptyUnderHead } from "#components/scroller/empty_under_head.tsx";
import { LazyList, Scroller } from "#components/scroller/scroller.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { api } from "../services/api.ts";
import { type Reload, useReload } from "../services/use_reload.ts";

/** Comments on a chapter or a paragraph have no page of their own that would say more. */
const OF_CHAPTERS = [5, 6];

interface CommentTabProps {
  userId: string;
  /** The kind of comments, as the service counts them; -1: all. */
  type: number;
  isOwn: boolean;
  reload: Reload;
}

/** What somebody has said of books, characters and book lists. */
export const CommentTab = observer(function CommentTab({ userId, type, isOwn, reload }: CommentTabProps) {
  const context = usePageContext();
  const { frame, items, first } = useComments(async ({ pageIndex }) => {
    const { userInfo, commentInfo } = (await api.getCommentList({ userId, self: 0, type }, pageIndex)).data;
    return { items: commentInfo.items, isLast: commentInfo.isLast, userInfo };
  });
  const wholeFrame = useReload(frame, reload, isOwn);
  const writer = first?.userInfo;
  return (
    <Scroller {...wholeFrame} empty={emptyUnderHead("暂无评论记录")} footer={frame.footer}>
      <LazyList items={items} itemSize={220}>
        {(comment) => (
          <ReportedComment
            key={comment.commentId}
            comment={comment}
            userInfo={writer}
            controller={commentController(context, comment, {
              disabledUserId: writer?.userId,
              disabledCommentId: OF_CHAPTERS.includes(comment.type ?? 0) ? comment.commentId : undefined,
            })}
          />
        )}
      </LazyList>
    </Scroller>
  );
});
