import { picture } from "./picture.ts";

/** A part of a text as the service keeps it. */
export const run = (type: number, context: string, extend = {}) => ({ type, context, extend });

export const emoticon = (id: string, size: number) =>
  run(2, picture(`img.velt.example/emoticon/${id}`), { width: size, height: size, alt: "表情" });
