import { makeObservable, observable, observableRef, runInAction } from "mobx";
import { defaultOnError } from "#core/http/on_error.ts";
import { int, list, rawList } from "#core/model/decode.ts";
import { StorageKeys } from "#core/storage/box_keys.ts";
import { Storage } from "#core/storage/storage.ts";
import { Latest } from "#core/store/latest.ts";
import { forgetWithReader } from "#core/user/reader.ts";
import { ZqData } from "#packages/zq_data/zq_data.ts";
import { api } from "./api.ts";
import { EmoticonPack } from "./emoticon_pack.ts";
import { type EmoticonPackModelData, PackInfo } from "./models.ts";

/** How many of their packs readers have in the keyboard before they choose. */
const FIRST_PACKS = 4;

const placeOfChoice = async () => `${await ZqData.ktguid}${StorageKeys.emoticons}`;
/** The packs that the reader has chosen in the decoration shop, in their order; nothing before they choose. */
const readChosen = async () => Storage.getIfReady(await placeOfChoice(), list(PackInfo));
/** A pack as it is stored, for older versions of the module too. */
const entryOf = ({ packId, type, smallUrl, emojiType }: Partial<PackInfo>) => ({
  packId,
  type,
  thumbnailUrl: smallUrl,
  emojiType,
  emoticons: null,
});
type Entry = ReturnType<typeof entryOf>;

/** The emoticons in the keyboard. They outlive it, so that it shows them at once when it opens again. */
class EmoticonStore {
  packs: readonly EmoticonPack[] = [];
  /** Nothing until the service has told: the shop learns of the packs alone. */
  isMember?: boolean;
  /** There are packs that the reader has not been told of. */
  hasNews = false;
  /** Whether `packs` are known for this reader: there may be none. */
  isKnown = false;
  readonly #latest = new Latest();
  readonly #choice = new Latest();

  constructor() {
    makeObservable(this, { packs: observableRef, isMember: observable, hasNews: observable, isKnown: observable });
  }

  async load() {
    const ask = async (signal: AbortSignal) => {
      const { data } = await api.getMyEmojiPack(signal);
      const hasNews = await this.#noteNews(data);
      return { data, hasNews, chosen: await readChosen() }; // last, as the reader may choose other emoticons meanwhile
    };
    await this.#latest
      .load(ask, ({ data, chosen, hasNews }) => {
        this.isMember = data.userInfo.isMember === 1;
        this.hasNews ||= hasNews;
        this.#show(chosen ?? data.items.slice(0, FIRST_PACKS));
      })
      .catch(defaultOnError);
  }

  /** After the reader has been in the decoration shop, where they may have chosen others. */
  showChosen() {
    return this.#choice.load(readChosen, (chosen) => chosen && this.#show(chosen));
  }

  /** For the shop, where readers change their choice: it begins with what they had before. */
  async beginChoice() {
    if (!(await readChosen())) {
      const place = await placeOfChoice();
      const { data } = await api.getMyEmojiPack();
      const first = data.items.slice(0, FIRST_PACKS).map(entryOf);
      if (place === (await placeOfChoice())) await Storage.updateItem(place, rawList, (stored) => stored ?? first);
    }
    await this.showChosen();
  }

  /** Puts a pack before the others. */
  add(pack: Partial<PackInfo>) {
    return this.#choose((packs) => [entryOf(pack), ...packs.filter(({ packId }) => packId !== pack.packId)]);
  }

  remove(id: string) {
    return this.#choose((packs) => packs.filter(({ packId }) => packId !== id));
  }

  seeNews() {
    runInAction(() => {
      this.hasNews = false;
    });
  }

  forget() {
    runInAction(() => {
      this.packs = [];
      this.isMember = undefined;
      this.hasNews = false;
      this.isKnown = false;
    });
  }

  async #choose(change: (packs: readonly Entry[]) => readonly Entry[]) {
    await Storage.updateItem(await placeOfChoice(), rawList.or([]), (stored) => change(stored as Entry[]));
    await this.showChosen();
  }

  /** Whether there are new packs. The reader is told once: the next time they are no news. */
  async #noteNews({ lastCreateTime }: EmoticonPackModelData) {
    const key = `${await ZqData.ktguid}${StorageKeys.newestPack}`;
    const isNew = (await Storage.getIfReady(key, int.or(0))) < lastCreateTime;
    if (isNew) await Storage.setItem(key, lastCreateTime);
    return isNew;
  }

  /** Packs that were there before keep their pictures. One that comes twice shows once. */
  #show(infos: readonly PackInfo[]) {
    const before = new Map(this.packs.map((pack) => [pack.info.packId, pack]));
    const packs = new Map(infos.map((info) => [info.packId, before.get(info.packId) ?? new EmoticonPack(info)]));
    this.packs = [...packs.values()];
    this.isKnown = true;
  }
}

export const emoticonStore = new EmoticonStore();
forgetWithReader(() => emoticonStore.forget());
