import { ZqImage } from "#components/image/image.tsx";
import { ppx } from "#packages/kt_ui/units.ts";

/** The pictures of the moods that a reader can leave at a paragraph, by their ids. */
export const emotionIconMapping: Readonly<Record<string, string>> = {
  1: "resources/imgs/emotion-papapa.png",
  2: "resources/imgs/emotion-hahaha.png",
  3: "resources/imgs/emotion-sweet.png",
  4: "resources/imgs/emotion-cry.png",
  5: "resources/imgs/emotion-amazed.png",
  6: "resources/imgs/emotion-flurried.png",
};

/** A mood in the size that lists show it in; nothing for an id that is none. */
export function MoodIcon({ id = "" }: { id?: string }) {
  const src = emotionIconMapping[id];
  return src && <ZqImage src={src} width={ppx(24)} height={ppx(24)} />;
}
