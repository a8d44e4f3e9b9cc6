import { int } from "#core/model/decode.ts";
import { HiveManager } from "#core/storage/hive_manager.ts";
import type { FollowedTag } from "#pages/community/services/models/follows.ts";

/** The post counts of so many tags are remembered. Of older ones all posts count as new again. */
const MOST = 1000;

/** What is new since the reader last opened a tag or a topic from their list. */
export const news = {
  /** Those with new posts come first, the last of them on top. */
  async sort(topics: readonly FollowedTag[]) {
    const box = await HiveManager.tagPostCountBox;
    const counted = topics.map((topic) => ({
      topic,
      newCount: Math.max(0, topic.postCount - box.getIfReady(topic.socialTagId, int.or(0))),
    }));
    const isNew = ({ newCount }: { newCount: number }) => newCount > 0;
    return [...counted.filter(isNew).reverse(), ...counted.filter((item) => !isNew(item))];
  },
  async see({ socialTagId, postCount }: FollowedTag) {
    const box = await HiveManager.tagPostCountBox;
    await Promise.all([box.delete(...box.keys.slice(0, -MOST)), box.put(socialTagId, postCount)]);
  },
};

/** Beside a tab's title. */
export function countText(count: number) {
  if (!count) return undefined;
  if (count <= 10_000) return `(${count})`;
  return `(${(Math.floor(count / 1000) / 10).toFixed(1)}万)`;
}
