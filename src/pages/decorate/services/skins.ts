import { Toast } from "#core/modal/toast.tsx";
import { askedNow } from "#core/store/asked.ts";
import { Actor } from "#core/user/user.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { api } from "./api.ts";
import { appLook } from "./app_look.ts";
import type { Background, Theme } from "./decorations.ts";
import { DefaultBackground } from "./default_backgrounds.ts";
import { DefaultTheme } from "./default_themes.ts";
import { packageOf, tell } from "./packages.ts";
import { wardrobe } from "./wardrobe.ts";

/** What the app wears itself, and has to download first. */
export type Skin = "theme" | "background";

/** The service is told what the reader wears; the app goes by its own memory. */
function note(wearer: Actor, kind: Skin, id: string) {
  wardrobe.wear(kind, id);
  if (!wearer.isPresent) return;
  api.wear(kind, id).catch((error) => ZqLogger.error(`the service doesn't know what is worn: ${error}`));
}

/** Finds out what the app has on. Where it doesn't say, the service's word stands. */
export async function askWorn(kind: Skin, isDark: boolean) {
  const learn = askedNow((id: string) => wardrobe.learnWorn(kind, id));
  try {
    learn(await (kind === "theme" ? appLook.lastTheme(isDark) : appLook.background()));
  } catch (error) {
    ZqLogger.error(`unknown which ${kind} is worn: ${error}`);
  }
}

interface Version {
  url: string;
  updateTime: string;
}

function use(kind: Skin, id: string, version?: Version) {
  appLook.choose(kind);
  return kind === "theme" ? appLook.wearTheme(id, version) : appLook.wearBackground(id);
}

/** Has the app put something on, and tells how it went. Gives whether it has. */
async function putOn(kind: Skin, id: string, success: string, version?: Version) {
  const wearer = new Actor();
  if (!(await use(kind, id, version).catch(tell("使用失败，请稍后再试")))) return false;
  note(wearer, kind, id);
  Toast.show(success);
  return true;
}

/**
 * Puts on a theme or a background, which the app may have to download first, unless the reader chooses another meanwhile. Gives
 * whether it is on.
 */
export async function wearSkin(kind: Skin, item: Theme | Background, success = "使用成功") {
  const { id = "", downloadUrl: url, updateTime } = item;
  const isWanted = appLook.choose(kind);
  const reader = new Actor();
  const bundle = packageOf(kind, id);
  try {
    if (!(await bundle.get(item)) || !reader.isPresent || !isWanted()) return false;
    return await putOn(kind, id, success, { url, updateTime: String(updateTime) });
  } finally {
    bundle.progress.end();
  }
}

export const wearDefaultBackground = ({ id }: DefaultBackground) => putOn("background", id, "使用成功");

/** Back to what the app came with, for the present look. */
export async function wearDefault(kind: Skin, isDark: boolean) {
  const wearer = new Actor();
  const id = (kind === "theme" ? DefaultTheme : DefaultBackground).getDefaultId(isDark);
  await use(kind, id);
  note(wearer, kind, id);
}
