import { expect, test } from "./phone.ts";

test("what is paid is what the chosen offer shows, and it is paid once", async ({ phone }) => {
  await phone.open("/my/upgraded/membership", { user: "reader", platform: "android" });
  await phone.see("立即开通");
  const quarter = phone.module.getByRole("button", { name: "3个月" });
  await quarter.evaluate((view) => glanceAt(view));
  await quarter.dblclick();
  await phone.module.getByRole("button", { name: "3个月", pressed: true }).waitFor(); // not the next one
  await phone.tap(phone.module.getByRole("button", { name: "12个月" }));
  await phone.tap(phone.module.getByRole("button", { name: "自动续费", exact: true }));
  await phone.module.getByRole("button", { name: /12个月.*138/ }).waitFor();
  const join = phone.module.getByRole("button", { name: "立即开通" });
  await join.evaluate((button: HTMLElement) => {
    button.click();
    button.click();
  });
  await phone.page.getByText("会员12个月 ¥138.0").waitFor();
  await phone.page.getByRole("button", { name: "付款", exact: true }).click();
  await phone.see("立即续费");
  await expect(() => phone.asked("/member/month/recharge")).toHaveLength(1);
  expect.now(await phone.asked("/member/contract/month/recharge")).toEqual([]);
});

test("a reader who has paid while the service fails can look again, and pays nothing more", async ({ phone }) => {
  await phone.open("/my/upgraded/membership", { user: "ending", platform: "android" });
  await phone.tap("立即续费");
  await phone.fail("/api/v1/superMember/info", "code");
  await phone.page.getByRole("button", { name: "付款", exact: true }).click();
  await phone.see("付费成功，但因网络异常会员未生效，请手动刷新");
  await phone.heal();
  await phone.tap("网络异常，请点击刷新");
  await phone.see("立即续费");
  await expect(() => phone.asked("month/recharge")).toHaveLength(1);
});

test("a card over the app's reader sells the first month, welcomes the member, and leaves nothing behind", async ({
  phone,
}) => {
  await phone.open("/modal/membership/memberPopWin?bookId=1&chapterId=2", { user: "newcomer", platform: "android" });
  await phone.tap("6元开通，次月起15元");
  await phone.page.getByRole("button", { name: "付款", exact: true }).click();
  await phone.tap("知道了，开始畅读");
  await expect(async () => (await phone.asked("popNative")).length).toBe(1);
});

test("the card that was offered to a guest sells nothing to the member who logs in", async ({ phone }) => {
  await phone.open("/modal/membership/memberPopWin?bookId=1&chapterId=2", { user: "guest", platform: "android" });
  await phone.see("6元开通，次月起15元");
  await phone.host((host) => host.change("user", "yearly"));
  await phone.see("你已开通会员");
  expect.now(await phone.asked("recharge")).toEqual([]);
});

test("who logs in on the membership's page over the card finds what they are offered once they are back", async ({
  phone,
}) => {
  await phone.open("/modal/membership/memberPopWin?bookId=1&chapterId=2", { user: "guest", platform: "android" });
  await phone.tap("连载书7天内更新章节需订阅，查看详情");
  await phone.see("立即开通");
  await phone.host((host) => host.change("user", "lapsed"));
  await phone.tap("立即使用"); // of the coupon, as nothing else has opened there
  await phone.tap("返回");
  await phone.tap(phone.module.getByRole("button", { name: /退出$/ }));
  await phone.module.getByRole("dialog", { name: "开通会员" }).getByText("开通会员免费读").waitFor();
});

test("the holder of an old card changes to the new one", async ({ phone }) => {
  await phone.open("/my/upgraded/membership", { user: "old", platform: "android" });
  await phone.tap("立即升级");
  await phone.tap("升级");
  await phone.page.getByRole("button", { name: "付款", exact: true }).click();
  await phone.see("vuzuz权益");
  await expect(() => phone.asked("/member/contract/delete")).toHaveLength(1);
});

test("what an activity sells on its own page is known once the reader is back", async ({ phone }) => {
  await phone.open("/my/upgraded/membership", { user: "yearly", platform: "android" });
  await phone.tap(phone.module.getByRole("button", { name: "读书节" }));
  await phone.tap("立即续费");
  await expect(async () => (await phone.asked("navigateTo")).length).toBe(1);
  const loads = async () => (await phone.asked("send https://appapi.velt.example/api/v1/superMember/info")).length;
  const before = await loads();
  await phone.host((host) => host.close());
  await expect(loads).toBe(before + 1);
});

test("nobody ends the contract of a reader who has left", async ({ phone }) => {
  await phone.open("/my/upgraded/membership", { user: "member", platform: "android" });
  await phone.tap("自动续费管理");
  await phone.see("关闭续费");
  await phone.host((host) => host.change("user", "yearly"));
  await expect(() => phone.module.getByText("关闭续费").count()).toBe(0);
});

test("nobody who has paid is asked to join as they leave, also while the service knows nothing of it", async ({
  phone,
}) => {
  await phone.open("/my/upgraded/membership", { user: "lapsed", platform: "android" });
  await phone.tap("立即使用");
  await phone.tap("立即开通");
  await phone.fail("/api/v1/superMember/info", "code");
  await phone.page.getByRole("button", { name: "付款", exact: true }).click();
  await phone.see("付费成功，但因网络异常会员未生效，请手动刷新");
  await phone.tap("返回");
  await expect(() => phone.asked("popNative")).toHaveLength(1);
});

test("a contract has ended also for a page that can't load anew then", async ({ phone }) => {
  await phone.open("/my/upgraded/membership", { user: "member", platform: "android" });
  await phone.tap("自动续费管理");
  await phone.tap("关闭续费");
  await phone.fail("/api/v1/superMember/info", "code");
  await phone.tap("狠心关闭");
  await phone.see("到期后按15元/月自动续费，可随时取消。");
});
