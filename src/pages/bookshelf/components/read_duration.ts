import { makeObservable, observable, observableRef, runInAction } from "mobx";
import { inJson, model, one, text } from "#core/model/decode.ts";
import { StorageKeys } from "#core/storage/box_keys.ts";
import { Storage } from "#core/storage/storage.ts";
import { Latest } from "#core/store/latest.ts";
import { forgetWithReader } from "#core/user/reader.ts";
import { isLogin } from "#core/user/user.ts";
import { dateText } from "#packages/kt_foundation/date_time.ts";
import { ZqData } from "#packages/zq_data/zq_data.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { api } from "../services/api.ts";
import { ReadDurationBookshortageModelData } from "../services/models/answers.ts";

const DATE = "bookshelfReadDurationDate";
const DATA = StorageKeys.readingTime;
const A_WEEK = 10_080;

type Data = ReadDurationBookshortageModelData;
/** What the phone keeps is for its reader alone. */
class Kept extends model({ userId: text.required, data: one(ReadDurationBookshortageModelData).required }) {}

/** How long the reader has read today, and the reward that waits for it. */
export class ReadDuration {
  isLoggedIn?: boolean;
  data?: Data;
  /** The minutes count up once a day, when there is a reward to fetch: not yet today, from the next answer on, or done. */
  #countUp: "init" | "enable" | "animated" = "init";
  isCountingUp = false;
  readonly #today = dateText();
  readonly #latest = new Latest();

  constructor() {
    makeObservable(this, { isLoggedIn: observable, data: observableRef, isCountingUp: observable });
  }

  get minutes() {
    return Math.min(Math.max(this.data?.totalMins ?? 0, 0), A_WEEK);
  }

  get hasReward() {
    return this.data?.status === 0;
  }

  /** Shows what is known from before, until the given function is called. */
  start() {
    void this.#recall().catch((error) => ZqLogger.debug(`the reading time of before is lost: ${error}`));
    const unfollow = forgetWithReader(() => this.#show(undefined));
    return () => {
      unfollow();
      this.#latest.cancel();
    };
  }

  async #recall() {
    const date = await Storage.getIfReady(DATE, text);
    if (this.#countUp === "init" && date === `${this.#today}+0`) this.#countUp = "enable";
    if (date === `${this.#today}+1`) this.#countUp = "animated";
    const kept = await Storage.getIfReady(DATA, inJson(one(Kept)));
    if (!kept || kept.userId !== (await ZqData.ktguid)) return;
    if (this.isLoggedIn !== false && !this.data) this.#show(true, kept.data); // otherwise the present answer was faster
  }

  #show(isLoggedIn?: boolean, data?: Data) {
    runInAction(() => Object.assign(this, { isLoggedIn, data }));
  }

  /** Asks anew. What can't be had leaves what is shown. */
  async load() {
    try {
      await this.#latest.load(() => this.#ask(), this.#take);
    } finally {
      if (this.#countUp === "init") {
        this.#countUp = "enable";
        void Storage.setItem(DATE, `${this.#today}+0`);
      }
    }
  }

  async #ask() {
    const isLoggedIn = await isLogin({ needLogin: false });
    if (isLoggedIn !== this.isLoggedIn) this.#show(isLoggedIn);
    if (!isLoggedIn) return;
    return { userId: await ZqData.ktguid, data: (await api.readDurationBookShortage()).data };
  }

  #take = (found?: { userId: string | null | undefined; data: Data }) => {
    this.data = found?.data;
    if (!found) return void Storage.removeItem(DATA);
    void Storage.setItem(DATA, JSON.stringify(found));
    if (!this.hasReward || this.#countUp !== "enable") return;
    this.#countUp = "animated";
    this.isCountingUp = true;
    void Storage.setItem(DATE, `${this.#today}+1`);
  };

  endCountUp() {
    runInAction(() => {
      this.isCountingUp = false;
    });
  }
}
