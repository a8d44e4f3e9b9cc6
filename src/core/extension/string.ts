/** Lets an overflowing line of this text end after any character, where style sheets cannot say so. */
export const toEllipsisSafe = (text: string) => [...text].join("\u200b");

/** The size that a picture's name holds, such as "cover_300x400.jpg"; 0 by 0 without one. */
export function parseImageSize(name: string) {
  const [, width = 0, height = 0] = /_(\d+)x(\d+)\./.exec(name) ?? [];
  return { width: Number(width), height: Number(height) };
}
