import { hibridge, nativeBridge } from "#core/channels/channels.ts";
import { inTime } from "#core/channels/in_time.ts";
import { DioManager } from "#core/http/dio_manager.ts";
import { defaultOnError, NO_NETWORK } from "#core/http/on_error.ts";
import { callKeyboard, dismissKeyboard } from "#core/keyboard/call_keyboard.ts";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { flag } from "#core/model/decode.ts";
import { StorageKeys } from "#core/storage/box_keys.ts";
import { Storage } from "#core/storage/storage.ts";
import { within } from "#packages/kt_foundation/within.ts";
import { ZqData } from "#packages/zq_data/zq_data.ts";
import { NoHandlerError } from "#wire/port_link.ts";
import { forgetWithReader, hasLeft, isSomebody, presentReader } from "./reader.ts";

forgetWithReader(() => void Storage.removeItem(StorageKeys.reader));

/**
 * So long after a tap that brings the log-in another one is a mistake, in milliseconds. Then it is from somebody who has left
 * the log-in halfway, of which an app may never tell: no button waits for that.
 */
export const LOGGING_IN = 3000;

/** What the app is asked just now of who may go on. */
const asked = new Map<string, Promise<boolean>>();
forgetWithReader(() => asked.clear());

/** The app shows its log-in once for two quick taps: both wait for the same answer. */
function askOnce(what: string, ask: () => Promise<boolean>) {
  const known = asked.get(what);
  if (known) return known;
  const answer = ask();
  asked.set(what, answer);
  const end = () => asked.get(what) === answer && asked.delete(what);
  void within(LOGGING_IN, answer).then(end, end); // the app may never say how it has ended
  return answer;
}

interface LoginOptions {
  fromPurchase?: boolean;
  /** Lets a guest log in first. */
  needLogin?: boolean;
}

/** Whether somebody is logged in. */
export async function isLogin({ fromPurchase = false, needLogin = true }: LoginOptions = {}) {
  const data = { fromPurchase: fromPurchase ? "1" : "0" } as const;
  if (needLogin) return askOnce("log-in", () => nativeBridge.appChannel.ask("login.check", flag.required, data));
  try {
    return await nativeBridge.appChannel.askPatiently("login.isLogin", flag.required, data);
  } catch (error) {
    if (error instanceof NoHandlerError) return false; // an app without a log-in has only guests
    throw error;
  }
}

/** Whether the reader may write: there is a network, and the host knows them and their phone number. */
export async function isAuth() {
  if (DioManager.isOffline) {
    Toast.show(NO_NETWORK);
    return false;
  }
  Modal.InputSheet?.preload?.(); // the editor's code loads while the app looks who reads
  return askOnce("phone", () => nativeBridge.appChannel.ask("login.checkAndBindPhone", flag.required));
}

/** The reader who has tapped something, while they do it. */
export class Actor {
  readonly #reader = presentReader();

  constructor(
    /** They have logged in on the way: what the page showed at the tap was not true for them. */
    readonly isNew = false,
  ) {}

  /** Whether they still read. */
  get isPresent() {
    return !hasLeft(this.#reader);
  }

  /**
   * What the page shows, as it is for them: loaded anew for somebody who has logged in on the way. Nothing when that has
   * failed, which they are told, or when they have left meanwhile.
   */
  async theirs<T>(shown: T, load: () => Promise<T>) {
    if (!this.isNew) return shown;
    try {
      const loaded = await load();
      if (this.isPresent) return loaded;
    } catch (error) {
      defaultOnError(error);
    }
    dismissKeyboard();
  }
}

async function actorAfter(check: Promise<boolean>) {
  const before = presentReader();
  return (await check) ? new Actor(hasLeft(before)) : undefined;
}

/** The reader who does what was tapped, such as a like: a guest may log in first. Nothing when they don't. */
export const whoActs = () => actorAfter(isLogin());

/**
 * The reader who writes what follows. The keyboard comes up with the tap, as phones allow it only then, also where
 * somebody logs in first; `withKeyboard` is false where no field of ours follows, but one of the app's.
 */
export async function whoWrites({ withKeyboard = true } = {}) {
  if (withKeyboard && !DioManager.isOffline) callKeyboard();
  let writer: Actor | undefined;
  try {
    writer = await actorAfter(isAuth());
  } finally {
    if (!writer) dismissKeyboard();
  }
  return writer;
}

/**
 * The reader who pays for what was tapped, or gets paid. A guest may log in, but nothing is paid then: they tap again,
 * on what is true for them, such as their own price.
 */
export async function whoPays({ fromPurchase = true } = {}) {
  const payer = new Actor();
  if (await inTime("who reads", isLogin({ needLogin: false, fromPurchase })))
    return payer.isPresent ? payer : undefined;
  await within(LOGGING_IN, isLogin({ fromPurchase })); // the app may never say how that has ended
}

/** The reader's id, or nothing for a guest. */
export async function getCurrentUserId() {
  const id = await ZqData.ktguid;
  if (!id) return;
  if (!/^-?\d+$/.test(id)) throw new TypeError("The host's user id is no integer.");
  return isSomebody(id) ? id : undefined;
}

/** Logs the reader out. The host then sends the event "logout", on which everyone forgets what is theirs. It may refuse. */
export const logout = () => hibridge.invoke("/user/logout");
