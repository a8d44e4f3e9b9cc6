import { observer } from "mobx-react-lite";
import { type MouseEvent, useEffect, useLayoutEffect, useRef, useState } from "react";
import { useLikeAnimation } from "#components/like_button/like_container.tsx";
import { Post, postStore } from "#components/post_item/post.ts";
import { likePost } from "#components/post_item/post_controller.ts";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { AmountUtils } from "#core/format/amount_utils.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Wish } from "#core/store/wish.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { whoActs, whoWrites } from "#core/user/user.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { openPostSheet } from "../post/post_screen.tsx";
import { sharePost } from "../post/share_button.tsx";
import { canPostVideos } from "../services/common_config.ts";
import { VideoFeedBookInfo } from "./book_info.tsx";
import css from "./interaction_view.module.css";
import { VideoFeedSocialChannelIcon } from "./social_channel_icon.tsx";

/** Taps closer than this are one double tap, as for the player below. */
const DOUBLE_TAP = 280;

/** The reader's like, for the button and for double taps. */
function useLike(post: Post) {
  const known = postStore.getItem(post.postId);
  const isLiked = known?.isLiked ?? post.isLike === 1;
  const likeCount = known?.likeCount ?? post.likeCount;
  const animate = useLikeAnimation();
  const [isShown, setShown] = useState(isLiked);
  const now = useRef(isLiked);
  const [wish] = useState(
    () =>
      new Wish(isLiked, (isOn) => {
        now.current = isOn;
        setShown(isOn);
      }),
  );
  useLayoutEffect(() => wish.learn(isLiked), [wish, isLiked]);

  const countFor = (isOn: boolean) => Math.max(0, likeCount + Number(isOn) - Number(isLiked));
  const turn = async ({ canUnlike }: { canUnlike: boolean }) => {
    const wasOn = now.current;
    if (!(await whoActs())) return;
    if (!wasOn || !canUnlike) animate?.();
    if (wasOn && !canUnlike) return;
    await wish.want(!wasOn, (isOn) => likePost(post, { isLiked: isOn, likeCount: countFor(isOn) }));
  };
  return { isLiked: isShown, likeCount: countFor(isShown), turn };
}

/** What lies on a video: who posted it and about which book, and what to do with it. */
export const VideoFeedInteractionView = observer(function VideoFeedInteractionView({ post }: { post: Post }) {
  const context = usePageContext();
  const navigate = useNavigate();
  const { postId = "", videoInfo } = post;
  const like = useLike(post);
  const [canMakeOne, setCanMakeOne] = useState(false);
  const lastTap = useRef(0);
  useEffect(() => void canPostVideos().then(setCanMakeOne), []);

  const tap = ({ target, timeStamp }: MouseEvent) => {
    if ((target as Element).closest("button, a, [role=link]")) return;
    const isDouble = timeStamp - lastTap.current < DOUBLE_TAP;
    lastTap.current = isDouble ? 0 : timeStamp;
    if (!isDouble) return;
    BIReport.report("videopost", "A", { pdid: postId, uiName: "likes", dt: "doubleclick" });
    void like.turn({ canUnlike: false });
  };
  const openComments = () => {
    Post.target = post;
    void openPostSheet(context, postId);
  };
  const makeTheSame = async () => {
    if (!(await whoWrites({ withKeyboard: false }))) return;
    navigate(`/video/make?vid=${videoInfo.id ?? ""}`);
  };
  const commentCount = postStore.getItem(postId)?.commentCount ?? post.commentCount;
  return (
    <Reportable data={new ReportableData({ page: "videopost", pageId: postId })}>
      {/* biome-ignore lint/a11y: the button does the same */}
      <div className={css.view} onClick={tap}>
        <div className={css.top} />
        <div className={css.bottom}>
          <VideoFeedBookInfo post={post} />
          <div className={css.buttons}>
            <VideoFeedSocialChannelIcon
              text={AmountUtils.valueToNumberStringOfLike(like.likeCount)}
              label="点赞"
              isPressed={like.isLiked}
              image={`resources/imgs/video_like${like.isLiked ? "_selected" : ""}.png`}
              data={{ element: "likes", elementType: "button" }}
              onTap={() => void like.turn({ canUnlike: true })}
            />
            <VideoFeedSocialChannelIcon
              text={AmountUtils.valueToNumberStringOfComment(commentCount)}
              label="评论"
              image="resources/imgs/video_comment.png"
              data={{ element: "comments" }}
              onTap={openComments}
            />
            <VideoFeedSocialChannelIcon
              text="分享"
              label="分享"
              image="resources/imgs/video_share.png"
              data={{ element: "share" }}
              onTap={() => sharePost(context, post)}
            />
            {canMakeOne && (
              <Reportable data={new ReportableData({ element: "writevideopost" })}>
                {(node) => (
                  <button type="button" className={css.make} onClick={node.onTap(() => void makeTheSame())}>
                    制作同款
                  </button>
                )}
              </Reportable>
            )}
          </div>
        </div>
      </div>
    </Reportable>
  );
});
