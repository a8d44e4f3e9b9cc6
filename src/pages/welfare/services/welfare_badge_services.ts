import { action, computed, makeObservable, observable } from "mobx";
import { hibridge } from "#core/channels/channels.ts";
import { fetchData } from "#core/http/http.ts";
import { Latest } from "#core/store/latest.ts";
import { forgetWithReader } from "#core/user/reader.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";

const PERIOD = 300_000;
const askForPrize = (signal: AbortSignal) => fetchData("/api/v1/welfareNew/getHasPrize", signal);

/** Whether the 福利 tab announces a prize that waits for the reader. */
class WelfareBadgeServices {
  /** False while the reader is on that tab. */
  isVisible = true;
  hasNewPrize = false;
  readonly #latest = new Latest();
  #timer?: ReturnType<typeof setTimeout>;
  #isFollowing = false;

  constructor() {
    makeObservable(this, {
      isVisible: observable,
      hasNewPrize: observable,
      isShown: computed,
      hide: action,
      show: action,
      setHasNewPrize: action,
    });
    forgetWithReader(() => this.setHasNewPrize(false));
  }

  get isShown() {
    return this.isVisible && this.hasNewPrize;
  }

  setHasNewPrize(hasNewPrize: boolean) {
    this.hasNewPrize = hasNewPrize;
  }

  hide() {
    this.isVisible = false;
  }

  show() {
    if (this.isVisible) return;
    this.isVisible = true;
    this.hasNewPrize = false; // the reader may have taken it: the next answer says so
    if (this.#isFollowing) void this.load();
  }

  /** Polls the service, and asks it whenever someone logs in or out. Gives the function that ends it. */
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
      await this.#latest.load(askForPrize, (data) => this.setHasNewPrize(data.hasNewPrize === true));
    } catch (error) {
      ZqLogger.debug(`the prize is unknown: ${error}`); // the next question follows anyway
    }
    clearTimeout(this.#timer);
    if (this.#isFollowing) this.#timer = setTimeout(() => void this.load(), PERIOD);
  }
}

export const welfareBadgeServices = new WelfareBadgeServices();
