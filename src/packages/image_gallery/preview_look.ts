import type { SlideLook } from "./slide_away.ts";
import { calcMaxScale, fitWidthScale, type Size } from "./zoom.ts";
import type { PagerPicture } from "./zoom_picture.tsx";

export const LOOK: SlideLook = {
  backdrop: ({ x, y }, { width, height }) => Math.max(0, 1 - Math.hypot(x, y) / (Math.hypot(width, height) / 2)),
  scale: ({ x, y }, { width, height }) => Math.max(0.8, 1 - Math.hypot(x, y) / Math.hypot(width, height)),
  returnTime: 500,
};

/** The picture flies to its place meanwhile, and its thumbnail is seen before a larger one takes the phone's time. */
export const MOVEMENT = 300;

/** A picture fills the width. On a phone on its side only a long one does, and a photo is seen whole. */
export function scalesOf(picture: Size, page: Size, { isLong }: PagerPicture) {
  const min = isLong || page.width < page.height ? fitWidthScale(picture, page) : 1;
  const max = calcMaxScale(picture, page);
  return { initial: min, min, max, pinchMin: 0.8 * min, pinchMax: 1.2 * max };
}
