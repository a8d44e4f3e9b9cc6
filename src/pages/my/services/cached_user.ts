import { inJson, one } from "#core/model/decode.ts";
import { StorageKeys } from "#core/storage/box_keys.ts";
import { Storage } from "#core/storage/storage.ts";
import { ZqData } from "#packages/zq_data/zq_data.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { UserInfo } from "./models/user.ts";

const keyOf = (isLoggedIn: boolean) => (isLoggedIn ? StorageKeys.reader : "unLoginDefaultUserInfo");

/** The reader as the phone last knew them. Nothing of anybody else, and nothing that cannot be read. */
export async function readCachedUser(isLoggedIn: boolean) {
  try {
    if (!isLoggedIn) void Storage.removeItem(StorageKeys.reader); // the reader may have logged out while the module did not run
    const user = await Storage.getIfReady(keyOf(isLoggedIn), inJson(one(UserInfo)));
    const id = await ZqData.ktguid;
    return !isLoggedIn || !id || !user?.userId || user.userId === id ? user : undefined;
  } catch (error) {
    ZqLogger.error(`the phone's own record of the reader: ${error}`);
  }
}

/** Keeps the reader for the next start. An answer that doesn't say whether they are logged in is not kept. */
export async function keepUser(user: UserInfo) {
  if (user.isLogin !== undefined) await Storage.setItem(keyOf(user.isLogin), JSON.stringify(user));
}
