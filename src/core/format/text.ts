/** Lets an overflowing line of this text end after any character, where style sheets cannot say so. */
export const toEllipsisSafe = (text: string) => [...text].join("\u200b");

/** The first signs of a text, at most so long. One that is two long, such as 😀 or 𠮷, is not cut in half. */
export const startOf = (text: string, length: number) => text.slice(0, length).replace(/[\uD800-\uDBFF]$/, "");

/** The size that a picture's name holds, such as "cover_300x400.jpg"; 0 by 0 without one. */
export function parseImageSize(name: string) {
  const [, width = 0, height = 0] = /_(\d+)x(\d+)\./i.exec(name) ?? [];
  return { width: Number(width), height: Number(height) };
}
