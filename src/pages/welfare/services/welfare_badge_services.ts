import { action, computed, makeObservable, observable, runInAction } from "mobx";
import { hibridge } from "#core/channels/channels.ts";
import { APP_API } from "#core/http/addresses.ts";
import { dioManager } from "#core/http/dio_manager.ts";
import { service } from "#core/http/service.ts";
import { ResponseDataBaseModel } from "#core/model/decode.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";

const PERIOD = 300_000;
const { get } = service(dioManager.client, APP_API);

/** Whether the 福利 tab announces a prize that waits for the reader. */
class WelfareBadgeServices {
  /** False while the reader is on that tab. */
  isVisible = true;
  hasNewPrize = false;
  #timer?: ReturnType<typeof setTimeout>;
  #isFollowing = false;

  constructor() {
    makeObservable(this, {
      isVisible: observable,
      hasNewPrize: observable,
      isShown: computed,
      hide: action,
      show: action,
    });
  }

  get isShown() {
    return this.isVisible && this.hasNewPrize;
  }

  hide() {
    this.isVisible = false;
  }

  show() {
    if (this.isVisible) return;
    this.isVisible = true;
    if (this.#isFollowing) void this.load();
  }

  /** Asks again and again, and whenever someone logs in or out. Gives the function that ends it. */
  follow() {
    this.#isFollowing = true;
    const load = () => void this.load();
    const ends = [hibridge.addListener("login", load), hibridge.addListener("logout", load)];
    load();
    return () => {
      this.#isFollowing = false;
      clearTimeout(this.#timer);
      for (const end of ends) end();
    };
  }

  async load() {
    clearTimeout(this.#timer);
    try {
      const { data } = await get("/api/v1/welfareNew/getHasPrize", ResponseDataBaseModel);
      runInAction(() => (this.hasNewPrize = data?.hasNewPrize === true));
    } catch (error) {
      ZqLogger.debug(`the prize is unknown: ${error}`); // the next question follows anyway
    }
    clearTimeout(this.#timer);
    if (this.#isFollowing) this.#timer = setTimeout(() => void this.load(), PERIOD);
  }
}

export const welfareBadgeServices = new WelfareBadgeServices();
