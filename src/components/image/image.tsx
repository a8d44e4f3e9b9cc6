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

/** A picture without a meaning of its own. Its place is kept before it comes, and when it never does. */
export function ZqImage({ src, width, height, fit = "cover", className = "" }: ZqImageProps) {
  const style = { width, height, objectFit: fit };
  if (!src) return <span className={`${css.image} ${className}`} style={style} />;
  // The key takes the old picture away at once when another is to come.
  const classes = `${css.image} ${className}`;
  return <img key={src} className={classes} style={style} src={asset(src)} alt="" decoding="async" draggable={false} />;
}
