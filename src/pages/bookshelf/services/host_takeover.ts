import { hibridge } from "#core/channels/channels.ts";
import { looseText, model, one, raw, rawList, readEach } from "#core/model/decode.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { askWhetherFirst } from "./adoption.ts";
import { api } from "./api.ts";
import { HostBooks } from "./db/host_books.ts";
import { bookOfHost } from "./host_book.ts";
import { SettingKey, SettingManager } from "./setting_manager.ts";
import { attempt, shelf } from "./shelf.ts";
import { UserManager } from "./user_manager.ts";

const PAGE_SIZE = 100;
const MOST_PAGES = 30;
/** A host that does not answer must not hold up the shelf, in milliseconds. */
const PATIENCE = 10_000;

class HostSettings extends model({ hasPreLoad: looseText, hasMerger: looseText }) {}
class HostShelfPage extends model({ showType: raw, sortType: raw, bookList: rawList, isLast: raw }) {}

function unlessSilent<T>(answer: Promise<T>) {
  const silence = new Promise<never>((_, fail) => setTimeout(() => fail(new Error("the host is silent")), PATIENCE));
  return Promise.race([answer, silence]);
}

/** Whether the guest's books have gone to a reader already, as the host or the service remembers it. */
async function syncPreloadStatus({ hasPreLoad, hasMerger }: HostSettings) {
  if (hasPreLoad === "1") await SettingManager.setSetting(SettingKey.preloaded, "1");
  if (hasMerger === "1") {
    await SettingManager.setSetting(SettingKey.adopted, "1");
    void api.setPreloadStatus();
    return;
  }
  if (!UserManager.checkLogin(await shelf.askReader())) return;
  // The host's books do not wait for the service: whoever needs its answer asks again.
  void attempt("BookShelfNativeOpteration syncPreloadStatus", undefined, askWhetherFirst);
}

async function takeSettings() {
  if (await SettingManager.isSet(SettingKey.hostSettingsTaken)) return;
  const data = await unlessSilent(hibridge.ask("/sync/setting", one(HostSettings)));
  if (data) await syncPreloadStatus(data);
  await SettingManager.setSetting(SettingKey.hostSettingsTaken, "1");
}

let takingSettings: Promise<void> | undefined;

/** Once for each installation: what the host knew before this shelf was there. Who asks meanwhile waits for the same. */
export const syncNativeSetting = () =>
  (takingSettings ??= attempt("BookShelfNativeOpteration syncNativeSetting", undefined, takeSettings).finally(() => {
    takingSettings = undefined;
  }));

/** Stores a setting that has no value yet: after a take-over that was cut short the reader may have chosen one. */
async function setFirst(key: string, value: unknown) {
  const text = String(value ?? "");
  if (text && (await SettingManager.getSettingSet(key, undefined)) === undefined)
    await SettingManager.setSetting(key, text);
}

/** Once for each installation: the books that the host kept before this shelf was there, and how it showed them. */
export const syncNativeDataToVelt = () =>
  attempt("BookShelfNativeOpteration syncNativeDataToVelt", undefined, async () => {
    if (await SettingManager.isSet(SettingKey.hostBooksTaken)) return;
    for (let page = 0; page < MOST_PAGES; page++) {
      const place = { pageSize: String(PAGE_SIZE), pageIndex: String(page) };
      const data = await unlessSilent(hibridge.ask("/bookshelf/sync", one(HostShelfPage), place));
      if (!data) {
        ZqLogger.debug("BookShelfNativeOpteration syncNativeDataToVelt data fail");
        continue;
      }
      await setFirst(SettingKey.showType, data.showType);
      await setFirst(SettingKey.sortType, data.sortType);
      if (data.bookList) await HostBooks.add(readEach(data.bookList as Record<string, unknown>[], bookOfHost));
      if (["true", "1"].includes(String(data.isLast))) break; // apps say it in either form
    }
    await SettingManager.setSetting(SettingKey.hostBooksTaken, "1");
    await HostBooks.forget();
    if (shelf.owner !== undefined) await shelf.read(); // a page has already loaded the shelf
  });

async function takeOver() {
  await syncNativeSetting();
  await syncNativeDataToVelt();
}

let taking: Promise<void> | undefined;

/**
 * Done when all is here that the host kept. Books that the service brings before would hide what the reader has changed
 * in the host's shelf, of which the service has yet to hear.
 */
export const takeOverHostShelf = () => (taking ??= takeOver());
