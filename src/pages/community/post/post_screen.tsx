/*
 * Shows a post and its comments, as a full page or as a sheet holding the comments alone.
 * `useSubject` holds the post and `useComments` the list; they meet in the first request, which
 * can bring both. Drawing starts from `Post.getTarget`, and the store then supplies the live
 * comment count and the deleted mark. Writing goes through `answer` and reloads the list
 * afterwards, while taps on a comment open its own screen. `openPostSheet` wraps the same
 * component for use over another page.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import { AnchorController } from "#components/anchor/anchor.tsx";
import { Comment } from "#components/comment/comment.ts";
import { fieldsOf } from "#components/comment/comment_fields.ts";
import { CommentItem } from "#components/comment/comment_item.tsx";
import { commentController } from "#components/comment/controller.ts";
import { useComments } from "#components/comment/lists.ts";
import type { Reply } from "#components/comment/reply.ts";
import { reportCommentInPost } from "#components/comment/reports.ts";
import { Post, postStore } from "#components/post_item/post.ts";
import { postController } from "#components/post_item/post_controller.ts";
import { POST_FIELDS, PostItem } from "#components/post_item/post_item.tsx";
import { emptyUnderHead } from "#components/scroller/empty_under_head.tsx";
import { LazyList, Scroller, ScrollerEmpty } from "#components/scroller/scroller.tsx";
import { niceOrNone } from "#core/format/count.ts";
import { useMonitorPage } from "#core/http/monitor/monitor_page.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import type { ReportableNode } from "#packages/reportable/reportable_node.ts";
import { type PageContext, usePageContext } from "#toolkit/page_context.ts";
import { drafts } from "../services/drafts.ts";
import { postApi } from "../services/post_api.ts";
import { offerInCommunity } from "./offer_in_community.ts";
import { openComment } from "./post_comment_screen.tsx";
import { PostFooter } from "./post_footer.tsx";
import css from "./post_screen.module.css";
import { ShareButton } from "./share_button.tsx";
import { Deleted, openTalkSheet, TalkPage } from "./talk_page.tsx";
import { useSubject } from "./use_subject.ts";

const FIELDS = fieldsOf(
  "membership",
  "author",
  "expLevel",
  "fansLevel",
  "reply",
  "like",
  "level",
  "subReply",
  "decorateBg",
);
const REPLY_FIELDS = fieldsOf("author", "expLevel", "fansLevel");
const POST_GONE = -45001;
const COMMENT_AFTER = 500;

interface PostScreenProps {
  postId: string;
  /** Only what is said below the post, over another page. */
  isSheet?: boolean;
  /** Begins at the comments. */
  anchorComment?: string;
  /** A comment to open, and an answer in it. */
  commentId?: string;
  currentReplyId?: string;
}

