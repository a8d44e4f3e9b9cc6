/*
 * Builds the rows in which comments appear: the full one, the one in a paragraph's sheet, and a
 * short one inside other cards. The first two hand their props unchanged to the same pieces: a row
 * that vanishes on deletion, an area that takes taps, the writer and the text. Answers stand
 * outside the tap area but inside the row, so tapping them doesn't open the comment, yet they
 * vanish with it. Deletions and the count above the first answer are read from the shared stores.
 */
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { LikeContainer } from "#components/like_button/like_container.tsx";
import { TapArea } from "#components/link/tap_area.tsx";
import { ImgGrid } from "#components/post_item/img_grid.tsx";
import type { User } from "#components/user_info/user.ts";
import { UserInfo } from "#components/user_info/user_info.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import type { Comment } from "./comment.ts";
import { CommentActions, hasActions } from "./comment_actions.tsx";
import { CommentCards } from "./comment_cards.tsx";
import { CommentContent } from "./comment_content.tsx";
import type { CommentFields } from "./comment_fields.ts";
import css from "./comment_item.module.css";
import { type CommentController, commentController } from "./controller.ts";
import { DecorateBg, hasDecorateBg } from "./decorate_bg.tsx";
import { ReplyItem } from "./reply_item.tsx";
import { commentStore, replyStore } from "./store.ts";
import { ParagraphSubReply, SubReplyList } from "./sub_reply_list.tsx";

export interface CommentItemProps {
  comment: Comment;
  /** Which parts show; absent: what the comment's type says. */
  fields?: CommentFields;
  /** The same for its answers. */
  replyFields?: CommentFields;
  /** Without it taps do nothing. */
  controller?: CommentController;
  /** Stands in the place of who wrote it. */
  userInfo?: User;
  maxLines?: number;
  /** Joins blanks and lines, for texts that are no rich text. */
  removeSpace?: boolean;
  showDivider?: boolean;
}

/**
 * Row and the tap area both take the whole props of an item, so each piece falls back to the
 * comment's own fields by itself when the caller gives none.
 */
interface AreaProps extends CommentItemProps {
  /** The size of pictures in the text. */
  className?: string;
  children: ReactNode;
}

/** What takes taps, and shows likes. */
function Area({ comment, fields = comment.fields, controller, className, children }: AreaProps) {
  // A tap hands over the comment, while a long press goes straight to the controller's handler.
  const area = (
    <TapArea className={className} onTap={() => controller?.onTap?.(comment)} onLongPress={controller?.onLongTap}>
      {children}
    </TapArea>
  );
  return fields.like ? <LikeContainer>{area}</LikeContainer> : area;
}

const HotMark = () => <span className={css.hotMark}>热评</span>;

function Writer({ comment, fields = comment.fields, userInfo = comment.userInfo, controller }: CommentItemProps) {
  // `decorateBg` must come after the spread: what the check finds for this comment replaces what
  // the caller's fields say, and it agrees with the background that the row draws.
  return (
    <UserInfo
      user={userInfo}
      fields={{ ...fields, decorateBg: hasDecorateBg(comment, fields) }}
      subTitle={fields.actionsInHead && comment.createTimeStr}
      onTap={controller?.onTapUser}
    />
  );
}

function Content({ comment, fields = comment.fields, controller, maxLines, removeSpace }: CommentItemProps) {
  // An undefined text makes the content fall back to the comment's own text, with its blanks and
  // lines as they are. Pictures in the text get at most 72 wide with `fullImgList`, else 36.
  return (
    <CommentContent
      comment={comment}
      tag={comment.isHotComment === 1 && <HotMark />}
      text={removeSpace ? comment.displayContentRemoveSpace : undefined}
      imageWidth={fields.fullImgList ? 72 : 36}
      maxLines={maxLines}
      onTapUser={controller?.onTapUser}
    />
  );
}

/** Follows whether the comment has been deleted, on this page or another. */
const Row = observer(function Row({ comment, fields = comment.fields, showDivider = true, children }: AreaProps) {
  if (commentStore.isDeleted(comment.commentId)) return null;
  // `|| undefined` leaves the attribute out for other comments; React would write a plain false as
  // "false", which a selector for the bare attribute still matches.
  return (
    <article
      className={`${css.row} ${showDivider ? css.divided : ""}`}
      data-highlight={comment.isHighlight || undefined}
    >
      {children}
      {hasDecorateBg(comment, fields) && <DecorateBg comment={comment} />}
    </article>
  );
});

