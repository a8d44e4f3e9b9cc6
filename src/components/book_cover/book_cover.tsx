import type { SyntheticEvent } from "react";
import { CornerTag } from "#components/tag/corner_tag.tsx";
import { asset } from "#core/asset.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./book_cover.module.css";
import { getUrl, useCoverUrl } from "./cover_address.ts";
import { MemberFreeBadge, PinnedMark, RankMark } from "./marks.tsx";

const NO_COVER = asset("resources/imgs/default_bookcover.png");

interface BookCoverProps {
  bookId?: string;
  /** In sizes of the drawing, as all sizes here. A cover is 4 high for 3 wide. */
  width: number;
  radius?: number;
  /** The blur of its shadow. */
  shadow?: number;
  /** Pinned to the top of the shelf. */
  isTop?: boolean;
  /** A word in the corner. */
  tag?: string;
  /** Members read it for free. */
  isVipFree?: boolean;
  rankName?: string;
  /** From 1; 0 or less: none. */
  rankNum?: number;
  /** Where the rank stands: so far from the left edge or, when negative, from the right. */
  rankOffset?: number;
}

const showNone = ({ currentTarget }: SyntheticEvent<HTMLImageElement>) => {
  if (currentTarget.getAttribute("src") !== NO_COVER) currentTarget.src = NO_COVER;
};

/** A book's cover, with one of its marks and the members' badge. */
export function BookCover({ bookId, width, radius = 0, shadow = 0, ...marks }: BookCoverProps) {
  const { isTop, tag, isVipFree, rankName, rankNum = 0, rankOffset = 0 } = marks;
  const url = useCoverUrl(bookId);
  const picture = (
    <img
      key={url}
      className={css.picture}
      src={url}
      style={{
        width: ppx(width),
        height: ppx((width * 4) / 3),
        borderRadius: radius && ppx(radius),
        boxShadow: shadow ? `0 ${ppx(shadow / 2)}px ${ppx(shadow)}px #00000019` : undefined,
        backgroundImage: `url("${NO_COVER}")`,
      }}
      alt=""
      loading="lazy"
      decoding="async"
      draggable={false}
      onError={showNone}
    />
  );
  const mark = isTop ? (
    <PinnedMark />
  ) : tag ? (
    <CornerTag text={tag} radius={radius} />
  ) : (
    rankNum > 0 && <RankMark name={rankName} place={rankNum} offset={rankOffset} isBig={width > 80} />
  );
  if (!mark && !isVipFree) return picture;
  return (
    <span className={`${css.cover} ${width < 50 ? css.small : ""}`}>
      {picture}
      {mark}
      {isVipFree && <MemberFreeBadge />}
    </span>
  );
}

BookCover.getUrl = getUrl;
