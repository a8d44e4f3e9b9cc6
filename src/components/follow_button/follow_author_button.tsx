import { observer } from "mobx-react-lite";
import { authorStore, followAuthor } from "./authors.ts";
import { FollowButton, type FollowLook } from "./follow_button.tsx";

export interface FollowAuthorButtonProps extends FollowLook {
  authorId: string;
  /** The author as a person: their own page follows too. */
  userId?: string;
  /** What the page has been told; what another page has changed since wins. */
  isFollowed: boolean;
  canUnfollow?: boolean;
  /** Told once the service has taken it. */
  onChange?: (isFollowed: boolean) => void;
}

/** Follows an author, on every page that shows them. */
export const FollowAuthorButton = observer(function FollowAuthorButton(props: FollowAuthorButtonProps) {
  const { authorId, userId, isFollowed, canUnfollow = true, onChange, ...look } = props;
  return (
    <FollowButton
      {...look}
      isFollowed={authorStore.getItem(authorId)?.isFollowed ?? isFollowed}
      canUnfollow={canUnfollow}
      onChange={async (isFollowed) => {
        await followAuthor(authorId, isFollowed, userId);
        onChange?.(isFollowed);
      }}
    />
  );
});
