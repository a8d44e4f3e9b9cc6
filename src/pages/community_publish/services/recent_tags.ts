import { inJson, list, model, text } from "#core/model/decode.ts";
import { Storage } from "#core/storage/storage.ts";

const KEY = "communityUsedTags";
const MOST = 10;

/** A tag or a topic that a post is about. */
export class Tag extends model({ id: text.required, name: text.or("") }) {
  static of(id: string, name: string) {
    return Object.assign(new Tag(), { id, name });
  }
}

const tags = inJson(list(Tag).or([]));

/** The recent tags after these were used, the latest last. */
export function withUsed(recent: readonly Tag[], used: readonly Tag[]) {
  const latest = new Map(recent.map((tag) => [tag.id, tag]));
  for (const tag of used) {
    latest.delete(tag.id);
    latest.set(tag.id, tag);
  }
  return [...latest.values()].slice(-MOST);
}

/** What the posts written on this phone were about lately. */
export const recentTags = {
  load: () => Storage.getIfReady(KEY, tags),
  clear: () => Storage.setItem(KEY, JSON.stringify([])),
  use: (used: readonly Tag[]) => Storage.updateItem(KEY, tags, (recent) => JSON.stringify(withUsed(recent, used))),
};
