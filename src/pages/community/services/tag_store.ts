import { orTell } from "#core/http/on_error.ts";
import { BaseStore } from "#core/store/base_store.ts";
import { forgetWithReader, forPresentReader } from "#core/user/reader.ts";
import { api } from "./api.ts";
import type { TagCard } from "./models/topics.ts";

/** What an answer says of one; it need not say everything. */
type TagNews = Pick<TagCard, "socialTagId"> & Partial<TagCard>;

/** What can change of a tag or a topic while it is shown, by its id: every page that shows it follows. */
class TagStore extends BaseStore<{ isFollowed: boolean; discussCount: string }> {
  /** Takes over what the service has just said of tags. */
  keep(tags: readonly TagNews[]) {
    for (const { socialTagId, isFollowed, discussCountStr: discussCount } of tags)
      this.learn(socialTagId, { isFollowed: isFollowed === undefined ? undefined : isFollowed === 1, discussCount });
    return tags;
  }

  /**
   * Called as a load of tags begins. Gives what keeps them when they come, unless their reader has logged out by then.
   */
  expect() {
    return forPresentReader((tags: readonly TagCard[]) => this.keep(tags));
  }
}

export const tagStore = new TagStore();
forgetWithReader(() => tagStore.updateAll({ isFollowed: false }));

/** Follows a tag or a topic, or no longer. A failure is told to the reader, and passed on. */
export async function followTag(socialTagId: string, isFollowed: boolean) {
  await orTell(api.focusOnSocialTag({ socialTagId, status: isFollowed ? 1 : 0 }));
  tagStore.change(socialTagId, { isFollowed });
}
