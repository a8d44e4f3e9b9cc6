import { makeObservable, observable, observableRef, runInAction } from "mobx";
import { defaultOnError } from "#core/http/on_error.ts";
import { int, list } from "#core/model/decode.ts";
import { Storage } from "#core/storage/storage.ts";
import { Latest } from "#core/store/latest.ts";
import { forgetWithReader } from "#core/user/reader.ts";
import { ZqData } from "#packages/zq_data/zq_data.ts";
import { api } from "./api.ts";
import { EmoticonPack } from "./emoticon_pack.ts";
import { type EmoticonPackModelData, PackInfo } from "./models.ts";

/** How many of their packs readers have in the keyboard before they choose. */
const FIRST_PACKS = 4;

/** The packs that the reader has chosen in the decoration shop, in their order; nothing before they choose. */
const readChosen = async () => Storage.getItem(`${await ZqData.ktguid}usingEmojiList`, list(PackInfo));

/** The emoticons in the keyboard. They outlive it, so that it shows them at once when it opens again. */
class EmoticonStore {
  packs: readonly EmoticonPack[] = [];
  isMember = false;
  /** There are packs that the reader has not been told of. */
  hasNews = false;
  readonly #latest = new Latest();

  constructor() {
    makeObservable(this, { packs: observableRef, isMember: observable, hasNews: observable });
  }

  async load() {
    const ask = async (signal: AbortSignal) => {
      const [{ data }, chosen] = await Promise.all([api.getMyEmojiPack(signal), readChosen()]);
      return { data, chosen, hasNews: await this.#noteNews(data) };
    };
    await this.#latest
      .load(ask, ({ data, chosen, hasNews }) => {
        this.isMember = data.userInfo.isMember === 1;
        this.hasNews = hasNews;
        this.#show(chosen ?? data.items.slice(0, FIRST_PACKS));
      })
      .catch(defaultOnError);
  }

  /** After the reader has been in the decoration shop, where they may have chosen others. */
  async showChosen() {
    const chosen = await readChosen();
    if (chosen) runInAction(() => this.#show(chosen));
  }

  seeNews() {
    runInAction(() => {
      this.hasNews = false;
    });
  }

  forget() {
    runInAction(() => {
      this.packs = [];
      this.isMember = false;
      this.hasNews = false;
    });
  }

  /** Whether there are new packs. The reader is told once: the next time they are no news. */
  async #noteNews({ lastCreateTime }: EmoticonPackModelData) {
    const key = `${await ZqData.ktguid}lastCreateTime`;
    const isNew = (await Storage.getItem(key, int.or(0))) < lastCreateTime;
    if (isNew) await Storage.setItem(key, lastCreateTime);
    return isNew;
  }

  /** Packs that were there before keep their pictures. */
  #show(infos: readonly PackInfo[]) {
    const before = new Map(this.packs.map((pack) => [pack.info.packId, pack]));
    this.packs = infos.map((info) => before.get(info.packId) ?? new EmoticonPack(info));
  }
}

export const emoticonStore = new EmoticonStore();
forgetWithReader(() => emoticonStore.forget());
