import { type SyntheticEvent, useState } from "react";
import { asset } from "#core/asset.ts";
import { atNextTry } from "#core/user/until_answered.ts";
import type { Size } from "#packages/kt_ui/units.ts";
import css from "./image.module.css";

interface ZqImageProps {
  /** An address, or the path of one of our own pictures. Absent: the place stays empty. */
  src?: string;
  /** What it says, if nothing beside it does. */
  alt?: string;
  /** Absent: a `className` gives the size. */
  width?: Size;
  height?: Size;
  fit?: "cover" | "contain" | "fill";
  className?: string;
}

/** For a picture that has failed. */
export function hideUntilLoaded({ currentTarget: image }: SyntheticEvent<HTMLImageElement>) {
  image.style.visibility = "hidden"; // otherwise the browser draws its sign for a broken picture
  atNextTry(() => {
    if (!image.isConnected) return;
    image.onload = () => image.style.removeProperty("visibility");
    image.setAttribute("src", image.src); // browsers don't try again by themselves
  });
}

/** A picture. Its place is kept before it comes, and when it never does. One that has failed is tried again with the lists. */
export function ZqImage({ src, alt = "", width, height, fit = "cover", className = "" }: ZqImageProps) {
  const style = { width, height, objectFit: fit };
  if (!src) return <span className={`${css.image} ${className}`} style={style} />;
  return (
    <img
      key={src} // takes the old picture away at once when another is to come
      className={`${css.image} ${className}`}
      style={style}
      src={asset(src)}
      alt={alt}
      decoding="async"
      onError={hideUntilLoaded}
    />
  );
}

let plays = 0;

/** Plays a moving picture from its first frame each time it appears: the same address would go on where it was. */
export function PlayedImage({ src, className }: { src: string; className?: string }) {
  const [play] = useState(() => ++plays);
  return <img className={className} src={`${asset(src)}?${play}`} alt="" onError={hideUntilLoaded} />;
}
