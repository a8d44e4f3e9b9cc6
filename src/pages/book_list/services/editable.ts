import type { BookListInfo } from "./models.ts";

/** On a front page a list stays as it is. */
export const RECOMMENDED = "亲，书单当前正在推荐位展示中，暂不支持修改哦";

/** What its owner is told who wants to change a list that may not be changed. */
export function whyNotEditable(info?: BookListInfo) {
  if (info?.isRec === 1) return RECOMMENDED;
  if (info?.blockFlag === 1) return "书单已被封禁，不可编辑";
}
