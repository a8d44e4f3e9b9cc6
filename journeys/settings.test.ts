import { expect, test } from "./phone.ts";

test("recommendations that are switched off leave the open store", async ({ phone }) => {
  await phone.open("/_main");
  await phone.module.getByRole("tab", { name: "推荐" }).waitFor();
  await phone.host((host) => host.open("/my/setting/privacy"));
  const choice = phone.module.getByRole("switch", { name: "个性化推荐" });
  await phone.tap(choice);
  await phone.tap("暂不关闭");
  await phone.rest();
  await expect(() => choice.getAttribute("aria-checked")).toBe("true");
  await phone.tap(choice);
  await phone.tap("确认关闭");
  await phone.module.getByRole("switch", { name: "个性化推荐", checked: false }).waitFor();
  await phone.host((host) => host.back());
  await phone.module.getByRole("tab", { name: "精选", selected: true }).waitFor();
  await expect(() => phone.module.getByRole("tab", { name: "推荐" }).count()).toBe(0);
});

test("a reader stops reminders, and logs out", async ({ phone }) => {
  await phone.open("/my/setting");
  await phone.tap("更新提醒管理");
  const more = phone.module.getByRole("button", { name: /：更多$/ }).and(phone.reachable);
  await more.first().waitFor();
  const count = await more.count();
  await phone.fail("/api/v1/updateNotice/del", "status");
  await phone.tap(more.first());
  await phone.tap("取消更新提醒");
  await phone.see("取消更新提醒失败，请稍后再试");
  await phone.heal();
  await phone.rest();
  await phone.tap(more.first());
  await phone.tap("取消更新提醒");
  await phone.see("取消更新提醒成功");
  await expect(() => more.count()).toBe(count - 1);
  await phone.tap("返回");
  await phone.rest();
  await phone.tap("退出登录");
  await phone.see("退出后不会删除历史数据");
  await phone.rest();
  await phone.tap(phone.module.getByRole("dialog").getByRole("button", { name: "退出登录" }));
  await expect(() => phone.host((host) => host.settings.user)).toBe("guest");
  await expect(() => phone.host((host) => host.front.url)).toBe("/_main");
});

test("messages lead to where others speak, and count as seen when the reader turns to them", async ({ phone }) => {
  await phone.open("/my/message");
  await phone.see("赞了你的书评");
  expect.now(await phone.asked("/_event/READ_")).toEqual([]);
  await phone.tap(phone.module.getByRole("tab", { name: /评论/ }));
  await phone.see("回复了你的书评");
  await expect(() => phone.asked("/_event/READ_COMMENT_MESSAGES")).toHaveLength(1);
  await expect(() => phone.module.getByRole("tab").first().textContent()).toBe("获赞");
  await phone.tap(
    phone.module
      .getByRole("link", { name: /前|刚刚/ })
      .and(phone.reachable)
      .first(),
  );
  await expect(async () => (await phone.pages()).at(-1)).toMatch(/^\/book\/\d+\/comment\/\d+\?currentId=\d+$/);
});

test("a guest on a page of a reader's own is offered the log-in, and sees it then", async ({ phone }) => {
  const logIn = async () => {
    await phone.tap("立即登录");
    await phone.page.getByText("林小满").first().tap();
  };
  await phone.open("/my/message", { user: "guest" });
  await logIn();
  await phone.see("赞了你的书评");

  await phone.open("/my/account", { user: "guest" });
  await phone.tap("消费记录");
  await phone.rest();
  await logIn();
  await phone.see("订阅《"); // still on that tab
});

test("a new reader says what they like over the app's reader, which hears of it", async ({ phone }) => {
  await phone.open("/modal/perference/setting");
  const tags = phone.module.getByRole("button", { pressed: false });
  await tags.first().waitFor();
  await phone.rest();
  for (const name of ["甜宠", "治愈", "悬疑", "强强"]) await phone.tap(name);
  await phone.see("别贪心~ 最多选中3个");
  const done = phone.module.getByRole("button", { name: "选好了" });
  await done.evaluate((button: HTMLElement) => {
    button.click();
    button.click();
  });
  await expect(() => phone.asked("/preference/selected")).toHaveLength(1);
  await expect(() => phone.requested("savePreference")).toHaveLength(1);
});
