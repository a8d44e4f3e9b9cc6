import { api } from "./api.ts";
import { TableBook } from "./db/table_book.ts";
import { SettingKey, SettingManager } from "./setting_manager.ts";
import { attempt, shelf } from "./shelf.ts";
import { UserManager } from "./user_manager.ts";

const setAdopted = () => SettingManager.setSetting(SettingKey.adopted, "1");

/** The service remembers it for all of the reader's devices. */
export async function askWhetherFirst() {
  if (await SettingManager.isSet(SettingKey.adopted)) return false;
  const { data } = await api.getPreloadStatus();
  if (data.preloadStatus === 1) await setAdopted();
  return data.preloadStatus !== 1;
}

/**
 * Gives the guest's books to the reader who has logged in: all of them the first time, later those that the guest has
 * chosen.
 */
export const mergeBookShelf = () =>
  attempt("BookShelfManager mergeBookShelf", false, async () => {
    const userId = await shelf.askReader();
    if (!UserManager.checkLogin(userId)) return true;
    const isFirst = await askWhetherFirst();
    if (!isFirst && !(await TableBook.hasGuestBooks(isFirst))) return true;
    if ((await shelf.askReader()) !== userId) return false; // they have left, and the books are the guest's again
    const adopted = await shelf.inTurn(async () => {
      const count = await TableBook.mergeBookIntelligence(userId, isFirst);
      await shelf.load(userId); // pages may have read the reader's own books meanwhile, with older places
      return count;
    });
    if (!isFirst) return true;
    await setAdopted();
    void api.setPreloadStatus();
    return adopted > 0;
  });

/** Makes up for an adoption that was cut short or has failed. Without a guest's books there is none to make up for. */
export const finishAdoption = () =>
  attempt("BookShelfManager finishAdoption", undefined, async () => {
    const isFirst = !(await SettingManager.isSet(SettingKey.adopted));
    if (await TableBook.hasGuestBooks(isFirst)) await mergeBookShelf();
  });
