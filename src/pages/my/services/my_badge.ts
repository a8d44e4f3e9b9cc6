import { makeObservable, observable, runInAction } from "mobx";
import { get } from "#core/http/http.ts";
import { answer, by, model, one } from "#core/model/decode.ts";
import { Latest } from "#core/store/latest.ts";
import { forgetWithReader } from "#core/user/reader.ts";
import { isLogin } from "#core/user/user.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";

class News extends answer(one(model({ isMyRead: by((found) => found === true) })).required) {}

/** Questions that come this close together are one, in milliseconds. */
const PAUSE = 500;

/** Whether something on the reader's own page is new. */
class MyBadge {
  isShown = false;
  #timer?: ReturnType<typeof setTimeout>;
  readonly #latest = new Latest();

  constructor() {
    makeObservable(this, { isShown: observable });
    forgetWithReader(() => this.#show(false));
  }

  refresh() {
    clearTimeout(this.#timer);
    this.#timer = setTimeout(() => void this.#load(), PAUSE);
  }

  stop() {
    clearTimeout(this.#timer);
  }

  async #load() {
    const isLoggedIn = await isLogin({ needLogin: false }).catch((error) =>
      ZqLogger.debug(`the dot on 我的 stays: ${error}`),
    );
    if (isLoggedIn === undefined) return;
    if (!isLoggedIn) return this.#show(false);
    await this.#latest.load(
      (signal) => get("/api/v1/user/isRed", News, {}, { signal }),
      ({ data }) => this.#show(data.isMyRead),
    );
  }

  #show(isShown: boolean) {
    runInAction(() => {
      this.isShown = isShown;
    });
  }
}

export const myBadge = new MyBadge();
