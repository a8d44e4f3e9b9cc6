import { expect, test } from "./phone.ts";

test("a task's reward is paid out once, and a new day brings the task again", async ({ phone }) => {
  await phone.open("/_main", { user: "reader" });
  await phone.tap("福利");
  const receive = phone.module.getByRole("button", { name: "领取", exact: true });
  await receive.evaluate((button: HTMLElement) => {
    button.click();
    button.click();
  });
  await phone.see("已领10墨柚币");
  await phone.see("明日再来");
  await expect(() => phone.requested("mission/receive")).toHaveLength(1);
  await phone.tap("任务记录");
  await phone.see("+10墨柚币");
  await phone.host((host) => host.news["Next day"]!(host));
  await phone.tap("返回");
  await receive.waitFor();
});

test("a guide leads once to where a task is done", async ({ phone }) => {
  await phone.open("/dailyTask", { user: "member" });
  await phone.tap("还有8个福利任务待领取");
  const give = phone.module.getByRole("listitem").filter({ hasText: "给角色送红豆" }).getByRole("button");
  await phone.tap(give);
  await phone.see("·一键“送红豆”");
  await phone.tap("去完成");
  await expect(async () => (await phone.pages()).at(-1)).toContain("/role/rank");
  await phone.tap("返回");
  await phone.tap(give);
  await expect(async () => (await phone.pages()).at(-1)).toContain("/role/rank");
});

test("a guest logs in and finds the boxes of a newcomer, of which one opens", async ({ phone }) => {
  await phone.open("/dailyTask", { user: "newcomer" });
  await phone.tap("开宝箱");
  await phone.see("已放入我的账户");
  await phone.see("已领取");
  await phone.open("/dailyTask", { user: "guest" });
  await phone.tap("去登录");
  await phone.page.getByRole("button", { name: "林小满" }).click();
  await phone.see("阅读30分钟");
});
