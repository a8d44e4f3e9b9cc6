import { expect, test } from "./phone.ts";

const PURCHASE = "/api/v2/bookCity/buyDiscountBook";

test("buying a book costs its price, once, also when the network fails on the way", async ({ phone }) => {
  await phone.open("/velt/demo?section=purchases");
  const dialog = phone.module.getByRole("dialog");
  const numbers = async () => (await dialog.innerText()).match(/\d+/g)!.map(Number);

  await phone.fail(PURCHASE, "offline");
  await phone.tap("购买");
  const [price, balance] = await numbers();
  await phone.tap("立即购买");
  await phone.tap("网络异常，请点击刷新"); // nobody has said whether it is paid
  await phone.see("没有查到付款，请重试");
  await phone.fail(PURCHASE, "slow");
  await phone.tap("立即购买");
  await phone.see("正在支付…");
  await phone.tapAt(100, 100); // closes the sheet
  await dialog.waitFor({ state: "detached" });
  await Promise.all([phone.see("购买成功"), phone.tap("购买")]); // the same book's button
  await phone.module.getByRole("button", { name: "已购买", disabled: true }).waitFor();
  await dialog.waitFor({ state: "detached" });

  await phone.tap(phone.module.getByRole("button", { name: "购买", exact: true }).first());
  await expect(async () => (await numbers())[1]).toBe(balance! - price!);
});

test("where the coins tell nothing of a book that is paid for, the list that offers it does", async ({ phone }) => {
  await phone.open("/store/finished", { user: "member" });
  await phone.fail(PURCHASE, "lost");
  await phone.tap("购买");
  await phone.see("整本购买");
  await phone.fail("/api/v1/user/account", "offline");
  await phone.tap("立即购买");
  await phone.see("本书已购买");
});
