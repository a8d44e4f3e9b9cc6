import { int } from "#core/model/decode.ts";
import { Storage } from "#core/storage/storage.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { api } from "./api.ts";

const SHOWN = "BOOK_STORE_SHOW_MEMBER";
const LAST_FORCED = "BOOK_STORE_FORCE_ENTER_MEMBER_TIME";
const WEEK = 7 * 24 * 60 * 60 * 1000;

/** The store screens that offer the membership tab; each opens it when called. */
const stores = new Set<() => void>();
let isArmed = false;

async function learnWhetherShown() {
  const { data } = await api.getStoreMember(1);
  if (data.isShow === 1) await Storage.setItem(SHOWN, 1);
}

/** Whether the store offers the membership tab, and when it opens it by itself. */
export const BookStoreMembership = {
  /** What the service said before; a first yes shows the tab from the next opening on. */
  async isShow() {
    if ((await Storage.getIfReady(SHOWN, int)) === 1) return true;
    learnWhetherShown().catch((error) => ZqLogger.debug(`the membership tab is unknown: ${error}`));
    return false;
  },

  /** The reader has seen the membership page: the store shows its tab the next time it is chosen, once a week at most. */
  enableForceEnter() {
    isArmed = true;
  },

  async checkForceEnter() {
    if (!isArmed) return;
    isArmed = false;
    const last = await Storage.getIfReady(LAST_FORCED, int);
    const now = Date.now();
    if (last !== undefined && now - last <= WEEK) return;
    void Storage.setItem(LAST_FORCED, now);
    for (const enter of [...stores]) enter();
  },

  /** Gives the function that ends it. */
  watchForceEnter(enter: () => void) {
    stores.add(enter);
    return () => {
      stores.delete(enter);
    };
  },
};
