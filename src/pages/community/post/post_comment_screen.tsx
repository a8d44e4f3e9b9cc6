/*
 * Shows one comment with its answers in a sheet, leaving the comment itself to `useSubject` and
 * the list to `useReplies`. The two meet in the first page, whose request for answers goes through
 * `loadWith`; later pages skip it. Writing goes through `answer`, which yields whether something
 * was published, and then `showAnew` brings the list up to date. Likes, the count of answers and
 * deletion are taken from `commentStore` where it has them, otherwise likes and count come from
 * the loaded comment.
 */
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { Comment } from "#components/comment/comment.ts";
import { fieldsOf } from "#components/comment/comment_fields.ts";
import { CommentItem } from "#components/comment/comment_item.tsx";
import { commentController } from "#components/comment/controller.ts";
import { FooterInputBtn } from "#components/comment/footer_input_btn.tsx";
import { likes } from "#components/comment/likes.ts";
import { useReplies } from "#components/comment/lists.ts";
import type { Reply } from "#components/comment/reply.ts";
import { ReplyItem } from "#components/comment/reply_item.tsx";
import { reportCommentInPost, reportReply } from "#components/comment/reports.ts";
import { commentStore } from "#components/comment/store.ts";
import { postStore } from "#components/post_item/post.ts";
import { emptyUnderHead } from "#components/scroller/empty_under_head.tsx";
import { LazyList, Scroller, ScrollerEmpty } from "#components/scroller/scroller.tsx";
import { niceOrNone } from "#core/format/count.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import type { ReportableNode } from "#packages/reportable/reportable_node.ts";
import { type PageContext, usePageContext } from "#toolkit/page_context.ts";
import { drafts } from "../services/drafts.ts";
import { postApi } from "../services/post_api.ts";
import { LikeInBar } from "./like_in_bar.tsx";
import { offerInCommunity } from "./offer_in_community.ts";
import css from "./post_comment_screen.module.css";
import { Deleted, openTalkSheet, TalkPage } from "./talk_page.tsx";
import { useSubject } from "./use_subject.ts";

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
 * Handed to `useSubject` as the code that means the comment no longer exists.
 */
const COMMENT_GONE = -45002;
/** Between the status bar and a sheet that lies on another sheet, in pixels. */
const STEP = 44;

interface PostCommentScreenProps {
  postId: string;
  commentId: string;
  /** The answer to begin with. */
  replyId?: string;
  /** It lies on another sheet. */
  isSubSheet?: boolean;
}

