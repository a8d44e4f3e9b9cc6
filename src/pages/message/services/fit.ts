import { parseImageSize } from "#core/format/text.ts";

/** How a picture shows in a square: whole while it is small, else filled. Its address ends in its size: "_300x200.jpg". */
export function fitOf(side: number, url: string) {
  const { width, height } = parseImageSize(url);
  if (Math.max(width, height) <= side) return "contain";
  return Math.min(width, height) <= side ? "auto" : "cover";
}
