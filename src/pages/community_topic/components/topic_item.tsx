import { observer } from "mobx-react-lite";
import { Avatar } from "#components/avatar/avatar.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { TapArea, TapName } from "#components/link/tap_area.tsx";
import { postStore } from "#components/post_item/post.ts";
import { ExtendedRichText } from "#components/rich_text/rich_text.tsx";
import { DetailTextSpan } from "#components/rich_text/text_span.tsx";
import { hasPage } from "#components/user_info/open_person.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { ZqNavigator } from "#packages/zq_navigator/zq_navigator.ts";
import type { TopicCard, TopicPost } from "#pages/community/services/models/topics.ts";
import { TopicRow } from "../shared/topic_row.tsx";
import css from "./topic_item.module.css";

/** What somebody has posted about the topic. */
function PostCell({ post, onTap }: { post: TopicPost; onTap: () => void }) {
  const navigate = useNavigate();
  const { postId, title, content, userInfo } = post;
  const { userId, nickName, avatar, pendantUrl, membershipImg, membershipImgRatio = 1 } = userInfo;
  const open = () => {
    navigate(`/post/detail/${postId}?anchorComment=false`);
    onTap();
  };
  const openWriter = () => {
    if (hasPage(userInfo)) void ZqNavigator.navigateTo(`/person/${userId}?tab=community`);
  };
  const text = (
    <ExtendedRichText
      className={css.text}
      text={content}
      compact
      maxLines={title ? 2 : 4}
      overflow={<DetailTextSpan />}
      imageMaxWidth={24}
    />
  );
  return (
    <div className={css.post}>
      <button type="button" className={css.writer} onClick={openWriter}>
        <Avatar size={24} avatarUrl={avatar} pendantUrl={pendantUrl} />
        <span className={css.name}>{nickName}</span>
        {membershipImg && <ZqImage src={membershipImg} width={ppx(15 * membershipImgRatio)} height={ppx(15)} />}
      </button>
      <TapArea className={css.body} onTap={open}>
        {title ? (
          <>
            <TapName className={css.title}>{title}</TapName>
            {text}
          </>
        ) : (
          <TapName>{text}</TapName>
        )}
      </TapArea>
    </div>
  );
}

/** A topic, and one of its posts. */
export const TopicItem = observer(function TopicItem({ topic }: { topic: TopicCard }) {
  const navigate = useNavigate();
  const { socialTagId, postInfo } = topic;
  const open = () => navigate(`/community/topic/${socialTagId}`);
  return (
    <div className={css.topic}>
      <Reportable
        data={new ReportableData({ element: "topic", elementType: "topicid", elementId: socialTagId })}
        isVisibleReporter
      >
        {(node) => <TopicRow topic={topic} onTap={node.onTap(open)} />}
      </Reportable>
      {postInfo?.postId && !postStore.getItem(postInfo.postId)?.isDeleted && (
        <Reportable
          data={new ReportableData({ element: "post", elementType: "postid", elementId: postInfo.postId })}
          isVisibleReporter
        >
          {(node) => <PostCell post={postInfo} onTap={() => node.reportTap()} />}
        </Reportable>
      )}
    </div>
  );
});
