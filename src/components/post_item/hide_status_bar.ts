import { hibridge } from "#core/channels/channels.ts";
import { flag } from "#core/model/decode.ts";
import { Storage } from "#core/storage/storage.ts";
import { wait } from "#packages/kt_foundation/wait.ts";

/** Whether this phone can hide its status bar without resizing the page; unknown until it was tried once. */
const KEY = "enablePostItemImgGridHideStatusBar";
const TRIAL = 1000;

/** Hides the phone's status bar behind a picture viewer, or shows it again. */
export async function hideStatusBar(isHidden: boolean) {
  const isSound = isHidden ? await Storage.getIfReady(KEY, flag) : true;
  if (isSound === false) return;
  const height = innerHeight;
  await hibridge.invoke(`/statusBar/hidden/${isHidden}`);
  if (isSound !== undefined) return;
  await wait(TRIAL);
  await Storage.setItem(KEY, innerHeight === height);
}
