import { api } from "./api.ts";
import { addBook } from "./book_changes.ts";
import { BookShelfSyncManager } from "./book_shelf_sync_manager.ts";
import { syncNativeSetting } from "./host_takeover.ts";
import { preloadedBook } from "./new_book.ts";
import { SettingKey, SettingManager } from "./setting_manager.ts";
import { attempt, shelf } from "./shelf.ts";

/** Puts the service's proposals on a new shelf, once for each installation, be it that the service has failed. */
export const preloadBookShelfBook = () =>
  attempt("BookShelfManager preloadBookShelfBook", undefined, async () => {
    await syncNativeSetting(); // the app may have changed the settings before this shelf was there
    if (await SettingManager.isSet(SettingKey.preloaded)) return;
    void SettingManager.setSetting(SettingKey.preloaded, "1");
    const { code, data } = await api.preloadBook();
    if (code !== 0) return;
    // In place of the reader's own book a proposal would take its pin off, on all their devices.
    if (!shelf.isKnown) await BookShelfSyncManager.latest;
    const userId = await shelf.askReader(); // a guest may have logged in meanwhile
    for (const book of data) await addBook(preloadedBook(book, userId));
  });
