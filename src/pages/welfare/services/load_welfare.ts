import type { ScrollerLoad } from "#components/scroller/scroller.tsx";
import { api } from "./api.ts";
import type { Activity, WelfareInfo } from "./models.ts";

/** Whom the page greets: a newcomer, who is logged in or not yet or no longer, or anybody else. */
type PageStatus = "IsNewLogin" | "IsNew" | "IsNewLogout" | "IsOld";

export function statusOf(info: WelfareInfo): PageStatus {
  if (info.isUserLogin === 1) return info.isUserWithinNewPeriod === 1 ? "IsNewLogin" : "IsOld";
  if (info.isDeviceHavaGetWelfare === 1) return info.isDeviceWithinNewPeriod === 1 ? "IsNewLogout" : "IsOld";
  return info.isNewDeviceWithinThirty === 1 ? "IsNew" : "IsOld";
}

interface WelfarePage {
  /** Activities make up the list. What stands above them comes with page 1. */
  items: readonly Activity[];
  isLast?: number;
  welfare?: WelfareInfo;
}

export async function loadWelfare({ pageIndex }: Pick<ScrollerLoad, "pageIndex">): Promise<WelfarePage> {
  if (pageIndex > 1) {
    const { items, isLast } = (await api.getPopularActivities(pageIndex)).data;
    if (!items) throw new TypeError("A page without activities.");
    return { items, isLast };
  }
  const [{ data: welfare }, { data: activities }] = await Promise.all([
    api.getWelfareInfo(),
    api.getPopularActivities(1),
  ]);
  return { items: activities.items ?? [], isLast: activities.isLast, welfare };
}
