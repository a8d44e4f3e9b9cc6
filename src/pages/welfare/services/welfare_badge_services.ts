import { action, computed, makeObservable, observable } from "mobx";
import { fetchData } from "#core/http/http.ts";
import { Latest } from "#core/store/latest.ts";
import { Poll } from "#core/store/poll.ts";
import { forgetWithReader } from "#core/user/reader.ts";

const PERIOD = 300_000;
const askForPrize = (signal: AbortSignal) => fetchData("/api/v1/welfareNew/getHasPrize", signal);

/** Whether the 福利 tab announces a prize that waits for the reader. */
class WelfareBadgeServices {
  /** False while the reader is on that tab. */
  isVisible = true;
  hasNewPrize = false;
  readonly #latest = new Latest();
  /** Started by the tab's mark. */
  readonly poll = new Poll(() => this.load(), PERIOD);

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
    this.poll.ask();
  }

  load() {
    return this.#latest.load(askForPrize, (data) => this.setHasNewPrize(data.hasNewPrize === true));
  }
}

export const welfareBadgeServices = new WelfareBadgeServices();
