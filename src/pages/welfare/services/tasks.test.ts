/*
 * Checks the rules that decide what the welfare page says: whom it greets, and how a task's
 * button, progress and reward text come out. Inputs go through `fromJson`, so the models' defaults
 * take part in each result.
 */
import { expect, test } from "vitest";
import { statusOf } from "./load_welfare.ts";
import { DailyTask, WelfareInfo } from "./models.ts";
import { amountIn, buttonOf, progressOf, shownTasks } from "./tasks.ts";

const [login, newcomer, taken, newPhone, thirty] = [
  "isUserLogin",
  "isUserWithinNewPeriod",
  "isDeviceHavaGetWelfare",
  "isDeviceWithinNewPeriod",
  "isNewDeviceWithinThirty",
];

// In the second row the login decides alone, so the device's flags don't count. In the third
// nobody is logged in, so `newcomer` is passed over and `taken` leads on to `newPhone`.
test.each([
  ["IsNewLogin", [login, newcomer, taken]],
  ["IsOld", [login, newPhone, thirty]],
  ["IsNewLogout", [newcomer, taken, newPhone]],
  ["IsOld", [taken, thirty]],
  ["IsNew", [newPhone, thirty]],
  ["IsOld", [newcomer, newPhone]],
])("greets as %s whoever is %j", (status, flags) => {
  const all = [login, newcomer, taken, newPhone, thirty];
  // `statusOf` compares with 1, so 2 serves as a no.
  const info = all.map((flag) => [flag, flags.includes(flag) ? 1 : 2]);
  expect(statusOf(WelfareInfo.fromJson(Object.fromEntries(info)))).toBe(status);
});

const task = (json: object) => DailyTask.fromJson({ id: 4, defaultBtn: "去完成", ...json });

test("a task's button follows what is done of it", () => {
  const look = (json: object) => {
    const { text, isFilled, isOff } = buttonOf(task(json));
    return `${text}${isFilled ? " filled" : ""}${isOff ? " off" : ""}`;
  };
  expect([look({ status: 1, type: 2 }), look({ status: 0, type: 1 }), look({})]).toEqual([
    "领取 filled",
    "去完成",
    "去完成",
  ]);
  // Type 3 is neither once nor daily, so even a paid task keeps its default button.
  expect([1, 2, 3].map((type) => look({ status: 2, type }))).toEqual(["已领取 off", "明日再来 off", "去完成"]);
  expect(progressOf(task({ needReadingTime: 30, hadReadingTime: 18, needSubscribeChapters: 5 }))).toBe("18/30分钟");
  expect(progressOf(task({ needReadingTime: 0, needSubscribeChapters: 5 }))).toBe("0/5章");
  expect(progressOf(task({}))).toBeUndefined();
  // The two tasks with id 4 become one row, and 11 has none.
  expect(shownTasks([task({}), task({}), task({ id: 11 })])).toHaveLength(1);
});

test.each([
  ["可得10墨柚币", ["可得", "10", "墨柚币"]],
  ["神秘奖励", ["神秘奖励", undefined, ""]],
  ["得5币，再得5币", ["得", "5", "币，再得"]],
])("%s", (desc, parts) => {
  const { before, amount, after } = amountIn(desc);
  expect([before, amount, after]).toEqual(parts);
});
