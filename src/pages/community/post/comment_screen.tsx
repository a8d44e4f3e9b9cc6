/*
 * Shows one comment with its answers in a sheet and lets the reader answer, like and delete. The
 * first page of the list fetches the comment together with the answers; later pages fetch answers
 * alone. What `commentStore` knows of the comment takes precedence over the loaded copy for likes,
 * the count of answers and deletion. After an answer is published the list is refreshed and
 * scrolled to the anchor between the comment and its answers.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { AnchorController } from "#components/anchor/anchor.tsx";
import { Comment } from "#components/comment/comment.ts";
import { fieldsOf } from "#components/comment/comment_fields.ts";
import { CommentItem } from "#components/comment/comment_item.tsx";
import { commentController } from "#components/comment/controller.ts";
import { FooterInputBtn } from "#components/comment/footer_input_btn.tsx";
import { likes } from "#components/comment/likes.ts";
import { useReplies } from "#components/comment/lists.ts";
import { offerFor } from "#components/comment/offer_for.ts";
import type { Reply } from "#components/comment/reply.ts";
import { ReplyItem } from "#components/comment/reply_item.tsx";
import { reportCommentInPost, reportReply } from "#components/comment/reports.ts";
import { commentStore } from "#components/comment/store.ts";
import { LikeButton } from "#components/like_button/like_button.tsx";
import { postStore } from "#components/post_item/post.ts";
import { LazyList, Scroller, ScrollerEmpty } from "#components/scroller/scroller.tsx";
import { nice } from "#core/extension/int.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { whoWrites } from "#core/user/user.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import type { ReportableNode } from "#packages/reportable/reportable_node.ts";
import { type PageContext, usePageContext } from "#toolkit/page_context.ts";
import { drafts } from "../services/drafts.ts";
import { postApi } from "../services/post_api.ts";
import css from "./comment_screen.module.css";
import { leaveWhenGone, reportTalk } from "./gone.ts";
import { Deleted, openTalkSheet, TalkPage } from "./talk_page.tsx";
import { writeInCommunity } from "./write.tsx";

const FIELDS = fieldsOf(
  "membership",
  "expLevel",
  "fansLevel",
  "author",
  "better",
  "fullImgList",
  "actionsInHead",
  "decorateBg",
);
const REPLY_FIELDS = fieldsOf("author", "membership", "expLevel", "fansLevel", "like", "level", "decorateBg");
/**
 * The service's code for a comment that is gone; `leaveWhenGone` shows the refusal and closes the
 * page on it.
 */
const COMMENT_GONE = -45002;
/** Between the status bar and a sheet that lies on another sheet, in pixels. */
const STEP = 44;

interface CommentScreenProps {
  postId: string;
  commentId: string;
  /** The answer to begin with. */
  replyId?: string;
  /** It lies on another sheet. */
  isSubSheet?: boolean;
}

