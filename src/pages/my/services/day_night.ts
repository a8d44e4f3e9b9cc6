import { ZqThemeData } from "#core/theme/data.ts";
import { ZqTheme } from "#core/theme/theme.ts";
import { HiBridgeResult } from "#packages/hibridge/hibridge_result.ts";
import { wait } from "#packages/kt_foundation/wait.ts";
import { appLook } from "#pages/decorate/services/app_look.ts";
import { agreeToUnfollow } from "#pages/decorate/shared/dark_mode_notice.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { NoHandlerError } from "#wire/port_link.ts";

/** The sun and the moon move this long before the theme follows, in milliseconds. */
const MOVING = 400;
/** The themes that every app has. */
const [DAY, DARK] = ["-1", "-2"];

const hasNoHost = (error: unknown) => error instanceof HiBridgeResult && error.data instanceof NoHandlerError;

/**
 * Turns day into night, or night into day, with the theme that the reader last wore then. `onStart` hears once it begins.
 * What the app refuses changes nothing.
 */
export async function turnDayNight(context: PageContext, onStart: () => void) {
  const { isDark } = ZqTheme.data;
  try {
    const isFollowing = await appLook.followsPhone();
    if (isFollowing && !(await agreeToUnfollow(context, `切换${isDark ? "日间" : "夜间"}模式`))) return;
    const id = await appLook.lastTheme(!isDark);
    onStart();
    await wait(MOVING);
    appLook.choose("theme");
    await appLook.wearTheme(id);
    const isThere = () => ZqTheme.next.isDark !== isDark;
    if (!isThere()) await wait(MOVING); // some apps answer before they hand over the theme
    if (!isThere()) await appLook.wearTheme(isDark ? DAY! : DARK!);
  } catch (error) {
    if (!hasNoHost(error)) return console.warn(`velt: day and night stay: ${error}`);
    onStart();
    await wait(MOVING);
    ZqTheme.setThemeData(isDark ? ZqThemeData.defaultDay() : ZqThemeData.defaultDark());
  }
}
