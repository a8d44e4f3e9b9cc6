/*
 * Builds the bar at the foot of a post's page or sheet. The whole bar is a field that calls
 * `onWrite`, and beside it sit a comment button with a count and the like control. Figures come
 * from the shared post store where it has the post, otherwise from the `post` prop, and a like
 * goes out through `likePost`.
 */
import { observer } from "mobx-react-lite";
import { Badge } from "#components/badge/badge.tsx";
import { FooterInputBtn } from "#components/comment/footer_input_btn.tsx";
import { ThrottleGestureDetector } from "#components/gesture/throttle_gesture_detector.tsx";
import { type Post, postStore } from "#components/post_item/post.ts";
import { likePost } from "#components/post_item/post_controller.ts";
import { nice } from "#core/format/count.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { LikeInBar } from "./like_in_bar.tsx";
import css from "./post_footer.module.css";

interface PostFooterProps {
  /** Absent until it is known. */
  post?: Post;
  onWrite: () => void;
  /** Goes to the comments and back. Absent: there is nothing else. */
  onToggle?: () => void;
}

/** The bar below a post: to write, to see the comments, and to like it. */
export const PostFooter = observer(function PostFooter({ post, onWrite, onToggle }: PostFooterProps) {
  // Read during the draw, so `observer` can follow the store's entry. If the store says 12
  // comments and the prop still says 11, the badge shows 12; the prop counts only while the store
  // has no number.
  const known = postStore.getItem(post?.postId);
  if (!post) return null; // nobody can answer it yet
  const elementId = post.postId;
  const actions = (
    <>
      {onToggle && (
        <Reportable data={new ReportableData({ element: "reply", elementType: "writecomment", elementId })}>
          {(node) => (
            <ThrottleGestureDetector
              milliseconds={100}
              onTap={node.onTap(onToggle)}
              label="看评论"
              className={css.comments}
            >
              <Badge type="Num" text={nice(known?.commentCount ?? post.commentCount)} offset={[ppx(18), ppx(-11)]}>
                <SvgIcon name="resources/icons/post_chat.svg" width={ppx(20)} height={ppx(18)} />
              </Badge>
            </ThrottleGestureDetector>
          )}
        </Reportable>
      )}
      <LikeInBar
        elementType="postid"
        id={elementId}
        words={post}
        known={known}
        onLike={(state) => likePost(post, state)}
      />
    </>
  );
  // Without `onToggle` the comment button is missing, but the like control stays.
  return <FooterInputBtn isPill placeholder="回眸一顾，想看你的回复" onTap={onWrite} actions={actions} />;
});