/** A post with its comments. It shows at once what the page before knew of it. */
const PostScreen = observer(function PostScreen(props: PostScreenProps) {
  const { postId, isSheet = false, anchorComment, commentId, currentReplyId } = props;
  const context = usePageContext();
  const timing = useMonitorPage();
  const [top] = useState(() => new AnchorController());
  const isAtTalk = useRef(false);
  const {
    subject: post,
    loadWith,
    answer,
  } = useSubject({
    shown: () => Post.getTarget(postId),
    load: () => postApi.getPostInfo(postId),
    goneCode: POST_GONE,
    // The mark in the store makes this screen draw `Deleted` at once, while `useSubject` closes
    // the page a second later.
    onGone: () => postStore.update(postId, { isDeleted: true }),
  });
  const { frame, items, first, anchor, goToAnchor, showAnew } = useComments(async (request) => {
    // Asked for before `loadWith` starts on the post, so both requests run side by side instead of
    // one after the other.
    const page = postApi.getCommentList(postId, request.pageIndex);
    // Page 2 and later bring comments alone. Page 1 also loads the post, even if an earlier copy
    // is on show, so that the copy is replaced. A sheet that already has its post skips this; one
    // opened without it does not.
    return request.pageIndex > 1 || (isSheet && post) ? page : loadWith(page, request);
  });
  useEffect(() => {
    if (post && !isSheet) timing?.report(true, { isLocalCache: true }); // the page's time ends with the first report
  }, [post, isSheet, timing]);
  const isLoaded = !!first;
  // Depends on `isLoaded` alone, so further pages of comments neither scroll the reader again nor
  // reopen the comment.
  useEffect(() => {
    if (!isLoaded) return;
    // The value is text, not a boolean: "true" and "0" both go to the comments, and the word
    // "false" does not.
    if (anchorComment !== undefined && anchorComment !== "false") {
      // Tells `toggle` that the page is already at the comments, so the first tap on the footer's
      // button leads back to the top.
      isAtTalk.current = true;
      void goToAnchor();
    }
    if (!commentId) return;
    const timer = setTimeout(() => openComment(context, { commentId, postId, replyId: currentReplyId }), COMMENT_AFTER);
    // If the page goes within the 500 ms, the comment is not opened over whatever came next.
    return () => clearTimeout(timer);
  }, [isLoaded]);

  // Has to stay below the hooks: returning earlier for a deleted post would change how many hooks
  // run between two draws, which React does not allow.
  const known = postStore.getItem(postId);
  if (known?.isDeleted) return <Deleted title="帖子详情" isSheet={isSheet} text="该帖子已删除" />;
  const commentCount = niceOrNone(known?.commentCount ?? post?.commentCount);

  const write = async () => {
    // The fields come from the post that `answer` hands over for the writer, not from `post` as
    // drawn here. `answer` gives false while no post is loaded.
    const isPublished = await answer(({ isOwn, isAnonymous, userInfo: { userId, nickName } }) => ({
      draft: drafts.comment(),
      title: "发表评论",
      canBeAnonymous: isOwn === 1 && isAnonymous === 1,
      isBlocking: true,
      send: (text) =>
        postApi.addComment({ postId, ...text, replyUserId: userId ?? null, replyUserName: nickName ?? null }),
    }));
    // A sheet that was closed without publishing leaves the list and the reader's place in it
    // alone.
    if (isPublished) await showAnew();
  };
  const toggle = () => {
    // The ref remembers the last jump, not where the reader has scrolled by hand. Nothing drawn
    // depends on it, so it needs no state.
    void (isAtTalk.current ? top.scrollIntoView({ duration: 0 }) : goToAnchor({ duration: 0 }));
    isAtTalk.current = !isAtTalk.current;
  };
  const controllerOf = (node: ReportableNode, comment: Comment) => {
    const { commentId = "" } = comment;
    const open = (reply?: Reply) => {
      // Left before the opening, as `openPostSheet` asks it of `Post.target`.
      Comment.target = comment;
      openComment(context, { commentId, postId, replyId: reply?.replyId, isSubSheet: isSheet });
    };
    return reportCommentInPost(node, comment, {
      ...commentController(context, comment, { isInCommunity: true }),
      // These handlers stand after the spread, so they win over any of the same name from
      // `commentController`. `onTap` and `onTapReply` drop their arguments, since `open` would
      // take the first one for a reply; `onTapSubReply` passes its reply on.
      onTap: () => open(),
      onTapReply: () => open(),
      onTapSubReply: open,
      onLongTap: () =>
        offerInCommunity(context, comment, {
          id: commentId,
          elementType: "commentid",
          isHost: post?.isOwn === 1,
          remove: () => postApi.deleteComment(postId, commentId),
          node,
        }),
    });
  };

  // The variant for a list under a head is used once the post stands above the comments. A sheet
  // has no lead, and a page without its post has nothing to show there yet.
  const emptyWith = post && !isSheet ? emptyUnderHead : ScrollerEmpty.normal;
  // Holds both targets of `toggle`: the top anchor before the post and the list's anchor after it.
  // A sheet has neither, which is why its footer gets no `onToggle`.
  const lead = !isSheet && (
    <>
      {top.buildAnchor()}
      {post && <PostItem post={post} fields={POST_FIELDS.page} controller={postController(context, post)} />}
      {anchor}
      {post && <h2 className={css.title}>帖子评论</h2>}
    </>
  );
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "postdetail", pageId: postId })} isVisibleReporter>
      {(node) => (
        <TalkPage
          title={isSheet ? `${commentCount}条评论` : "帖子详情"}
          isSheet={isSheet}
          trailing={<ShareButton post={post} />}
          footer={<PostFooter post={post} onWrite={() => void write()} onToggle={isSheet ? undefined : toggle} />}
        >
          <Scroller {...frame} lead={lead} empty={emptyWith("给大佬递沙发(づ￣3￣)づ╭❤～")}>
            <LazyList items={items} itemSize={150}>
              {(comment) => (
                <CommentItem
                  key={comment.commentId}
                  comment={comment}
                  fields={FIELDS}
                  replyFields={REPLY_FIELDS}
                  controller={controllerOf(node, comment)}
                />
              )}
            </LazyList>
          </Scroller>
        </TalkPage>
      )}
    </Reportable>
  );
});
export default PostScreen;

/** Opens what is said below a post as a sheet. Whoever has the post at hand leaves it in `Post.target` before. */
export const openPostSheet = (context: PageContext, postId: string) =>
  openTalkSheet(context, "评论", <PostScreen postId={postId} isSheet />);
