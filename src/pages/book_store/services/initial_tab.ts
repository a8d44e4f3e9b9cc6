import { text } from "#core/model/decode.ts";
import { Storage } from "#core/storage/storage.ts";
import { Latest } from "#core/store/latest.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { GetWelfareStatus, type WelfareStatusModel } from "#pages/welfare/services/get_welfare_status.ts";
import { until } from "#platform/until.ts";

const LAST_TAB = "BOOK_STORE_LAST_TAB";
/** The tab for a day's first opening, the one for later openings, and when that was learned. */
const LAST_STATE = "BOOK_STORE_LAST_STATE";
const REOPENED = ["recommend", "membership", "short"];
/** How long a new phone's store waits to hear where the service leads its reader, in milliseconds. */
const PATIENCE = 500;

const tabOf = (url: string) => url.replace("/store?catName=", "");

/** On a new phone nothing is planned yet. The main screen asks at the same time, and would leave any other tab at once. */
async function askForFirstTab() {
  try {
    const { data } = await until(AbortSignal.timeout(PATIENCE), GetWelfareStatus.getWelfareStatus());
    return tabOf(data?.firstUrl ?? "");
  } catch (error) {
    ZqLogger.debug(`the store opens where it likes: ${error}`);
  }
}

async function readInitialTab(isOpening: boolean) {
  const state = await Storage.getIfReady(LAST_STATE, text);
  if (!state) return (isOpening && (await askForFirstTab())) || "recommend";
  const parts = state.split("_");
  if (parts.length === 3) {
    const [first, other, time] = parts as [string, string, string];
    if (!/^-?\d+$/.test(time)) throw new TypeError(`${LAST_STATE} holds no time: ${state}`);
    const isOfToday = Number(time) > new Date().setHours(0, 0, 0, 0);
    const tab = isOfToday ? other : first;
    if (tab) return tab;
  }
  const last = await Storage.getIfReady(LAST_TAB, text);
  return last && REOPENED.includes(last) ? last : "index";
}

/** The tab that the store opens on when nobody asks for one. Only one that is opening waits for the service's word. */
export async function getInitialTab({ isOpening = false } = {}) {
  try {
    return await readInitialTab(isOpening);
  } catch (error) {
    ZqLogger.error(`the store's last tab is unknown: ${error}`);
    return "index";
  }
}

export const keepLastTab = (name: string) => Storage.setItem(LAST_TAB, name);

const latest = new Latest();

/** Learns from the service which of these tabs the next openings start on. */
export async function loadInitialTabRemoteState(names: readonly string[]) {
  const keep = async ({ data }: WelfareStatusModel) => {
    if (data?.firstUrl === undefined || data.otherUrl === undefined) return;
    const tabs = [data.firstUrl, data.otherUrl].map((url) => {
      const name = tabOf(url);
      return names.includes(name) ? name : "";
    });
    await Storage.setItem(LAST_STATE, [...tabs, Date.now()].join("_"));
  };
  try {
    await latest.load(() => GetWelfareStatus.getWelfareStatus(), keep);
  } catch (error) {
    ZqLogger.debug(`the store's next first tab is unknown: ${error}`); // what was learned before holds on
  }
}
