import { parseImageSize } from "#core/format/text.ts";
import type { Size } from "#packages/image_gallery/zoom.ts";

/** The size that a picture's address tells: 800 by 600 for one that ends in "_800x600.jpg". */
export function stripImageSize(address: string): Size | undefined {
  const size = parseImageSize(address);
  return size.width && size.height ? size : undefined;
}

/** Whether a picture as wide as the screen is clearly taller than it. */
export const isLongImage = ({ width, height }: Size, screen: Size) =>
  (height / width) * screen.width > screen.height + 30;

/** The screen as it is held upright, or rather what the module has of it: on its side every photo would be long. */
export const uprightScreen = (): Size => ({
  width: Math.min(innerWidth, innerHeight),
  height: Math.max(innerWidth, innerHeight),
});

/** The picture server's version of half the width and height. */
export const thumbnailOf = (address: string) => `${address}?imageMogr2/thumbnail/!50p`;