/** A comment on a post with its answers. */
export const CommentScreen = observer(function CommentScreen(props: CommentScreenProps) {
  const { postId, commentId, replyId, isSubSheet = false } = props;
  const context = usePageContext();
  // Begins with what `getTarget` has for this id, so a comment left there by the opener can be
  // drawn before the first load is back.
  const [comment, setComment] = useState(() => Comment.getTarget(commentId));
  const [answers] = useState(() => new AnchorController());

  const { frame, items, setItems, first } = useReplies(async ({ pageIndex, signal }) => {
    if (pageIndex > 1) return postApi.getReplyList(commentId, pageIndex);
    // Both requests start at once, and if either fails the whole first page fails. `replyId` goes
    // along with page 1 and with no later one.
    const both = Promise.all([postApi.getCommentInfo(commentId), postApi.getReplyList(commentId, 1, replyId)]);
    // The handler throws the error again, so after a failure nothing below runs and the list
    // learns of it.
    const [found, page] = await both.catch(leaveWhenGone(context, COMMENT_GONE));
    // A load that has been aborted must not replace the comment that is on show.
    if (!signal.aborted) setComment(found);
    return page;
  });
  const isLoaded = !!first;
  // Depends on `isLoaded` alone, so that further pages of answers do not pull the reader back to
  // the anchor. Without a `replyId` the sheet stays at the comment.
  useEffect(() => {
    if (isLoaded && replyId) void answers.scrollIntoView();
  }, [isLoaded]);

  // These early returns have to stay below the hooks, because React needs the same hooks in the
  // same order in each render.
  if (postStore.getItem(postId)?.isDeleted) return <Deleted title="0条回复" isSheet text="该帖子已删除" />;
  const known = commentStore.getItem(commentId);
  if (known?.isDeleted) return <Deleted title="0条回复" isSheet text="该评论已删除" />;

  // Without an argument it answers the comment, with one it answers that reply. It gives up
  // quietly when there is no comment yet, no writer, or no comment as the writer sees it.
  const write = async (reply?: Reply) => {
    if (!comment) return;
    const writer = await whoWrites();
    // From here on `theirs` counts and not `comment`: whether the writer owns the post, and may
    // therefore be anonymous, depends on who is writing.
    const theirs = await writer?.theirs(comment, () => postApi.getCommentInfo(commentId));
    if (!theirs) return;
    const { userId, nickName } = (reply ?? theirs).userInfo;
    // The form lies one step lower than the sheet it covers: 44 pixels over a first sheet, 88 over
    // a sheet that itself lies on another.
    const { published } = writeInCommunity(context, {
      draft: drafts.answer,
      title: "发表回复",
      placeholder: reply && `@${nickName ?? ""}`,
      topOffset: isSubSheet ? 2 * STEP : STEP,
      canBeAnonymous: theirs.isPostOwner === 1 && theirs.isPostAnonymous === 1,
      // An answer to a reply is sent as type 2 with that reply's id. An answer to the comment is
      // type 1, and the comment's own id then fills `replyId`.
      send: (text) =>
        postApi.addReply({
          type: reply ? 2 : 1,
          postId,
          commentId,
          replyId: reply?.replyId ?? commentId,
          ...text,
          replyUserId: userId,
          replyUserName: nickName,
        }),
    });
    if (!(await published)) return;
    // The refresh comes first, so that the scroll ends at a list that has already been loaded
    // anew.
    await frame.controller.refresh();
    await answers.scrollIntoView();
  };
  const controllerOf = (node: ReportableNode, reply: Reply) => {
    const elementId = reply.replyId;
    // The service goes first: if it refuses, the row stays in the list and no deletion is
    // reported.
    const remove = async () => {
      await postApi.deleteReply(postId, commentId, elementId!);
      setItems((items) => items.filter(({ replyId }) => replyId !== elementId));
      node.child(new ReportableData({ element: "deletereviews", elementType: "replyid", elementId })).reportTap();
    };
    // The handlers below stand after the spread so that they replace any of the same name from
    // `commentController`.
    const own = {
      ...commentController(context, comment!, { isInCommunity: true, reply }),
      onTapReply: () => void write(reply),
      onLongTap: () =>
        offerFor(context, reply, { isHost: comment?.isPostOwner === 1, remove, report: () => reportTalk(elementId) }),
    };
    return reportReply(node, reply, own, { isInPost: true });
  };

  // The anchor stands between the comment and the answers; both the effect above and `write`
  // scroll to it.
  const lead = (node: ReportableNode) => (
    <>
      {comment && (
        <CommentItem
          comment={comment}
          fields={FIELDS}
          showDivider={false}
          controller={reportCommentInPost(
            node,
            comment,
            commentController(context, comment, { isInCommunity: true, disabledCommentId: commentId }),
          )}
        />
      )}
      {answers.buildAnchor()}
      {comment && <div className={css.band} />}
    </>
  );
  // `known` is asked before the loaded comment, so a like the store has heard of shows without
  // another load. There is no button until there is a comment.
  const like = comment && (
    <Reportable data={new ReportableData({ element: "likes", elementType: "commentid", elementId: commentId })}>
      {(node) => (
        <LikeButton
          isLiked={known?.isLiked ?? comment.isLike === 1}
          likeCount={known?.likeCount ?? comment.likeCount}
          isLarge
          onLike={(state) => {
            node.reportTap();
            return likes.commentInCommunity(comment, state);
          }}
        />
      )}
    </Reportable>
  );
  const data = { eventType: "P", page: "commentdetail", pageId: commentId } as const;
  return (
    <Reportable data={new ReportableData(data)} isVisibleReporter>
      {(node) => (
        <TalkPage
          title={`${nice(known?.replyCount ?? comment?.replyCount) ?? 0}条回复`}
          isSheet
          footer={
            <FooterInputBtn
              placeholder="回眸一顾，想看你的回复"
              calm={1000}
              onTap={() => void write()}
              actions={like}
            />
          }
        >
          <Scroller {...frame} lead={lead(node)} empty={ScrollerEmpty.normal("给大佬递沙发(づ￣3￣)づ╭❤～")}>
            <LazyList items={items} itemSize={120}>
              {(reply) => (
                <ReplyItem
                  key={reply.replyId}
                  reply={reply}
                  fields={REPLY_FIELDS}
                  controller={controllerOf(node, reply)}
                />
              )}
            </LazyList>
          </Scroller>
        </TalkPage>
      )}
    </Reportable>
  );
});

/** Opens a comment as a sheet. Whoever has it at hand leaves it in `Comment.target` before. */
export const openComment = (context: PageContext, comment: CommentScreenProps) =>
  void openTalkSheet(context, "评论详情", <CommentScreen {...comment} />, comment.isSubSheet ? STEP : 0);
