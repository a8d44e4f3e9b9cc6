import type { PreferenceTag } from "./models.ts";

/** More say little of a reader's taste. */
const MOST = 3;

/**
 * The tags that are chosen after a tap on one, in the order of the taps, and whether there were too many for another. Those
 * that the service has withdrawn go with the first tap: nobody could take them away, and they would count.
 */
export function choose(tagId: string, chosen: readonly string[], tags: readonly PreferenceTag[]) {
  const known = chosen.filter((id) => tags.some((tag) => tag.tagId === id));
  if (known.includes(tagId)) return { chosen: known.filter((id) => id !== tagId), isFull: false };
  const isFull = known.length >= MOST;
  return { chosen: isFull ? known : [...known, tagId], isFull };
}
