import type { Point } from "./picture_view.ts";
import type { Size } from "./zoom.ts";

/** What a viewer does while a finger takes a picture away. */
export interface SlideLook {
  /** How opaque the ground behind the picture is. */
  backdrop(offset: Point, page: Size): number;
  scale(offset: Point, page: Size): number;
  /** How long a picture takes that is let go too early, in milliseconds. */
  returnTime: number;
}

/** A finger that has taken a picture further than this closes the viewer. */
const FAR = 70;

/** A long picture leaves only downwards. */
export const isFar = ({ y }: Point, isLong: boolean) => (isLong ? y : Math.abs(y)) > FAR;

/** Puts the pictures where a finger has taken them; in a `time` they go there by themselves. */
export function slideTo(
  stage: HTMLElement,
  backdrop: HTMLElement,
  look: SlideLook,
  offset: Point,
  isLong: boolean,
  time = 0,
) {
  const page = { width: stage.clientWidth, height: stage.clientHeight };
  const staysWhole = isLong && offset.y <= 0;
  const scale = staysWhole ? 1 : look.scale(offset, page);
  const transition = time ? `${time}ms ease-out` : "none";
  Object.assign(stage.style, {
    transition,
    transform: `translate(${isLong ? 0 : offset.x}px, ${offset.y}px) scale(${scale})`,
  });
  Object.assign(backdrop.style, { transition, opacity: staysWhole ? 1 : look.backdrop(offset, page) });
}
