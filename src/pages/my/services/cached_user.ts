import { hibridge } from "#core/channels/channels.ts";
import { StorageKeys } from "#core/io/box_keys.ts";
import { Storage } from "#core/storage/storage.ts";
import { ZqData } from "#packages/zq_data/zq_data.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { UserInfo } from "./models/user.ts";

const keyOf = (isLoggedIn: boolean) => (isLoggedIn ? StorageKeys.reader : "unLoginDefaultUserInfo");

/** The reader as the phone last knew them. Nothing of anybody else, and nothing that cannot be read. */
export async function readCachedUser(isLoggedIn: boolean) {
  try {
    if (!isLoggedIn) void forgetCachedUser();
    const kept = await Storage.getItem(keyOf(isLoggedIn));
    if (typeof kept !== "string") return;
    const user = UserInfo.fromJson(JSON.parse(kept));
    const id = await ZqData.ktguid;
    return !isLoggedIn || !id || !user.userId || user.userId === id ? user : undefined;
  } catch (error) {
    ZqLogger.error(`the phone's own record of the reader: ${error}`);
  }
}

/** Of whom the service does not say whether they are logged in nothing is kept. */
export async function keepUser(user: UserInfo) {
  if (user.isLogin !== undefined) await Storage.setItem(keyOf(user.isLogin), JSON.stringify(user));
}

const forgetCachedUser = () => Storage.removeItem(keyOf(true));

/** The next reader sees nothing of the last one. */
export const followLogout = () => hibridge.addListener("logout", () => void forgetCachedUser());
