import { makeObservable, observable, runInAction } from "mobx";
import { hibridge } from "#core/channels/channels.ts";
import { int, model } from "#core/model/decode.ts";
import { clearCopies } from "#core/storage/clear_copies.ts";

class CacheSize extends model({ chapterCache: int.required, otherCache: int.required }) {}

/** Bytes as readers see them: "1.5 M". */
export const inM = (bytes: number) => `${Math.round((bytes / 1024 / 1024) * 100) / 100} M`;

/** What the app keeps on the phone and can do without, in bytes. */
export class Caches {
  chapter = 0;
  other = 0;

  constructor() {
    makeObservable(this, { chapter: observable, other: observable });
  }

  async load() {
    const { chapterCache, otherCache } = await hibridge.ask("/cache/currentSize", CacheSize);
    runInAction(() => {
      this.chapter = chapterCache;
      this.other = otherCache;
    });
  }

  /** The app's caches, and with the others the module's own. */
  async clear(type: "chapter" | "other") {
    if (type === "other") await clearCopies();
    if (!this[type]) return;
    await hibridge.invoke("/cache/clear", { type });
    runInAction(() => {
      this[type] = 0;
    });
  }
}
