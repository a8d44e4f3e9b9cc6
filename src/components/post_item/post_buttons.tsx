/*
 * Draws the like and comment buttons of a post. Their numbers come from the shared store where it
 * knows the post, and otherwise from the post itself, so a like on one card shows on the others.
 * Taps go to the controller, and without one they do nothing.
 */
import { observer } from "mobx-react-lite";
import type { MouseEvent } from "react";
import { LikeButton } from "#components/like_button/like_button.tsx";
import { nice } from "#core/format/count.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { type Post, postStore } from "./post.ts";
import type { PostController } from "./post_controller.ts";
import css from "./post_item.module.css";

/** How many like a post and how many have commented on it, as every page knows it. */
export const PostButtons = observer(function PostButtons(props: { post: Post; controller?: PostController }) {
  const { post, controller } = props;
  const known = postStore.getItem(post.postId);
  const comment = (event: MouseEvent) => {
    event.stopPropagation(); // the card below it leads elsewhere
    controller?.onComment?.();
  };
  // `??` lets a known count of 0 win over the post's older one. Where `nice` gives nothing, the
  // button shows a word instead of a number.
  const count = nice(known?.commentCount ?? post.commentCount);
  return (
    <div className={css.buttons}>
      <LikeButton
        isLiked={known?.isLiked ?? post.isLike === 1}
        likeCount={known?.likeCount ?? post.likeCount}
        onLike={controller?.onLike}
      />
      <button type="button" className={css.comments} aria-label={`评论 ${count ?? ""}`} onClick={comment}>
        <SvgIcon name="resources/icons/chat.svg" width={ppx(14)} height={ppx(12)} />
        {count ?? "评论"}
      </button>
    </div>
  );
});
