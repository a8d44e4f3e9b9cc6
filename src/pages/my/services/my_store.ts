import { action, makeObservable, observable, observableRef, runInAction } from "mobx";
import { badgeStore } from "#components/badge/store/badge.ts";
import { hibridge } from "#core/channels/channels.ts";
import { StorageKeys } from "#core/io/box_keys.ts";
import { int, model } from "#core/model/decode.ts";
import { Storage } from "#core/storage/storage.ts";
import { Latest } from "#core/store/latest.ts";
import { getIosVisitorsConfigInfo } from "#core/user/ios_visitors.ts";
import { forgetWithReader, hasLeft, presentReader } from "#core/user/reader.ts";
import { isLogin, logout } from "#core/user/user.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { api } from "./api.ts";
import { keepUser, readCachedUser } from "./cached_user.ts";
import type { AmountInfo, UserInfo } from "./models/user.ts";
import { myBadge } from "./my_badge.ts";

class TeenMode extends model({ status: int }) {}
type Visitors = Awaited<ReturnType<typeof getIosVisitorsConfigInfo>>["data"];

/** What a red dot can stand at; all are cleared for a guest. */
const DOTS = [
  "myPurchasedIsRed",
  "messageIsRed",
  "checkInIsRed",
  "readingTimeIsRed",
  "myDecorateIsRed",
  "collectionAuthorIsRed",
  "myIsRed",
] as const;

/** The reader's own page: who they are, what they have, and what is new for them. */
class MyStore {
  user?: UserInfo;
  amounts?: AmountInfo;
  visitors?: Visitors;
  isTeenMode = false;
  readonly #loads = { user: new Latest(), amounts: new Latest(), visitors: new Latest() };

  constructor() {
    makeObservable(this, {
      user: observableRef,
      amounts: observableRef,
      visitors: observableRef,
      isTeenMode: observable,
      set: action,
    });
    forgetWithReader(() => this.set({ user: undefined, amounts: undefined }));
  }

  set(known: Partial<Pick<this, "user" | "amounts" | "visitors" | "isTeenMode">>) {
    Object.assign(this, known);
  }

  /** Asks for all of it. Shows each answer as it comes; fails when one has failed. */
  async load() {
    myBadge.refresh();
    void this.#checkTeenMode();
    const { user, amounts, visitors } = this.#loads;
    const results = await Promise.allSettled([
      this.#loadUser(user),
      amounts.load(api.getAmountInfo, ({ data }) => this.set({ amounts: data })),
      visitors.load(getIosVisitorsConfigInfo, ({ data }) => this.set({ visitors: data })),
    ]);
    const failure = results.find(({ status }) => status === "rejected") as PromiseRejectedResult | undefined;
    if (failure) throw failure.reason;
    await this.#showDots();
  }

  async #checkTeenMode() {
    try {
      const { status } = await hibridge.ask("/teenmode/status", TeenMode);
      this.set({ isTeenMode: status === 1 });
    } catch (error) {
      ZqLogger.debug(`unknown whether the app is in teen mode: ${error}`);
    }
  }

  async #loadUser(latest: Latest) {
    const reader = presentReader();
    const isLoggedIn = await isLogin({ needLogin: false });
    if (!this.user) {
      const cached = await readCachedUser(isLoggedIn);
      if (hasLeft(reader)) return; // they are asked about by themselves
      runInAction(() => {
        this.user ??= cached;
      });
    }
    await latest.load(api.getUserInfo, ({ data }) => {
      this.set({ user: data });
      keepUser(data).catch((error) => ZqLogger.error(`the reader is not kept on the phone: ${error}`));
    });
    // The service no longer knows somebody whom the app takes for logged in.
    if (this.user?.isLogin === false && (await isLogin({ needLogin: false }))) logout();
  }

  async #showDots() {
    const { user, amounts } = this;
    if (!user?.isLogin) return badgeStore.clearBadges(DOTS);
    const [isPurchasedRed, seenDecorations] = await Promise.all([
      Storage.getItem(StorageKeys.hasNewPurchases),
      Storage.getItem(StorageKeys.seenDecorations, int.or(0)),
    ]);
    if (user !== this.user) return;
    badgeStore.setBadges({
      friendInviteInfoIsRed: user.friendInviteInfo.isRed === true,
      myPurchasedIsRed: isPurchasedRed !== false,
      messageIsRed: user.messageIsRed === true,
      checkInIsRed: user.checkInIsRed === true,
      readingTimeIsRed: user.readingTimeIsRed === true,
      myDecorateIsRed: (amounts?.decorationCnt ?? 0) > seenDecorations,
      collectionAuthorIsRed: user.collectionAuthorIsRed === true,
      myIsRed: user.myIsRed === true,
    });
  }
}

export const myStore = new MyStore();
