import type { ExpLevelInfo, VipLevelInfo } from "./api.ts";
import { vipPrivilegeTable } from "./vip_privileges.ts";

/** What the next experience level still takes. Nothing where the service names no level. */
export function expHint({ curLevel, nextLevel, diffPoint }: ExpLevelInfo) {
  if (!nextLevel) return "";
  return curLevel === nextLevel ? "恭喜已满级，敬请期待新等级解锁" : `还需要${diffPoint}经验值升级Lv${nextLevel}`;
}

/** What the next VIP level still takes. Nothing where the service names no level. */
export function vipHint({ level, amount }: VipLevelInfo) {
  if (level === undefined) return "";
  const next = vipPrivilegeTable[level + 1];
  const missing = next && Math.max(0, next.consumeBi - amount); // the level may follow the spending later
  return next ? `还需要消费${missing}墨柚币升级VIP${level + 1}` : `已消费${amount}墨柚币`;
}
