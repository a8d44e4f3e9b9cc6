import { makeObservable, observable, runInAction } from "mobx";
import { HiveManager } from "#core/storage/hive_manager.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";

const NAMES = ["recommend", "advertisement"] as const;
type Choice = (typeof NAMES)[number];

/**
 * What readers let the app make of what it knows of them: all, until they say no. The phone keeps that, the same whoever
 * reads. Views observe it and call `read` first; until that is done nothing is known.
 */
class Individualization {
  recommend?: boolean;
  advertisement?: boolean;

  constructor() {
    makeObservable(this, { recommend: observable, advertisement: observable });
  }

  async read() {
    const box = await HiveManager.individualizationBox;
    const take = () => {
      for (const name of NAMES) this.#show(name, box.getIfReady(name) !== false);
    };
    take();
    // What was refused before must not be overlooked on a slow phone.
    if (!box.isRead) box.syncLate().then(take, (error) => ZqLogger.debug(`the reader's choices are unknown: ${error}`));
    return this;
  }

  /** Shows at once. Fails when the phone can't keep it, and then all is as before: a refusal must not be lost later. */
  async choose(name: Choice, isOn: boolean) {
    const before = this[name];
    this.#show(name, isOn);
    const box = await HiveManager.individualizationBox;
    void box.put(name, isOn);
    try {
      await box.sync();
    } catch (error) {
      void box.put(name, before);
      this.#show(name, before);
      throw error;
    }
  }

  #show(name: Choice, isOn: boolean | undefined) {
    runInAction(() => {
      this[name] = isOn;
    });
  }
}

export const individualization = new Individualization();
