import { StorageKeys } from "#core/storage/box_keys.ts";
import { HiveManager } from "#core/storage/hive_manager.ts";
import { Storage } from "./storage.ts";

/** Clears what the phone keeps only to show it sooner: the service has all of it. */
export async function clearCopies() {
  const { reader, readingTime, bookShortage, dayLists } = StorageKeys;
  const recommended = await HiveManager.recommendBox;
  await Promise.all([
    HiveManager.firstChapters.clear(),
    recommended.delete(...recommended.keys),
    Storage.removeItems([reader, readingTime, bookShortage, dayLists]),
  ]);
}
