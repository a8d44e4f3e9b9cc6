import { makeObservable, observableRef, runInAction } from "mobx";
import { Img } from "#components/rich_text/img.ts";
import { api } from "./api.ts";
import type { EmoticonInfo, PackInfo } from "./models.ts";

/** A picture of a pack. */
export class Emoticon extends Img {
  readonly emojiId?: string;
  constructor({ emojiId, emojiSmallImage, meaning }: EmoticonInfo, size: number) {
    // With these signs in it, or without a word, the picture would be lost from the text.
    super(emojiSmallImage, size, size, meaning.replace(/[\s[\]]/g, "") || "表情");
    this.emojiId = emojiId;
  }
}

/** A pack that the reader writes with. Its pictures load once, when they are first wanted. */
export class EmoticonPack {
  emoticons: readonly Emoticon[] = [];
  #loading?: Promise<void>;

  constructor(readonly info: PackInfo) {
    makeObservable(this, { emoticons: observableRef });
  }

  get isBig() {
    return this.info.emojiType === 4;
  }

  get isForMembers() {
    return this.info.type === 1;
  }

  /** Fails when they can't be had; the next call tries again. */
  load() {
    this.#loading ??= this.#load().catch((error) => {
      this.#loading = undefined;
      throw error;
    });
    return this.#loading;
  }

  async #load() {
    const { data } = await api.getEmojiList(this.info.packId);
    const size = this.isBig ? 144 : 72;
    const items = data.items.filter(({ emojiSmallImage }) => emojiSmallImage); // without a picture nothing would come of a tap
    runInAction(() => {
      this.emoticons = items.map((item) => new Emoticon(item, size));
    });
  }
}
