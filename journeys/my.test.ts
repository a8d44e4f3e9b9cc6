import { expect, test } from "./phone.ts";

test("a reader's page is there from their last visit, and nothing of it stays for a guest", async ({ phone }) => {
  await phone.open("/my", { user: "reader" });
  await phone.see("3120");
  await expect(() => phone.stores("林小满")).toBe(true);
  await phone.fail("/api/v1/user/get", "status");
  await phone.open("/my", { user: "reader" });
  await phone.see("林小满");
  await phone.host((host) => host.change("user", "guest"));
  await phone.see("请登录");
  await expect(() => phone.module.getByText("林小满").filter({ visible: true }).count()).toBe(0);
});

test("whoever logs in on another tab is told what is new on 我的", async ({ phone }) => {
  await phone.open("/_main", { user: "guest" });
  await phone.module.getByRole("tab", { name: "我的" }).waitFor();
  await phone.host((host) => host.change("user", "reader"));
  await expect(() => phone.asked("/api/v1/user/isRed")).toHaveLength(1);
});

test("another month is asked for from its first page", async ({ phone }) => {
  await phone.open("/my/account", { user: "reader" });
  await phone.tap("消费记录");
  await phone.tap("切换月份");
  const [now, before] = await phone.module.getByRole("dialog").getByRole("button", { name: "月" }).allTextContents();
  await phone.tap(before!);
  await phone.module.getByRole("dialog").waitFor({ state: "detached" });
  await phone.see(before!);
  expect.now(now).not.toBe(before);
  const month = before!.replace("年", "-").replace("月", "");
  await expect(() => phone.asked(`pageIndex=1&pageSize=20&consumeLogMonth=${month}`)).toHaveLength(1);
});

test("the day comes in the theme that the reader wore last, also where the app hands it over late", async ({
  phone,
}) => {
  await phone.open("/my", { theme: "dark" });
  await phone.host((host) => {
    const change = host.change.bind(host);
    host.lastThemes.day = "plum";
    host.change = async (name, value) => void setTimeout(() => change(name, value), 200);
  });
  await phone.tap("进入日间");
  await phone.see("进入夜间");
  await phone.page.waitForTimeout(500); // until a default theme would have come
  await expect(() => phone.host((host) => host.settings.theme)).toBe("plum");
});

test("coins that were just bought show on the account's page, though the module was loaded anew and another app opened", async ({
  phone,
}) => {
  await phone.open("/my/account", { user: "lapsed" });
  await phone.see("3120");
  await phone.tap("充值");
  await phone.page.getByRole("button", { name: "600墨柚币" }).waitFor();
  const isAnew = phone.page.waitForEvent("framenavigated");
  await phone.module.evaluate(() => location.reload());
  await isAnew;
  await phone.see("3120");
  await phone.module.evaluate(({ ownerDocument: page }) => {
    for (const value of [true, false]) {
      Object.defineProperty(page, "hidden", { configurable: true, value });
      page.dispatchEvent(new Event("visibilitychange"));
    }
  });
  await phone.page.getByRole("button", { name: "600墨柚币" }).tap();
  await phone.see("3720");
});

test("a new picture waits to be looked at, and a refused name stays to be changed", async ({ phone }) => {
  await phone.open("/my/profile", { user: "member" });
  await phone.tap("头像");
  const choose = phone.module.getByRole("button", { name: "从相册选择照片" });
  await choose.evaluate((button: HTMLElement) => {
    button.click();
    button.click();
  });
  await phone.page.getByRole("button", { name: "月亮" }).tap();
  await phone.see("审核中");
  await expect(() => phone.asked("/pick/image/crop")).toHaveLength(1);
  const field = phone.module.getByRole("textbox");
  await phone.tap("昵称");
  await field.fill("墨柚书友1");
  await phone.tap("发表");
  await phone.see("小主，昵称不能以“墨柚书友”开头，换一个吧！");
  await field.fill("星");
  await field.press("Enter"); // a name has one line
  await phone.page.keyboard.insertText("河");
  await phone.tap("发表");
  await phone.see("星河");
  await phone.tap("昵称");
  await field.fill("旧人");
  await phone.host((host) => host.change("user", "reader"));
  await field.waitFor({ state: "detached" }); // it would be the next one's name
});
