import { observer } from "mobx-react-lite";
import type { ComponentType, ReactNode } from "react";
import { LikeButton, type LikeState } from "#components/like_button/like_button.tsx";
import { LikeContainer } from "#components/like_button/like_container.tsx";
import { Page } from "#components/page/page.tsx";
import { LazyList, type ListPage, Scroller, ScrollerEmpty } from "#components/scroller/scroller.tsx";
import { Application } from "#core/application.ts";
import { draftOf } from "#core/draft/draft_of.ts";
import { orTell } from "#core/http/on_error.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { whoWrites } from "#core/user/user.ts";
import { Reportable, useReportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import type { Comment } from "./comment.ts";
import { type CommentFields, fieldsOf } from "./comment_fields.ts";
import { CommentItem } from "./comment_item.tsx";
import css from "./comment_page.module.css";
import { commentController } from "./controller.ts";
import { deleteReply } from "./deletion.ts";
import { FooterInputBtn } from "./footer_input_btn.tsx";
import { useReplies } from "./lists.ts";
import { offerFor } from "./offer_for.ts";
import type { Reply } from "./reply.ts";
import { ReplyItem } from "./reply_item.tsx";
import { type Complaint, reportComment } from "./report.ts";
import { commentStore } from "./store.ts";
import { type NewText, writeComment } from "./write_comment.ts";

const REPLY_FIELDS = fieldsOf("like", "membership", "expLevel", "fansLevel", "author", "better", "decorateBg");

export interface CommentBarProps {
  /** Absent until it is known. */
  comment?: Comment;
  isLiked: boolean;
  likeCount: number;
  onLike: (state: LikeState) => Promise<unknown> | undefined;
  onWrite: () => void;
  /** Reports name what was tapped on the bar; else they tell only of likes. */
  namesTaps?: boolean;
}

interface CommentPageProps extends Pick<CommentBarProps, "namesTaps"> {
  title: string;
  commentId: string;
  /** Which parts of the comment show. */
  fields: CommentFields;
  /** Answers say on which floor they stand. */
  hasFloors?: boolean;
  /** The page, as it is reported. */
  data: ReportableData;
  /** Readers who have answered see the answers first, not the comment. */
  beginsWithReplies?: boolean;
  /** The longest answer. */
  maxLength: number;
  /** Answers are plain texts, without emoji and backgrounds. */
  isPlain?: boolean;
  /** How the form for reporting an answer is to be opened. */
  complaint: Pick<Complaint, "extra" | "subType" | "isForGuests">;
  load: (pageIndex: number) => Promise<{ data: ListPage<Reply> & { comment?: Comment } }>;
  /** Adds to the page's own word that it has not loaded; by default a message says why in any case. */
  tellFailure?: (error: unknown) => void;
  /** Answers the comment, or one of its answers. */
  answer: (text: NewText, comment: Comment, reply?: Reply) => Promise<unknown>;
  deleteReply: (reply: Reply) => Promise<unknown>;
  likeComment: (comment: Comment, state: LikeState) => Promise<unknown>;
  likeReply: (reply: Reply, state: LikeState) => Promise<unknown>;
  /** What can be done with the comment, at the end of the header. */
  menu?: (comment?: Comment) => ReactNode;
  /** Which parts of an answer show. */
  replyFields?: CommentFields;
  /** How an answer looks. */
  Item?: typeof ReplyItem;
  /** Stands at the bottom, and does nothing before the comment is there. */
  Bar?: ComponentType<CommentBarProps>;
  /** It comes with the comment. */
  isBarLate?: boolean;
}

/** One comment with its answers, and a bar to answer it. */
export const CommentPage = observer(function CommentPage(props: CommentPageProps) {
  const { title, commentId, fields, data, maxLength, complaint, load, answer, menu, beginsWithReplies, hasFloors } =
    props;
  const { isPlain = false, replyFields = REPLY_FIELDS, Item = ReplyItem, Bar = AnswerBar, isBarLate } = props;
  const context = usePageContext();
  const { frame, items, first, anchor, showAnew } = useReplies(async (request) => {
    const keep = commentStore.expect();
    const { data } = await orTell(load(request.pageIndex), request.signal, request.tell ?? props.tellFailure);
    if (request.pageIndex === 1 && data.comment && !request.signal.aborted) keep([data.comment]);
    return data;
  });
  const known = commentStore.getItem(commentId);
  if (known?.isDeleted) return <Deleted title={title} />;
  const comment = first?.comment?.isValid ? first.comment : undefined;

  const write = async (comment: Comment, reply?: Reply) => {
    if (!(await whoWrites())) return;
    const { published } = writeComment(context, {
      draft: draftOf(`answer ${reply?.replyId ?? commentId}`),
      title: "回复评论",
      placeholder: reply ? `回复@${reply.userInfo.nickName ?? ""}` : "说说你的想法",
      minLength: 5,
      maxLength,
      enableDecorate: !isPlain,
      isPlain,
      success: "回复成功",
      send: (text) => answer(text, comment, reply),
    });
    if (!(await published)) return;
    commentStore.count(commentId, "replyCount");
    await showAnew();
  };
  const controllerOf = (comment: Comment, reply: Reply) => ({
    ...commentController(context, comment, { reply }),
    onTapReply: () => void write(comment, reply),
    onReplyLike: (state: LikeState) => props.likeReply(reply, state),
    onLongTap: () =>
      offerFor(context, reply, {
        remove: () => deleteReply(comment, reply, props.deleteReply(reply)),
        report: () => reportComment({ id: reply.replyId, ...complaint }),
      }),
  });

  const lead = comment && (
    <>
      {!beginsWithReplies && anchor}
      <CommentItem
        comment={comment}
        fields={fields}
        controller={commentController(context, comment, { disabledCommentId: comment.commentId })}
        showDivider={false}
      />
      {beginsWithReplies && anchor}
      <h2 className={css.title}>评论回复({known?.replyCount ?? comment.replyCount ?? 0})</h2>
    </>
  );
  return (
    <Reportable data={data} isVisibleReporter>
      <LikeContainer className={css.page}>
        <Page title={title} trailing={menu?.(comment)}>
          <div>
            <Scroller {...frame} lead={lead} empty={ScrollerEmpty.normal("暂无回复")}>
              <LazyList items={items} itemSize={120}>
                {(reply) => (
                  <Item
                    key={reply.replyId}
                    reply={reply}
                    fields={{ ...replyFields, level: hasFloors }}
                    controller={comment && controllerOf(comment, reply)}
                  />
                )}
              </LazyList>
            </Scroller>
          </div>
          {(comment || !isBarLate) && (
            <div inert={!comment}>
              <Bar
                comment={comment}
                isLiked={known?.isLiked ?? comment?.isLike === 1}
                likeCount={known?.likeCount ?? comment?.likeCount ?? 0}
                onLike={(state) => comment && props.likeComment(comment, state)}
                onWrite={() => comment && void write(comment)}
                namesTaps={props.namesTaps}
              />
            </div>
          )}
        </Page>
      </LikeContainer>
    </Reportable>
  );
});

function AnswerBar({ isLiked, likeCount, onLike, onWrite, namesTaps }: CommentBarProps) {
  const node = useReportable();
  const report = (element?: string) => node?.child(new ReportableData({ element })).reportTap();
  const like = (state: LikeState) => {
    report(namesTaps ? "likes" : undefined);
    return onLike(state);
  };
  const write = () => {
    if (namesTaps) report("reply");
    onWrite();
  };
  const likes = <LikeButton isLiked={isLiked} likeCount={likeCount} onLike={like} />;
  return <FooterInputBtn placeholder="回复评论" onTap={write} actions={likes} />;
}

function Deleted({ title }: { title: string }) {
  const context = usePageContext();
  const goBack = () => Application.router.pop(context);
  return (
    <Page title={title}>
      <div>{ScrollerEmpty.normal("该评论已删除", { btnText: "返回", onBtnTap: goBack })}</div>
    </Page>
  );
}
