import type { SyntheticEvent } from "react";
import { asset } from "#core/asset.ts";
import css from "./image.module.css";

interface ZqImageProps {
  /** An address, or the path of one of our own pictures. Absent: the place stays empty. */
  src?: string;
  /** In running pixels, such as `ppx(40)`; a `className` may give the size instead. */
  width?: number;
  height?: number;
  fit?: "cover" | "contain" | "fill";
  className?: string;
}

const hide = ({ currentTarget }: SyntheticEvent<HTMLElement>) => {
  currentTarget.style.visibility = "hidden"; // else the browser draws its sign for a broken picture
};

/** A picture without a meaning of its own. Its place is kept before it comes, and when it never does. */
export function ZqImage({ src, width, height, fit = "cover", className = "" }: ZqImageProps) {
  const style = { width, height, objectFit: fit };
  if (!src) return <span className={`${css.image} ${className}`} style={style} />;
  return (
    <img
      key={src} // takes the old picture away at once when another is to come
      className={`${css.image} ${className}`}
      style={style}
      src={asset(src)}
      alt=""
      decoding="async"
      draggable={false}
      onError={hide}
    />
  );
}
