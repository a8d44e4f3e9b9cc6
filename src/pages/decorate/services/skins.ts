import { hibridge } from "#core/channels/channels.ts";
import { tellRefusal } from "#core/channels/tell_refusal.ts";
import { Toast } from "#core/modal/toast.tsx";
import { int, model, text } from "#core/model/decode.ts";
import { Actor } from "#core/user/user.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { api } from "./api.ts";
import { appLook } from "./app_look.ts";
import type { Background, Theme } from "./decorations.ts";
import { DefaultBackground } from "./default_backgrounds.ts";
import { DefaultTheme } from "./default_themes.ts";
import type { Progress } from "./progress.ts";
import { wardrobe } from "./wardrobe.ts";

/** What the app wears itself, and has to download first. */
export type Skin = "theme" | "background";

class PackageStatus extends model({ status: int }) {}
class BackgroundInUse extends model({ id: text.required }) {}

/** The app has the package; or there is nothing to be done. */
const [PRESENT, DONE] = [2, 1];
/** How long the last tenth of a download takes, in milliseconds. */
const ENDING = { theme: 500, background: 300 };

const pathOf = <Kind extends Skin>(kind: Kind, id = "") => `/decorate/${kind}/${encodeURIComponent(id)}` as const;

const tell = (otherwise: string) => (error: unknown) => {
  ZqLogger.error(`${otherwise}: ${error}`);
  tellRefusal(error, otherwise);
  return undefined;
};

/** The service is told what the reader wears; the app goes by its own memory. */
function note(wearer: Actor, kind: Skin, id: string) {
  wardrobe.learnWorn(kind, id);
  if (!wearer.isPresent) return;
  api.useDecoration(kind, id).catch((error) => ZqLogger.error(`the service doesn't know what is worn: ${error}`));
}

/** Finds out what the app has on. Where it doesn't say, the service's word stands. */
export async function askWorn(kind: Skin, isDark: boolean) {
  try {
    const ask = async () => (await hibridge.ask("/decorate/background/using", BackgroundInUse)).id;
    wardrobe.learnWorn(kind, await (kind === "theme" ? appLook.lastTheme(isDark) : ask()));
  } catch (error) {
    ZqLogger.error(`unknown which ${kind} is worn: ${error}`);
  }
}

/** Has the app get what it lacks, and gives whether it now has it all. */
async function fetchPackage(
  kind: Skin,
  { id, downloadUrl: url, updateTime: time }: Theme | Background,
  progress: Progress,
) {
  const updateTime = String(time);
  const asked = hibridge.ask(`${pathOf(kind, id)}/status`, PackageStatus, { updateTime });
  const answer = await asked.catch(tell("获取状态失败，请稍后再试"));
  if (!answer || answer.status === DONE) return false;
  if (answer.status === PRESENT) return true;
  void progress.moveTo(90);
  const loading = hibridge.invoke(`${pathOf(kind, id)}/download`, { url, updateTime });
  if (!(await loading.catch(tell("下载失败，请稍后再试")))) return false;
  await progress.moveTo(100, ENDING[kind]);
  return true;
}

/** Has the app put something on, and tells how it went. */
async function putOn(kind: Skin, id: string, success: string, version?: { url: string; updateTime: string }) {
  const wearer = new Actor();
  const use = kind === "theme" ? appLook.useTheme(id, version) : hibridge.invoke(`${pathOf("background", id)}/use`);
  if (!(await use.catch(tell("使用失败，请稍后再试")))) return;
  note(wearer, kind, id);
  Toast.show(success);
}

/** Puts on a theme or a background, which the app may have to download first. */
export async function wearSkin(kind: Skin, item: Theme | Background, progress: Progress, success = "使用成功") {
  const reader = new Actor();
  try {
    if (!(await fetchPackage(kind, item, progress)) || !reader.isPresent) return;
    const { id = "", downloadUrl: url, updateTime } = item;
    await putOn(kind, id, success, { url, updateTime: String(updateTime) });
  } finally {
    progress.end();
  }
}

export const wearDefaultBackground = ({ id }: DefaultBackground) => putOn("background", id, "使用成功");

/** Back to what the app came with, for the present look. */
export async function wearDefault(kind: Skin, isDark: boolean) {
  const wearer = new Actor();
  const id = (kind === "theme" ? DefaultTheme : DefaultBackground).getDefaultId(isDark);
  await (kind === "theme" ? appLook.useTheme(id) : hibridge.invoke(`${pathOf("background", id)}/use`));
  note(wearer, kind, id);
}