/** A comment on a post with its answers. */
const PostCommentScreen = observer(function PostCommentScreen(props: PostCommentScreenProps) {
  const { postId, commentId, replyId, isSubSheet = false } = props;
  const context = usePageContext();
  // `subject` may be undefined, so the drawing code below checks for it before using it.
  const {
    subject: comment,
    loadWith,
    answer,
  } = useSubject({
    // Supplies a comment that the opener has left behind, so there can be something to draw before
    // `load` has answered.
    shown: () => Comment.getTarget(commentId),
    load: () => postApi.getCommentInfo(commentId),
    goneCode: COMMENT_GONE,
    // Drops the comment's entry from the store as well, which other parts of the app may be
    // reading.
    onGone: () => commentStore.delete(commentId),
  });
  // For page 1 the request for answers is already under way when `loadWith` receives its promise,
  // so it does not wait for the comment. `replyId` is sent with that page and no later one.
  const { frame, items, first, anchor, goToAnchor, showAnew } = useReplies(async (request) =>
    request.pageIndex > 1
      ? postApi.getReplyList(commentId, request.pageIndex)
      : loadWith(postApi.getReplyList(commentId, 1, replyId), request),
  );
  const isLoaded = !!first;
  // Tied to `isLoaded` alone, so that loading further answers does not move the reader. The jump
  // is made just for a sheet opened at a particular answer.
  useEffect(() => {
    if (isLoaded && replyId) void goToAnchor();
  }, [isLoaded]);

  // These returns must stay below the hooks, whose order React expects to be the same in each
  // render.
  if (postStore.getItem(postId)?.isDeleted) return <Deleted title="0条回复" isSheet text="该帖子已删除" />;
  const known = commentStore.getItem(commentId);
  if (known?.isDeleted) return <Deleted title="0条回复" isSheet text="该评论已删除" />;

  // Called without an argument it answers the comment, with one it answers that reply.
  const write = async (reply?: Reply) => {
    // The callback's `comment` deliberately hides the outer one: addressee and anonymity are
    // worked out from the comment that `answer` passes in.
    const isPublished = await answer((comment) => {
      // The answer is addressed to the writer of the reply, or to the comment's writer when no
      // reply was given.
      const { userId, nickName } = (reply ?? comment).userInfo;
      return {
        draft: drafts.answer(),
        title: "发表回复",
        placeholder: reply && `@${nickName ?? ""}`,
        topOffset: isSubSheet ? 2 * STEP : STEP,
        canBeAnonymous: comment.isPostOwner === 1 && comment.isPostAnonymous === 1,
        // Type 2 carries the id of the reply that is answered. Type 1 answers the comment, whose
        // own id then stands in `replyId`.
        send: (text) =>
          postApi.addReply({
            type: reply ? 2 : 1,
            postId,
            commentId,
            replyId: reply?.replyId ?? commentId,
            ...text,
            replyUserId: userId ?? null,
            replyUserName: nickName ?? null,
          }),
      };
    });
    // When nothing was published the list is left as it is, at the place where the reader was.
    if (isPublished) await showAnew();
  };
  const controllerOf = (node: ReportableNode, reply: Reply) => {
    const { replyId = "" } = reply;
    // Spread first, so that the two handlers after it win over any of the same name.
    const own = {
      ...commentController(context, comment!, { isInCommunity: true, reply }),
      onTapReply: () => void write(reply),
      onLongTap: () =>
        offerInCommunity(context, reply, {
          id: replyId,
          elementType: "replyid",
          isHost: comment?.isPostOwner === 1,
          // Just the request. `offerInCommunity` awaits it and reports the deletion afterwards, so
          // a refused deletion is not reported.
          remove: () => postApi.deleteReply(postId, commentId, replyId),
          node,
        }),
    };
    return reportReply(node, reply, own, { isInPost: true });
  };

  // With a comment on show, the words for an empty list have to fit under it; without one they
  // have the list to themselves.
  const emptyWith = comment ? emptyUnderHead : ScrollerEmpty.normal;
  // The anchor comes after the comment and before the band, so `goToAnchor` leads to where the
  // answers begin.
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
      {anchor}
      {comment && <div className={css.band} />}
    </>
  );
  // `words` is the comment as loaded and `known` what the store has; the button prefers the
  // latter.
  const like = comment && (
    <LikeInBar
      elementType="commentid"
      id={commentId}
      words={comment}
      known={known}
      onLike={(state) => likes.commentInCommunity(comment, state)}
    />
  );
  const data = { eventType: "P", page: "commentdetail", pageId: commentId } as const;
  // The footer waits for the comment, since both answering and liking need it. The title can be
  // drawn earlier, from the store's count if there is one.
  return (
    <Reportable data={new ReportableData(data)} isVisibleReporter>
      {(node) => (
        <TalkPage
          title={`${niceOrNone(known?.replyCount ?? comment?.replyCount)}条回复`}
          isSheet
          footer={
            comment && (
              <FooterInputBtn
                isPill
                placeholder="回眸一顾，想看你的回复"
                calm={1000}
                onTap={() => void write()}
                actions={like}
              />
            )
          }
        >
          <Scroller {...frame} lead={lead(node)} empty={emptyWith("给大佬递沙发(づ￣3￣)づ╭❤～")}>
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
export const openComment = (context: PageContext, comment: PostCommentScreenProps) =>
  void openTalkSheet(context, "评论详情", <PostCommentScreen {...comment} />, comment.isSubSheet ? STEP : 0);
