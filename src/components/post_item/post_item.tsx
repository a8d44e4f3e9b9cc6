/*
 * Draws a post, either as a tappable card or whole on its own page. `PostItem` picks between the
 * two and hands its props to `Body`, which lays out the writer, text, pictures, video, topics and
 * first comment. The flags in `fields` decide what appears and where, and taps go to the handlers
 * of `controller`. A controller marked `isReported` also swaps the follow button and the topics
 * for the kinds that report themselves.
 */
import { observer } from "mobx-react-lite";
import { SubCommentItem } from "#components/comment/comment_item.tsx";
import { commentController } from "#components/comment/controller.ts";
import { FollowAuthorButton } from "#components/follow_button/follow_author_button.tsx";
import { LikeContainer } from "#components/like_button/like_container.tsx";
import { TapArea, TapName } from "#components/link/tap_area.tsx";
import { ExtendedRichText } from "#components/rich_text/rich_text.tsx";
import { DetailTextSpan } from "#components/rich_text/text_span.tsx";
import { UserInfo } from "#components/user_info/user_info.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { ImgGrid } from "./img_grid.tsx";
import { type Post, postStore } from "./post.ts";
import { PostButtons } from "./post_buttons.tsx";
import type { PostController } from "./post_controller.ts";
import css from "./post_item.module.css";
import { ReportedFollowButton, ReportedTagItem } from "./post_reports.tsx";
import { TagItem } from "./tag_item.tsx";
import { ThumbnailVideo } from "./thumbnail_video.tsx";

/** What a card shows, and how. */
export interface PostFields {
  /** The writer stands above the text, and the buttons beside the topics. */
  userInHead?: boolean;
  /** When, at the end of the writer's line. */
  createTime?: boolean;
  /** Authors can be followed. */
  follow?: boolean;
  /** The whole post, as its own page shows it. */
  detail?: boolean;
  /** The first comment. */
  comment?: boolean;
  /** Says that it is pinned. */
  top?: boolean;
}

interface PostItemProps {
  post: Post;
  fields?: PostFields;
  /** Without it taps do nothing. */
  controller?: PostController;
}

const MARKS = { expLevel: true, fansLevel: true, membership: true, author: true };
const COMMENT_FIELDS = { ...MARKS, hotTip: true };
const SHOWN_TAGS = 2;

function Writer({ post, fields = {}, controller }: PostItemProps) {
  const { userInfo, isOwn, createTimeText } = post;
  const { detail, createTime, follow } = fields;
  const FollowButton = controller?.isReported ? ReportedFollowButton : FollowAuthorButton;
  // Holds the author's id, not a boolean, once the conditions are met, so that it can be passed on
  // as `authorId`. An author without an id gets no button.
  const canFollow = follow && userInfo.isAuthor === 1 && isOwn !== 1 && userInfo.authorId;
  // On a card the time takes this place ahead of the button. With `detail` the time becomes the
  // subtitle, whatever `createTime` says, and the place is free for the button.
  const trailing =
    !detail && createTime ? (
      <span className={css.time}>{createTimeText}</span>
    ) : (
      canFollow && (
        <FollowButton
          authorId={canFollow}
          userId={userInfo.userId}
          isFollowed={userInfo.isFollowed === 1}
          canUnfollow={false}
        />
      )
    );
  return (
    <UserInfo
      user={userInfo}
      size={detail ? "lg" : undefined}
      subTitle={detail && createTimeText}
      fields={MARKS}
      trailing={trailing}
      onTap={controller?.onTapUser}
    />
  );
}

function Tags({ post: { socialTagList }, fields = {}, controller }: PostItemProps) {
  if (!socialTagList.length) return null;
  // Of three topics a card shows the first two; `slice` copies, so the post keeps its full list.
  const shown = fields.detail ? socialTagList : socialTagList.slice(0, SHOWN_TAGS);
  const Item = controller?.isReported ? ReportedTagItem : TagItem;
  return (
    <div className={fields.detail ? css.allTags : css.tags}>
      {shown.map((tag) => (
        <Item key={tag.socialTagId} tag={tag} onTap={controller?.onTapTag} />
      ))}
    </div>
  );
}

/**
 * With `detail` the topics follow the text and media, and there is no foot, hence no buttons. On a
 * card the writer and the topics trade places: `feed` has the topics under the text and the writer
 * in the foot, `user` has the writer on top and the topics in the foot.
 */
function Body(props: PostItemProps) {
  const { post, fields = {}, controller } = props;
  const { userInHead, detail } = fields;
  const title = post.title && <span className={css.title}>{post.title}</span>;
  const buttons = <PostButtons post={post} controller={controller} />;
  return (
    <div className={css.body}>
      {userInHead && <Writer {...props} />}
      {title && (detail ? title : <TapName>{title}</TapName>)}
      <ExtendedRichText
        className={css.text}
        text={post.content}
        compact={!detail}
        maxLines={detail ? undefined : 4}
        overflow={<DetailTextSpan />}
        imageMaxWidth={detail ? 72 : 24}
        bookColor="var(--primary1)"
        onTapBook={controller?.onBook}
      />
      {post.imgList.length > 0 && <ImgGrid images={post.imgList} limited={!detail} />}
      {post.isVideo === 1 && (
        <ThumbnailVideo
          video={post.videoInfo}
          forceAutoPlay={detail}
          onTap={controller?.onTapVideo}
          onProgress={controller?.onVideoProgress}
        />
      )}
      {(detail || !userInHead) && <Tags {...props} />}
      {!detail && (
        <div className={css.foot}>
          {userInHead ? <Tags {...props} /> : <Writer {...props} />}
          {buttons}
        </div>
      )}
      {fields.comment && post.commentList[0] && <FirstComment {...props} />}
    </div>
  );
}

/**
 * A component of its own because it calls a hook, which `Body` may not do under a condition. It
 * needs a post with a comment: `Body` checks `commentList[0]` first, and each `!` below relies on
 * that.
 */
function FirstComment({ post, controller }: PostItemProps) {
  const context = usePageContext();
  const [comment] = post.commentList;
  // `onTapSubComment` comes from the post's controller instead. The later key wins even when it is
  // undefined, so a handler of that name in `own` is not used.
  const own = commentController(context, comment!, { isInCommunity: true });
  return (
    <SubCommentItem
      comment={comment!}
      fields={COMMENT_FIELDS}
      controller={{ ...own, onTapSubComment: controller?.onTapSubComment }}
    />
  );
}

/** A post in a feed, or whole on its own page. It goes from every list as soon as it is deleted. */
export const PostItem = observer(function PostItem(props: PostItemProps) {
  const { post, fields = {}, controller } = props;
  // Asks the shared store, not the `post` passed in, so a deletion made elsewhere counts here too.
  // A post the store does not know is shown.
  if (postStore.getItem(post.postId)?.isDeleted) return null;
  // Returns before the card's frame, so a whole post has no tap of its own and ignores `top`.
  if (fields.detail) return <Body {...props} />;
  return (
    <LikeContainer className={css.card}>
      <TapArea onTap={controller?.onTap}>
        {fields.top && post.isTop === 1 && <p className={css.top}>置顶</p>}
        <Body {...props} />
      </TapArea>
    </LikeContainer>
  );
});

/** The looks that several pages use. */
export const POST_FIELDS = {
  feed: { comment: true },
  recommended: { comment: true, top: true },
  page: { userInHead: true, follow: true, detail: true },
  author: { userInHead: true, follow: true, comment: true },
  user: { userInHead: true, createTime: true, comment: true },
} satisfies Record<string, PostFields>;
