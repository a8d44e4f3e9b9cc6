/*
 * Walks through each branch of `hintFor` for a logged-in reader, and checks that a guest is asked
 * to log in whatever the standing.
 */
import { expect, test } from "vitest";
import { Standing } from "./api.ts";
import { hintFor } from "./hint.ts";

test.each([
  [{ point: 120, nextLevelPoint: 200, nextLevelName: "铁粉" }, "再获得80粉丝值升级为【铁粉】"],
  [{ point: 0, nextLevelPoint: 1, nextLevelName: "" }, "赶紧获得1粉丝值升级为【路人粉】吧！"],
  [{}, "赶紧获得1粉丝值升级为【路人粉】吧！"],
  [{ point: 5000, nextLevelPoint: 0 }, "您已成为至尊粉！"],
  [{ point: 300, nextLevelPoint: 500, nextLevelName: "" }, ""],
])("%j: %s", (json, hint) => {
  // Fields left out take the model's defaults, so `{}` has 0 points.
  const standing = Standing.fromJson(json);
  expect(hintFor(standing, true)).toBe(hint);
  expect(hintFor(standing, false)).toBe("赶紧登录，来查看您的粉丝排名吧！");
});
