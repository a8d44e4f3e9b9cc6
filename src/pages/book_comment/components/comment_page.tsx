/*
 * Shows one comment with its answers, and a bar to answer or like it. `useReplies` loads the
 * pages; the first one brings the comment itself, which is put into `commentStore`. From then on
 * likes and counts are read from the store first and from the loaded comment second, so a change
 * in the store shows without loading the page again. What differs between kinds of comment, such
 * as the requests, the fields and the menu, comes in through the props.
 */
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import type { Comment } from "#components/comment/comment.ts";
import { type CommentFields, fieldsOf } from "#components/comment/comment_fields.ts";
import { CommentItem } from "#components/comment/comment_item.tsx";
import { commentController } from "#components/comment/controller.ts";
import { FooterInputBtn } from "#components/comment/footer_input_btn.tsx";
import { useReplies } from "#components/comment/lists.ts";
import { offerFor } from "#components/comment/offer_for.ts";
import type { Reply } from "#components/comment/reply.ts";
import { ReplyItem } from "#components/comment/reply_item.tsx";
import { reportComment } from "#components/comment/report.ts";
import { commentStore } from "#components/comment/store.ts";
import { type NewText, writeComment } from "#components/comment/write_comment.ts";
import { LikeButton, type LikeState } from "#components/like_button/like_button.tsx";
import { LikeContainer } from "#components/like_button/like_container.tsx";
import { Page } from "#components/page/page.tsx";
import { LazyList, Scroller, ScrollerEmpty } from "#components/scroller/scroller.tsx";
import { Application } from "#core/application.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useForgetWithReader } from "#core/user/reader.ts";
import { isAuth } from "#core/user/user.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import type { CommentDetailInfoModel } from "../services/models.ts";
import css from "./comment_page.module.css";

/**
 * The floor is left out here because it depends on `hasFloors`, and is added where the answers are
 * drawn.
 */
const REPLY_FIELDS = fieldsOf("like", "membership", "expLevel", "fansLevel", "author", "better", "decorateBg");

interface CommentPageProps {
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
  /** How the form for reporting an answer is to be opened. */
  complaint: { extra: string; subType: string };
  /**
   * Called with page numbers from 1. The comment is taken from the first page.
   */
  load: (pageIndex: number) => Promise<CommentDetailInfoModel>;
  /** Answers the comment, or one of its answers. */
  answer: (text: NewText, comment: Comment, reply?: Reply) => Promise<unknown>;
  /**
   * It has to reject when the deletion fails, because the row is taken away as soon as it
   * resolves.
   */
  deleteReply: (reply: Reply) => Promise<unknown>;
  likeComment: (comment: Comment, state: LikeState) => Promise<unknown>;
  likeReply: (reply: Reply, state: LikeState) => Promise<unknown>;
  /** What can be done with the comment, at the end of the header. */
  menu?: (comment: Comment) => ReactNode;
}

