import type { CSSProperties } from "react";
import { ppx } from "#packages/kt_ui/units.ts";

import css from "./book_cover.module.css";
import { useCoverUrl } from "./cover_address.ts";
import { loadWhenNear } from "./load_when_near.ts";

interface PictureProps {
  bookId?: string;
  width: number;
  unit?: typeof ppx;
  className?: string;
  style?: CSSProperties;
}

/** The picture of a cover, or a blank cover as long as there is none. */
export function Picture({ bookId, width, unit = ppx, className = "", style }: PictureProps) {
  const url = useCoverUrl(bookId);
  return (
    <img
      key={url} // else a changed cover would show the old one until it has loaded
      ref={bookId ? loadWhenNear : undefined}
      data-src={url}
      className={`${css.picture} ${className}`}
      style={{ ...style, width: unit(width), height: unit((width * 4) / 3) }}
      alt=""
    />
  );
}
