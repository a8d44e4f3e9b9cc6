import { useLayoutEffect, useState } from "react";
import { Button, type ButtonProps } from "#components/button/button.tsx";
import { Wish } from "#core/store/wish.ts";
import { whoActs } from "#core/user/user.ts";
import { ppx } from "#packages/kt_ui/units.ts";

export type FollowLook = Pick<ButtonProps, "size" | "width">;

interface FollowButtonProps extends FollowLook {
  isFollowed: boolean;
  canUnfollow: boolean;
  /** Makes the change. Fails when it has failed, after telling the reader. */
  onChange: (isFollowed: boolean) => Promise<unknown>;
  /** Told of each tap, also of readers who then don't log in. */
  onTap?: () => void;
}

/** The sign on buttons that add something. */
export const Plus = ({ width = 8 }: { width?: number }) => (
  <svg style={{ width: ppx(width) }} viewBox="0 0 8 8" fill="currentColor" aria-hidden="true">
    <path d="M3 3V1a1 1 0 0 1 2 0v2h2a1 1 0 0 1 0 2H5v2a1 1 0 0 1-2 0V5H1a1 1 0 0 1 0-2h2z" />
  </svg>
);

/** Follows somebody or something at once, for readers who are logged in; others may log in first. */
export function FollowButton(props: FollowButtonProps) {
  const { isFollowed, canUnfollow, onChange, onTap, size = "min", width = ppx(58) } = props;
  const [isShown, setShown] = useState(isFollowed);
  const [wish] = useState(() => new Wish(isFollowed, setShown));
  useLayoutEffect(() => wish.learn(isFollowed), [wish, isFollowed]);

  const tap = async () => {
    onTap?.();
    if (isShown && !canUnfollow) return;
    if (await whoActs()) await wish.want(!isShown, onChange);
  };
  return (
    <Button
      mode={isShown ? "outline" : "linear"}
      skin="primary"
      size={size}
      width={width}
      icon={isShown ? undefined : <Plus width={size === "min" ? 8 : 13} />}
      text={isShown ? "已关注" : "关注"}
      onTap={tap}
    />
  );
}