/** One comment with its answers, and a bar to answer it. */
export const CommentPage = observer(function CommentPage(props: CommentPageProps) {
  const { title, commentId, fields, data, maxLength, complaint, load, answer, menu, beginsWithReplies, hasFloors } =
    props;
  const context = usePageContext();
  const { frame, items, setItems, first, anchor, showAnew } = useReplies(async ({ pageIndex }) => {
    // The error is handled and then thrown again. Without the throw, `load` would yield undefined
    // and taking `data` from it would fail with a misleading error.
    const { data } = await load(pageIndex).catch((error) => {
      defaultOnError(error);
      throw error;
    });
    // Later pages leave the store alone, so loading more answers does not overwrite a count or
    // like changed in the meantime.
    if (pageIndex === 1 && data.comment) commentStore.keep([data.comment]);
    return data;
  });
  useForgetWithReader(() => void frame.controller.requestRefresh({ needMove: false })); // it may be their own
  const known = commentStore.getItem(commentId);
  // All hooks of this component must stay above this return. A hook below it would be skipped once
  // the comment is deleted, and React needs the same hooks in every render.
  if (known?.isDeleted) return <Deleted title={title} />;
  // Until the first page is there, or if its comment is not valid, this is undefined, and then the
  // header, the menu, the bar and the controllers of the answers are all left out.
  const comment = first?.comment?.isValid ? first.comment : undefined;

  // With a `reply` the form names its writer and the text goes to that answer; without one it goes
  // to the comment.
  const write = async (comment: Comment, reply?: Reply) => {
    if (!(await isAuth())) return;
    const isPublished = await writeComment(context, {
      title: "回复评论",
      placeholder: reply ? `回复@${reply.userInfo.nickName ?? ""}` : "说说你的想法",
      minLength: 5,
      maxLength,
      enableDecorate: true,
      success: "回复成功",
      send: (text) => answer(text, comment, reply),
    });
    if (!isPublished) return;
    // The heading reads the store's count first, so the count is changed there and not in the
    // loaded comment.
    commentStore.count(commentId, "replyCount");
    await showAnew();
  };
  // The request comes first: if it rejects, neither the count nor the list is touched. The row is
  // then filtered out of the items as they are at that moment, so pages that arrived during the
  // request are kept.
  const remove = async (reply: Reply) => {
    await props.deleteReply(reply);
    commentStore.count(commentId, "replyCount", -1);
    setItems((items) => items.filter(({ replyId }) => replyId !== reply.replyId));
  };
  // Made for each row, so the handlers know their own answer. Those after the spread take the
  // place of general handlers with the same name.
  const controllerOf = (comment: Comment, reply: Reply) => ({
    ...commentController(context, comment, { reply }),
    onTapReply: () => void write(comment, reply),
    onReplyLike: (state: LikeState) => props.likeReply(reply, state),
    onLongTap: () =>
      offerFor(context, reply, {
        remove: () => remove(reply),
        // `complaint` supplies `extra` and `subType`, which are the same for every answer on the
        // page; only the id is the row's own.
        report: () => reportComment({ id: reply.replyId, ...complaint }),
      }),
  });

  // The anchor stands above the comment, or between it and the heading when the page begins with
  // the answers. In the heading a stored count of 12 wins over a loaded 11, and a stored 0 also
  // wins, because `??` passes over only null and undefined.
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
      {(node) => (
        <LikeContainer className={css.page}>
          <Page title={title} trailing={comment && menu?.(comment)}>
            <div>
              <Scroller {...frame} lead={lead} empty={ScrollerEmpty.normal("暂无回复")}>
                <LazyList items={items} itemSize={120}>
                  {(reply) => (
                    <ReplyItem
                      key={reply.replyId}
                      reply={reply}
                      fields={{ ...REPLY_FIELDS, level: hasFloors }}
                      controller={comment && controllerOf(comment, reply)}
                    />
                  )}
                </LazyList>
              </Scroller>
            </div>
            {comment && (
              <FooterInputBtn
                placeholder="回复评论"
                onTap={() => {
                  // Reported before `write` checks the reader, so the tap counts even if no form
                  // opens.
                  node.child(new ReportableData({ element: "reply" })).reportTap();
                  void write(comment);
                }}
                actions={
                  <LikeButton
                    isLiked={known?.isLiked ?? comment.isLike === 1}
                    likeCount={known?.likeCount ?? comment.likeCount ?? 0}
                    onLike={(state) => {
                      node.child(new ReportableData({ element: "likes" })).reportTap();
                      // The result is returned so that the button receives the promise of the
                      // request.
                      return props.likeComment(comment, state);
                    }}
                  />
                }
              />
            )}
          </Page>
        </LikeContainer>
      )}
    </Reportable>
  );
});

/**
 * Takes the place of the whole page, without menu, bar or answers, and offers only the way back.
 * It is returned outside the `Reportable`, so the deleted comment's page is not reported through
 * it.
 */
function Deleted({ title }: { title: string }) {
  const context = usePageContext();
  const goBack = () => Application.router.pop(context);
  return (
    <Page title={title}>
      <div>{ScrollerEmpty.normal("该评论已删除", { btnText: "返回", onBtnTap: goBack })}</div>
    </Page>
  );
}
