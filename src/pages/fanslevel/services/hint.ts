import type { Standing } from "./api.ts";

/** What the reader has to do for the next level. */
export function hintFor({ point, nextLevelPoint, nextLevelName }: Standing, isLoggedIn: boolean) {
  if (!isLoggedIn) return "赶紧登录，来查看您的粉丝排名吧！";
  if (nextLevelPoint && nextLevelName) return `再获得${nextLevelPoint - point}粉丝值升级为【${nextLevelName}】`;
  if (!nextLevelPoint && point) return "您已成为至尊粉！";
  return point ? "" : "赶紧获得1粉丝值升级为【路人粉】吧！";
}
