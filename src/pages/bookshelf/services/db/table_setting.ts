/*
 * Reads all settings together, but writes and deletes them singly, through the database that
 * `TableBook` uses too.
 */
import { ZqMainDatabase } from "./zq_main_database.ts";

/** The table `setting`: one text for each key. */
export const TableSetting = {
  async getSettingList() {
    return (await ZqMainDatabase.db).select("SELECT * FROM setting");
  },
  async replace(key: string, value: string) {
    const db = await ZqMainDatabase.db;
    // `settingKey` is the primary key, so a second write replaces the first.
    await db.execute("REPLACE INTO setting (settingKey, settingValue) VALUES (?, ?)", key, value);
  },
  async delete(key: string) {
    return (await ZqMainDatabase.db).execute("DELETE FROM setting WHERE settingKey = ?", key);
  },
};
