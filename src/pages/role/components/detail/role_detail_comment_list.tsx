/*
 * Lists the comments on a character under a header that scrolls with them, and keeps their total
 * and the service's last refusal beside the list. Loading a page updates both: a success sets the
 * total and clears the refusal, while a refusal is remembered and reported through onRefused.
 * Deletions reach the total through commentStore, without another request. The parent can ask for
 * a fresh list through the ref, and each row binds its comment to the handlers for opening,
 * liking, removing and reporting.
 */
import { observer } from "mobx-react-lite";
import { type ReactNode, type Ref, useEffect, useEffectEvent, useImperativeHandle, useState } from "react";
import type { Comment } from "#components/comment/comment.ts";
import { fieldsOf } from "#components/comment/comment_fields.ts";
import { commentController } from "#components/comment/controller.ts";
import { deleteComment } from "#components/comment/deletion.ts";
import { useComments } from "#components/comment/lists.ts";
import { offerFor } from "#components/comment/offer_for.ts";
import { reportComment } from "#components/comment/report.ts";
import { ReportedComment } from "#components/comment/reported_comment.tsx";
import { commentStore } from "#components/comment/store.ts";
import type { LikeState } from "#components/like_button/like_button.tsx";
import { emptyUnderHead } from "#components/scroller/empty_under_head.tsx";
import { LazyList, Scroller } from "#components/scroller/scroller.tsx";
import { HttpError } from "#core/http/client.ts";
import { UnexpectCodeError } from "#core/http/error.ts";
import { isMap } from "#core/model/field.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { api } from "../../services/api.ts";
import { roleLikes } from "../../services/likes.ts";
import css from "./role_detail_comment_list.module.css";

const FIELDS = fieldsOf("reply", "like", "membership", "expLevel", "fansLevel", "author", "better");
const BOOK_IS_GONE = -23003;

interface RoleDetailCommentListProps {
  roleId: string;
  /** Scrolls away above the comments. */
  header: ReactNode;
  /** The service does not let anybody see or write comments here. */
  onRefused: () => void;
  /** Shows what has been added, and leaves the reader where they are. */
  ref: Ref<{ renew: () => void }>;
}

/** What readers say of a character. */
export const RoleDetailCommentList = observer(function RoleDetailCommentList(props: RoleDetailCommentListProps) {
  const { roleId, header, onRefused, ref } = props;
  const [total, setTotal] = useState<number>();
  const [refusal, setRefusal] = useState(0);
  // A load that was aborted may still be answered. Its data is returned, but it must not touch the
  // total or the refusal, which by then belong to a later load.
  const { frame, items } = useComments(async ({ pageIndex, signal }) => {
    try {
      const { data } = await api.getCommentList(roleId, pageIndex);
      if (!signal.aborted) {
        setTotal(Math.trunc(data.total ?? 0));
        setRefusal(0);
      }
      return data;
    } catch (error) {
      const cause = error instanceof HttpError ? error.cause : undefined;
      // Only an unexpected code whose response data is a map counts as a refusal. Anything else,
      // such as a lost connection, is thrown on and remains an ordinary failed load.
      if (!(cause instanceof UnexpectCodeError && isMap(cause.response.data))) throw error; // not the service's own word
      if (!signal.aborted) {
        setRefusal(cause.code);
        onRefused();
      }
      if (pageIndex > 1) throw error; // there are more comments, and the reader can ask for them again
      // A refused first page resolves instead of failing, so the scroller does not treat it as an
      // error and the text for an empty list can give the reason.
      return { keepsRows: true };
    }
  });
  const { controller } = frame;
  // Fetches again without moving the list. The handle is rebuilt only when the controller changes.
  useImperativeHandle(ref, () => ({ renew: () => void controller.requestRefresh({ needMove: false }) }), [controller]);
  // An effect event, so that the subscription below, made once, still reads the items of the
  // latest render.
  const countDeleted = useEffectEvent(() => {
    const deleted = items.map(({ commentId }) => commentId).filter((id) => commentStore.isDeleted(id));
    // With a total of 10 and one deleted comment standing twice in the list, the set has size 1
    // and the total becomes 9. A total that is still undefined, or already 0, stays as it is.
    setTotal((total) => total && total - new Set(deleted).size); // one that many like may stand twice
  });
  // The arrow passes on what onDelete returns, so that is what React calls as the cleanup on
  // unmounting.
  useEffect(() => commentStore.onDelete(() => countDeleted()), []);

  const lead = (
    <>
      {header}
      <h2 className={css.title}>
        评论区<small>{total ?? "-"}条评论</small>
      </h2>
    </>
  );
  const text = refusal === BOOK_IS_GONE ? "该书已下架，暂不支持展示评论" : "发表第一条评论，抢沙发";
  return (
    <Scroller {...frame} onRefresh={undefined} enablePullDown={false} lead={lead} empty={emptyUnderHead(text)}>
      <LazyList items={items} itemSize={150}>
        {(comment) => <Row key={comment.commentId} roleId={roleId} comment={comment} />}
      </LazyList>
    </Scroller>
  );
});

interface RowProps {
  roleId: string;
  comment: Comment;
}

function Row({ roleId, comment }: RowProps) {
  const context = usePageContext();
  const navigate = useNavigate();
  const { commentId } = comment;
  // The spread comes first, so the handlers written here replace those of the same name from
  // commentController.
  const controller = {
    ...commentController(context, comment),
    onTap: () => navigate(`/role/${roleId}/comment/${commentId}`),
    onLongTap: () =>
      offerFor(context, comment, {
        // The request is built inside the function, so nothing is deleted until remove is called.
        remove: () => deleteComment(comment, "roleCnt", api.deleteComment(roleId, commentId ?? "")),
        report: () => reportComment({ id: commentId, extra: roleId, subType: "117", isForGuests: true }),
      }),
    onLike: (state: LikeState) => roleLikes.comment(roleId, comment, state),
  };
  return <ReportedComment comment={comment} fields={FIELDS} controller={controller} />;
}