/** The first answer below a comment, with the way to the others. */
const FirstReply = observer(function FirstReply({ comment, replyFields, controller }: CommentItemProps) {
  const context = usePageContext();
  // Looks only through the answers that came with the comment: if the first is deleted, the second
  // takes its place, and if all are, the block goes, whatever the count says.
  const reply = comment.replyList.find(({ replyId }) => !replyStore.isDeleted(replyId));
  if (!reply) return null;
  // These two come from the comment's controller and are spread last below, so they replace
  // handlers of the same name even when undefined. The other handlers are made for the answer
  // itself.
  const { onTapSubReply, onTapReply } = controller ?? {};
  return (
    <div className={css.answers}>
      <ReplyItem
        reply={reply}
        fields={replyFields ?? { membership: true, author: true, expLevel: true, fansLevel: true }}
        isBelowComment
        count={commentStore.getItem(comment.commentId)?.replyCount ?? comment.replyCount}
        controller={{ ...commentController(context, comment, { reply }), onTapSubReply, onTapReply }}
        showDivider={false}
      />
    </div>
  );
});

/** A comment with everything that belongs to it, wherever comments stand. */
export function CommentItem(props: CommentItemProps) {
  const { comment, fields = comment.fields, replyFields, controller } = props;
  // Both must hold: a count of 3 with an empty list shows no answers, and a missing count is taken
  // as 0.
  const hasReplies = (comment.replyCount ?? 0) > 0 && comment.replyList.length > 0;
  return (
    <Row {...props}>
      <Area {...props} className={hasActions(fields) ? css.comment : css.plain}>
        <Writer {...props} />
        <Content {...props} />
        {comment.img && <ImgGrid images={[comment.img]} limited={!fields.fullImgList} />}
        <CommentCards comment={comment} fields={fields} controller={controller} />
        <CommentActions comment={comment} fields={fields} controller={controller} />
      </Area>
      {hasReplies && fields.subReply && <FirstReply {...props} />}
      {hasReplies && fields.subReplyList && (
        <div className={css.answers}>
          <SubReplyList comment={comment} fields={replyFields} />
        </div>
      )}
    </Row>
  );
}

/** A comment in the sheet of its paragraph. */
export function ParagraphCommentItem(props: CommentItemProps) {
  const { comment, fields = comment.fields, replyFields, controller } = props;
  const hasReplies = (comment.replyCount ?? 0) > 0 && comment.replyList.length > 0;
  // Text and actions are indented under the writer. Cards and the comment's picture don't show
  // here, and of the two ways to show answers only `subReplyList` counts.
  return (
    <Row {...props}>
      <Area {...props} className={css.comment}>
        <Writer {...props} />
        <div className={css.indented}>
          <Content {...props} />
          <CommentActions comment={comment} fields={fields} controller={controller} likeTip="" />
        </div>
      </Area>
      {hasReplies && fields.subReplyList && (
        <div className={css.paragraphAnswers}>
          <ParagraphSubReply comment={comment} fields={replyFields} />
        </div>
      )}
    </Row>
  );
}

/** A comment inside the card of something else, in two lines. */
export const SubCommentItem = observer(function SubCommentItem(props: CommentItemProps) {
  // `fields` gets no default here: the writer falls back to the comment's own, but the corner "热"
  // shows only if the caller asks for it.
  const { comment, fields, controller, maxLines = 2 } = props;
  // There is no Row around this form, so it checks for deletion itself and has to be an observer.
  if (commentStore.isDeleted(comment.commentId)) return null;
  return (
    <TapArea className={css.subComment} onTap={() => controller?.onTapSubComment?.(comment)}>
      <UserInfo user={comment.userInfo} size="sm" fields={fields ?? comment.fields} onTap={controller?.onTapUser} />
      <CommentContent
        comment={comment}
        tag={comment.isHotComment === 1 && <HotMark />}
        imageWidth={20}
        maxLines={maxLines}
        isCompact
        onTapUser={controller?.onTapUser}
      />
      {fields?.hotTip && <span className={css.hotTip}>热</span>}
    </TapArea>
  );
});
