import { hibridge, nativeBridge } from "#core/channels/channels.ts";
import { DioManager } from "#core/http/dio_manager.ts";
import { NO_NETWORK } from "#core/http/on_error.ts";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { flag } from "#core/model/decode.ts";
import { Storage } from "#core/storage/storage.ts";
import { ZqData } from "#packages/zq_data/zq_data.ts";

interface LoginOptions {
  fromPurchase?: boolean;
  /** Lets a guest log in first. */
  needLogin?: boolean;
}

/** Whether somebody is logged in. */
export function isLogin({ fromPurchase = false, needLogin = true }: LoginOptions = {}) {
  const method = needLogin ? "login.check" : "login.isLogin";
  return nativeBridge.appChannel.ask(method, flag.required, { fromPurchase: fromPurchase ? "1" : "0" });
}

/** Whether the reader may write: there is a network, and the host knows them and their phone number. */
export async function isAuth() {
  if (DioManager.isOffline) {
    Toast.show(NO_NETWORK);
    return false;
  }
  Modal.InputSheet?.preload?.(); // what they write with comes while the host looks
  return nativeBridge.appChannel.ask("login.checkAndBindPhone", flag.required);
}

/** The reader's id, or nothing for a guest. */
export async function getCurrentUserId() {
  const id = await ZqData.ktguid;
  if (!id) return;
  if (!/^-?\d+$/.test(id)) throw new TypeError("The host's user id is no integer.");
  return BigInt(id) > 0 ? id : undefined;
}

/** Logs the reader out. The host then sends the event "logout", on which everyone forgets what is theirs. */
export function logout() {
  void Storage.removeItem("loginDefaultUserInfo");
  void hibridge.invoke("/user/logout");
}
