import { observable, runInAction } from "mobx";
import { useEffect } from "react";
import { hibridge, nativeBridge } from "#core/channels/channels.ts";
import { int, model, text } from "#core/model/decode.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { connectivity } from "#platform/connectivity.ts";
import { device } from "#platform/device.ts";

/** Whether this phone is up to playing videos in a list, the same whoever reads; no until it is known. */
const isAble = observable.box(false);
let isAsked = false;

class Device extends model({ deviceName: text.or("") }) {}

async function askDevice() {
  if (!device.isAndroid) return true;
  const version = await nativeBridge.appChannel.ask("os.version", int.required);
  if (version !== 29) return version >= 26;
  const { deviceName } = await hibridge.ask("/device/deviceName", Device);
  return !deviceName.toLowerCase().includes("huawei");
}

function ask() {
  if (isAsked) return;
  isAsked = true;
  askDevice().then(
    (answer) => runInAction(() => isAble.set(answer)),
    (error) => ZqLogger.error(`no videos play by themselves: ${error}`),
  );
}

/** Whether videos play by themselves: on Wi-Fi, where the phone is up to it or the page is about the video. For observers. */
export function useAutoPlay(isForced: boolean) {
  useEffect(ask, []);
  return connectivity() === "wifi" && (isForced || isAble.get());
}
