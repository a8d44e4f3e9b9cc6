import { expect, test } from "vitest";
import { ExpLevelInfo, VipLevelInfo } from "./api.ts";
import { expHint, vipHint } from "./hints.ts";

test.each([
  [{ curLevel: 20, nextLevel: 20 }, "恭喜已满级，敬请期待新等级解锁"],
  [{ curLevel: 3, nextLevel: 4, diffPoint: 120 }, "还需要120经验值升级Lv4"],
  [{}, ""],
])("experience %j", (info, hint) => expect(expHint(ExpLevelInfo.fromJson(info))).toBe(hint));

test.each([
  [{ level: 0, amount: 0 }, "还需要消费1墨柚币升级VIP1"],
  [{ level: 2, amount: 13_000 }, "还需要消费5000墨柚币升级VIP3"],
  [{ level: 2, amount: 18_500 }, "还需要消费0墨柚币升级VIP3"],
  [{ level: 9, amount: 960_000 }, "已消费960000墨柚币"],
  [{}, ""],
])("VIP %j", (info, hint) => expect(vipHint(VipLevelInfo.fromJson(info))).toBe(hint));
