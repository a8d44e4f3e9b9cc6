import { type MouseEvent, useLayoutEffect, useState } from "react";
import { Badge } from "#components/badge/badge.tsx";
import { Throttler } from "#components/gesture/throttler.ts";
import { nice } from "#core/format/count.ts";
import { Wish } from "#core/store/wish.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { whoActs } from "#core/user/user.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./like_button.module.css";
import { useLikeAnimation } from "./like_container.tsx";

/** A like after a tap. */
export interface LikeState {
  isLiked: boolean;
  likeCount?: number;
}

interface LikeButtonProps extends LikeState {
  /** Sends the like. Fails when it has failed, after telling the reader: the button then goes back. */
  onLike?: (state: LikeState) => Promise<unknown> | undefined;
  /** Stands in the place of no likes. */
  likeTip?: string;
  /** As in the bar at the bottom of a page. */
  isLarge?: boolean;
}

/** The least time between two taps that count, in milliseconds. */
const CALM = 1000;

/** Likes something at once, for readers who are logged in; others may log in first. */
export function LikeButton({ isLiked, likeCount, onLike, likeTip = "点赞", isLarge = false }: LikeButtonProps) {
  const [isShownLiked, setShownLiked] = useState(isLiked);
  const [wish] = useState(() => new Wish(isLiked, setShownLiked));
  const [throttler] = useState(() => new Throttler(CALM));
  const animate = useLikeAnimation();
  useLayoutEffect(() => wish.learn(isLiked), [wish, isLiked]);

  /** The count comes with what is known, and the reader's own like with the tap. */
  const countFor = (isOn: boolean) =>
    likeCount === undefined ? undefined : Math.max(0, likeCount + Number(isOn) - Number(isLiked));
  const tap = async () => {
    if (!(await whoActs())) return;
    if (!isShownLiked) animate?.();
    await wish.want(!isShownLiked, async (isOn) => onLike?.({ isLiked: isOn, likeCount: countFor(isOn) }));
  };
  const count = nice(countFor(isShownLiked));
  return (
    <button
      type="button"
      className={isLarge ? css.large : css.normal}
      aria-label={`点赞 ${count ?? ""}`}
      aria-pressed={isShownLiked}
      onClick={(event: MouseEvent) => {
        event.stopPropagation(); // the card under the button leads elsewhere
        throttler.run(() => void tap());
      }}
    >
      {isLarge ? (
        <Badge type="Num" text={count} offset={[ppx(18), ppx(-12)]}>
          <SvgIcon
            name={`resources/icons/post_${isShownLiked ? "liked" : "unliked"}.svg`}
            width={ppx(20)}
            height={ppx(16)}
          />
        </Badge>
      ) : (
        <>
          <SvgIcon
            name={`resources/icons/heart_${isShownLiked ? "fill" : "empty"}.svg`}
            width={ppx(14)}
            height={ppx(12)}
          />
          <span>{count ?? likeTip}</span>
        </>
      )}
    </button>
  );
}
