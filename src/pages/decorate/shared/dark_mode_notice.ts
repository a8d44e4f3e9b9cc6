import { confirm } from "#components/confirm/confirm.tsx";
import { ZqTheme } from "#core/theme/theme.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { appLook } from "../services/app_look.ts";

const NOTICE = "默认随手机系统变化，手动切换后将\n不随系统，可在【我的-设置】页面重新打开";

/**
 * Says that day and night will no longer follow the phone. When the reader agrees they don't from then on, and the
 * answer is true.
 */
export async function agreeToUnfollow(context: PageContext, title = "切换提示") {
  const options = { content: NOTICE, yes: "确定", no: "取消", width: ppx(303), closeOnTapBackdrop: true };
  const isAgreed = await confirm(context, title, options);
  if (isAgreed) void appLook.follow(false);
  return isAgreed;
}

/** Has the app wear what the reader last wore by night or by day; false when it can't. */
async function wearLast(isDark: boolean) {
  try {
    await appLook.wearTheme(await appLook.lastTheme(isDark));
    return true;
  } catch (error) {
    ZqLogger.error(`the last theme is not worn: ${error}`);
    return false;
  }
}

/**
 * Before something made for night or for day is put on: whether to go on. `isWorn`: the app is to wear a theme of that
 * kind first, as what follows is none itself.
 */
export async function checkDarkMode(context: PageContext, isDark: boolean, { isWorn = false } = {}) {
  if (ZqTheme.data.isDark === isDark) return true;
  let isFollowing: boolean | undefined;
  try {
    isFollowing = await appLook.followsPhone();
  } catch (error) {
    ZqLogger.error(`unknown whether day and night follow the phone: ${error}`);
    return true; // an app that can't say so stops nobody
  }
  if (isFollowing && !(await agreeToUnfollow(context))) return false;
  return isWorn ? wearLast(isDark) : true;
}
