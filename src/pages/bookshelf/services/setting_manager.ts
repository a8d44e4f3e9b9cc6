import { observable, runInAction } from "mobx";
import { TableSetting } from "./db/table_setting.ts";

/** The shelf's settings; each is a text, and most are "0" until they are set. */
export const SettingKey = {
  /** "0" by the books' updates, "1" by reading. */
  sortType: "bookshelf_sort_type",
  /** "1": a list; anything else: a wall of covers. */
  showType: "bookshelf_list_show_type",
  /** "1": the row of filters is shown. */
  showFilter: "bookshelf_not_show_fliter",
  /** "1": books to begin with have been put on the shelf, or need not be. */
  preloaded: "bookshelf_pre_load_book",
  /** "1": what was on the guest's shelf has gone to a reader. */
  adopted: "bookshelf_pre_load_status",
  hostBooksTaken: "bookshelf_is_sync_native",
  hostSettingsTaken: "bookshelf_is_sync_native_setting",
  memberDialogTime: "bookshelf_last_show_member_dialog_time",
} as const;

const LAST_SYNC_TIME = "user_bookshelf_last_sync_time";
const lastSyncTimeOf = (userId: string) => `${LAST_SYNC_TIME}_${userId}`;

/** The same whoever reads, but for keys that end with a reader's id. Pages follow what they show of it. */
const settings = observable.map<string, string>();
/** The keys that were written while the table was being read: what is in memory is newer. */
let written: Set<string> | undefined;
let loading: Promise<void> | undefined;
/** Why they can't be read. */
let failure: unknown;

async function load() {
  written = new Set();
  try {
    const rows = await TableSetting.getSettingList();
    const newer = [...settings].filter(([key]) => !rows.length || written?.has(key));
    const stored = rows.map(({ settingKey, settingValue }) => [String(settingKey), String(settingValue)] as const);
    runInAction(() => settings.replace([...stored.filter(([key]) => !written?.has(key)), ...newer]));
  } catch (error) {
    console.log(`SettingManager loadUserSettingFromDB error ${error}`);
    failure = error;
    loading = undefined; // the next call tries again
  } finally {
    written = undefined;
  }
}

/** The shelf's settings, kept in its database and read from memory. */
export const SettingManager = {
  /** Reads the table anew. */
  loadUserSettingFromDB() {
    loading = load();
    return loading;
  },

  /** What is in memory now: "0" for a key that was never set, or before the settings were read. */
  getSettingSetSync: (key: string) => settings.get(key) ?? "0",

  async getSettingSet<Default extends string | undefined>(key: string, defaultValue: Default) {
    await (loading ?? SettingManager.loadUserSettingFromDB());
    return settings.get(key) ?? defaultValue;
  },

  /**
   * Whether something that happens once has happened. Fails when the settings can't be read: it would happen again, and
   * bring back what the reader has deleted since.
   */
  async isSet(key: string) {
    await (loading ?? SettingManager.loadUserSettingFromDB());
    if (!loading) throw failure;
    return settings.get(key) === "1";
  },

  /** Holds in memory at once, and is done when it is stored. */
  async setSetting(key: string, value: string) {
    runInAction(() => settings.set(key, value));
    written?.add(key);
    await TableSetting.replace(key, value);
  },

  /** Gives the number of settings deleted. */
  async delSetting(key: string = SettingKey.preloaded) {
    runInAction(() => settings.delete(key));
    written?.add(key);
    return TableSetting.delete(key);
  },

  /** Every reader's shelf comes anew from the service. */
  async forgetSyncTimes() {
    await SettingManager.loadUserSettingFromDB();
    for (const key of [...settings.keys()]) if (key.startsWith(LAST_SYNC_TIME)) await SettingManager.delSetting(key);
  },

  /** Whether the reader's shelf has ever agreed with the service. */
  hasSynced: (userId: string) => settings.has(lastSyncTimeOf(userId)),

  /** When the reader's shelf last agreed with the service, by the service's clock. */
  getSettingByUser: (userId: string) => SettingManager.getSettingSet(lastSyncTimeOf(userId), "0"),
  setSettingByUser: (userId: string, value: string) => SettingManager.setSetting(lastSyncTimeOf(userId), value),
};
