import type { SyntheticEvent } from "react";
import { asset } from "#core/asset.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./book_cover.module.css";
import { useCoverUrl } from "./cover_address.ts";

export interface PictureProps {
  bookId?: string;
  /** In sizes of the drawing, as all sizes here. A cover is 4 high for 3 wide. */
  width: number;
  radius?: number;
  /** The blur of its shadow. */
  shadow?: number;
  className?: string;
}

const NO_COVER = asset("resources/imgs/default_bookcover.png");

function showNone({ currentTarget }: SyntheticEvent<HTMLImageElement>) {
  if (currentTarget.getAttribute("src") !== NO_COVER) currentTarget.src = NO_COVER;
}

/** The picture of a cover. It is asked for when it comes near the screen. */
export function Picture({ bookId, width, radius = 0, shadow = 0, className = "" }: PictureProps) {
  const url = useCoverUrl(bookId);
  const style = {
    width: ppx(width),
    height: ppx((width * 4) / 3),
    borderRadius: radius && ppx(radius),
    boxShadow: shadow ? `0 ${ppx(shadow / 2)}px ${ppx(shadow)}px #00000019` : undefined,
  };
  return (
    <img
      key={url} // else a changed cover would show the old one until it has loaded
      className={`${css.picture} ${className}`}
      style={style}
      src={url}
      alt=""
      loading="lazy"
      decoding="async"
      draggable={false}
      onError={showNone}
    />
  );
}
