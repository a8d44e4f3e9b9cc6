import { observer } from "mobx-react-lite";
import { FollowButton, type FollowLook } from "#components/follow_button/follow_button.tsx";
import { followTag, tagStore } from "../services/tag_store.ts";

interface TagFollowButtonProps extends FollowLook {
  socialTagId: string;
  /** Told once the service has taken it. */
  onChange?: (isFollowed: boolean) => void;
}

/** Follows a tag or a topic, on every page that shows it. */
export const TagFollowButton = observer(function TagFollowButton(props: TagFollowButtonProps) {
  const { socialTagId, onChange, ...look } = props;
  const change = async (isFollowed: boolean) => {
    await followTag(socialTagId, isFollowed);
    onChange?.(isFollowed);
  };
  return (
    <FollowButton
      {...look}
      isFollowed={tagStore.getItem(socialTagId)?.isFollowed ?? false}
      canUnfollow
      onChange={change}
    />
  );
});
