import { observer } from "mobx-react-lite";
import { Avatar } from "#components/avatar/avatar.tsx";
import { BaseStore } from "#core/store/base_store.ts";
import type { User } from "./user.ts";

/**
 * The frames that readers have put on or taken off since, the same whoever reads: they show on what was written and loaded
 * before, too.
 */
export const wornFrames = new BaseStore<{ id: string; url: string }>();

interface UserAvatarProps {
  user: User;
  size: number;
}

/** The head of whoever wrote something. */
export const UserAvatar = observer(({ user, size }: UserAvatarProps) => (
  <Avatar size={size} avatarUrl={user.avatar} pendantUrl={wornFrames.getItem(user.userId)?.url ?? user.pendantUrl} />
));
