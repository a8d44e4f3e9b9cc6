import { useEffect, useState } from "react";
import { asset } from "#core/asset.ts";
import { nativeBridge } from "#core/channels/channels.ts";
import { int } from "#core/model/decode.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { device } from "#platform/device.ts";
import { heightGivenUp, useKeyboardHeight } from "./keyboard_height.ts";
import css from "./keyboard_placeholder.module.css";

/** The first Android that tells a keyboard from the system's own bar. */
const ANDROID_11 = 30;

let isLegacyAndroid: boolean | undefined;

async function askForLegacyAndroid() {
  if (!device.isAndroid || isLegacyAndroid !== undefined) return;
  try {
    isLegacyAndroid = (await nativeBridge.appChannel.ask("os.version", int.required)) < ANDROID_11;
  } catch (error) {
    ZqLogger.error(`os.version: ${error}`); // the next placeholder asks again
  }
}

interface Seen {
  /** The tallest keyboard. */
  height: number;
  /** The height of the system's own bar, which old phones count as part of the keyboard. */
  correction?: number;
}

function see(seen: Seen, keyboard: number): Seen {
  if (keyboard > seen.height) return { height: keyboard, correction: seen.correction ?? 0 };
  const isSystemBar = isLegacyAndroid && keyboard > 30 && keyboard < 60;
  if (isSystemBar && seen.correction === undefined) return { ...seen, correction: keyboard };
  return seen;
}

/** As high as the soft keyboard, which covers it or leaves it to a panel; a tap brings the keyboard back. */
export function KeyboardPlaceholder({ onTap }: { onTap?: () => void }) {
  const [seen, setSeen] = useState<Seen>({ height: 224 });
  const now = see(seen, useKeyboardHeight());
  if (now !== seen) setSeen(now);
  useEffect(() => void askForLegacyAndroid(), []);
  const height = Math.max(0, now.height - (now.correction ?? 0) - heightGivenUp());
  return (
    <button type="button" className={css.placeholder} style={{ height }} onClick={onTap}>
      <span className={css.hint}>
        <SvgIcon name="resources/icons/arrow-up-s.svg" width={ppx(8)} height={ppx(4)} />
        点击呼起键盘
      </span>
      <img className={css.picture} src={asset("resources/imgs/icon_empty_keyboard.png")} alt="" />
    </button>
  );
}
