import type { SlideLook } from "./slide_away.ts";
import { calcMaxScale, fitWidthScale, type Size } from "./zoom.ts";

export const LOOK: SlideLook = {
  backdrop: ({ x, y }, { width, height }) => Math.max(0, 1 - Math.hypot(x, y) / (Math.hypot(width, height) / 2)),
  scale: ({ x, y }, { width, height }) => Math.max(0.8, 1 - Math.hypot(x, y) / Math.hypot(width, height)),
  returnTime: 500,
};

/** The picture flies to its place meanwhile, and its thumbnail is seen before a larger one takes the phone's time. */
export const MOVEMENT = 300;

export function scalesOf(picture: Size, page: Size) {
  const min = fitWidthScale(picture, page);
  const max = calcMaxScale(picture, page);
  return { initial: min, min, max, pinchMin: 0.8 * min, pinchMax: 1.2 * max };
}
