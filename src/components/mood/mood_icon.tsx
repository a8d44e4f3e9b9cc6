import { ZqImage } from "#components/image/image.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { moods, picturesOf } from "./moods.ts";

/** A mood in the size that lists show it in; nothing for an id that is none. */
export function MoodIcon({ id }: { id?: string }) {
  const mood = moods.find((mood) => String(mood.id) === id);
  return mood && <ZqImage src={picturesOf(mood).still} alt={mood.title} width={ppx(24)} height={ppx(24)} />;
}
