/*
 * Draws the closing line of a comment or an answer. The caller's fields choose the parts, while
 * the numbers come from the shared stores first and from the comment itself where a store has
 * none. Likes aren't carried out here: they go to the controller, which has one handler for
 * comments and another for answers.
 */
import { observer } from "mobx-react-lite";
import { LikeButton } from "#components/like_button/like_button.tsx";
import { TapName } from "#components/link/tap_area.tsx";
import { nice } from "#core/format/count.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { AuthorLikeBubble } from "./author_like_bubble.tsx";
import type { Comment } from "./comment.ts";
import css from "./comment_actions.module.css";
import type { CommentFields } from "./comment_fields.ts";
import type { CommentController } from "./controller.ts";
import { Reply } from "./reply.ts";
import { commentStore, replyStore } from "./store.ts";

/** How many have answered. A tap counts for the comment that it stands on. */
const CommentButton = ({ count }: { count?: number }) => (
  <span className={css.replies}>
    <SvgIcon name="resources/icons/chat.svg" width={ppx(14)} height={ppx(12)} />
    {nice(count) ?? "回复"}
  </span>
);

/**
 * The time and the author's mark don't count: with none of these three there is no line at all, as
 * for book lists (type 4) by default. Comment rows also pick their style by it.
 */
export const hasActions = ({ reply, like, level }: CommentFields) => reply || like || level;

interface CommentActionsProps {
  comment: Comment | Reply;
  fields?: CommentFields;
  controller?: CommentController;
  /** Stands in the place of no likes. */
  likeTip?: string;
}

/** The last line of a comment or an answer: when, how many answers, how many likes. They follow what other pages know. */
export const CommentActions = observer(function CommentActions(props: CommentActionsProps) {
  const { comment, fields = {}, controller, likeTip } = props;
  if (!hasActions(fields)) return null;
  const isReply = comment instanceof Reply;
  // Answers and comments are kept in separate stores under their own ids, so the class of the
  // object decides where to look.
  const known = isReply ? replyStore.getItem(comment.replyId) : commentStore.getItem(comment.commentId);
  // Level 0 stands for no floor; level 3 gives "3楼·" before the time, if the fields ask for it.
  const floor = fields.level && comment.level > 0 ? `${comment.level}楼·` : "";
  return (
    <footer className={css.actions}>
      <TapName className={css.time}>
        {floor}
        {comment.createTimeStr}
      </TapName>
      {fields.reply && !isReply && (
        <CommentButton count={commentStore.getItem(comment.commentId)?.replyCount ?? comment.replyCount} />
      )}
      {fields.authorLike && comment.authorLikeStr && <AuthorLikeBubble text={comment.authorLikeStr} />}
      {fields.like && (
        <LikeButton
          isLiked={known?.isLiked ?? comment.isLike === 1}
          likeCount={known?.likeCount ?? comment.likeCount}
          onLike={isReply ? controller?.onReplyLike : controller?.onLike}
          likeTip={likeTip}
        />
      )}
    </footer>
  );
});
