import { ppx } from "#packages/kt_ui/units.ts";
import css from "./book_cover.module.css";
import { useCoverUrl } from "./cover_address.ts";
import { loadWhenNear } from "./load_when_near.ts";

export interface PictureProps {
  bookId?: string;
  /** In sizes of the drawing, as all sizes here. A cover is 4 high for 3 wide. */
  width: number;
  radius?: number;
  /** The blur of its shadow. */
  shadow?: number;
  className?: string;
}

/** The picture of a cover, or a blank cover as long as there is none. */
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
      ref={loadWhenNear}
      data-src={url}
      className={`${css.picture} ${className}`}
      style={style}
      alt=""
      draggable={false}
    />
  );
}
